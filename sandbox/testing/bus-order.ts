import { CalendarDay } from '@/platform/format/calendar-day'
import { Category } from '@/utilities/base/catalogue/category'
import type { TripOrder } from '@/utilities/bus/bus-order'
import { BusTrip } from '@/utilities/bus/bus-trip'
import { SeatMap } from '@/utilities/bus/seat-map'

/** Two seats, and all kinds of points. */
export const busMap = SeatMap.read({
  coach_seat_template: [
    {
      seats: [
        [
          { id: 'A1|', seat_code: 'A1', fare: 150_000 },
          { id: 'B1|', seat_code: 'B1', fare: 200_000 },
        ],
      ],
    },
  ],
  service_fee: 10_000,
  pickup_points: [
    { id: 1, name: 'Bến xe', unfixed_point: 0, real_time: '05:00 05-03-2027' },
    { id: 2, name: 'Tận nơi', surcharge: 20_000, surcharge_type: 2, real_time: '04:30 05-03-2027' },
    { id: 3, name: 'Cho đoàn', min_customer: 3 },
  ],
  transfer_points: [{ id: 1, name: 'Văn phòng', unfixed_point: 0 }],
  drop_off_points_at_arrive: [
    { id: 4, name: 'Khách sạn', unfixed_point: 0, surcharge: 30_000, surcharge_type: 1 },
  ],
})

/** An order for both seats, whose points are still to be chosen. */
export const busOrder: TripOrder = {
  category: Category.make({ id: 'bus-ticket', checkoutVersion: 'v3' }),
  from: {},
  to: {},
  day: new CalendarDay(2027, 3, 5),
  trip: BusTrip.read({ route: { schedules: [{ trip_code: '29.1290.2027-03-05.3' }] } }),
  seats: busMap.decks[0]?.rows[0] ?? [],
  serviceFee: busMap.serviceFee,
}
