import { bool, list, maybe, one } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Place = record({ name: maybe.text() })

/** In đồng, for a seat. */
export const Fare = record({
  original: maybe.int(),
  /** What is charged instead; -1 for no discount. */
  discount: maybe.int(),
  /** That of the dearest seat. */
  max: maybe.int(),
})
export type Fare = Of<typeof Fare>

const Schedule = record({
  tripCode: maybe.text('trip_code'),
  departure: maybe.date('pickup_date'),
  arrival: maybe.date('arrival_time'),
  fare: one(Fare),
  freeSeats: maybe.int('total_available_seats'),
  vehicleType: maybe.text('vehicle_type'),
  /** The operator may seat passengers elsewhere than they chose. */
  mayChangeSeats: bool('unchoosable'),
  seatTemplateId: maybe.int('seat_template_id'),
})

/** A coach's trip on one day, as a search finds it. */
export const BusTrip = record({
  company: one(
    record({
      id: maybe.int(),
      name: maybe.text(),
      ratings: one(record({ overall: maybe.real(), comments: maybe.int() })),
    }),
  ),
  route: one(
    record({
      from: one(Place),
      to: one(Place),
      /** In minutes. */
      duration: maybe.int(),
      /** The operator's own words about the way. */
      detail: maybe.text('route_detail'),
      /** The trip's times, fare and seats: the first of the list is meant, the others never count. */
      schedule: {
        key: 'schedules',
        read: (value) => list(Schedule).read(value)[0] ?? Schedule.make(),
        write: (schedule: Of<typeof Schedule>) => [Schedule.write(schedule)],
      },
    }),
  ),
  notice: maybe.one(record({ label: maybe.text(), content: maybe.text() }), 'notification'),
  needsIdNumber: bool('requiredCustomerId'),
})
export type BusTrip = Of<typeof BusTrip>

/** What a seat of the trip costs at least. */
export const chargedFare = ({ original, discount = -1 }: Fare) => (discount === -1 ? original : discount)

export const FoundTrips = record({ trips: list(BusTrip, 'buses'), totalPages: maybe.int() })
export type FoundTrips = Of<typeof FoundTrips>
