import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { railwayTime, Train } from './train'

/** A passenger's ticket for one way. */
export const TicketPassenger = record({
  fullName: maybe.text(),
  identityNo: maybe.text(),
  dateOfBirth: maybe.text(),
  /** The passenger gets the ticket for it at the station. */
  ticketId: maybe.int(),
  ticketStatusId: maybe.int(),
  ticketPdfUrl: maybe.text(),
  wagonName: maybe.text(),
  seatNo: maybe.int(),
  seatType: maybe.text(),
  seatTypeDescription: maybe.text(),
})
export type TicketPassenger = Of<typeof TicketPassenger>

/** One way of a bought ticket. */
export const TrainItinerary = record({
  trainId: maybe.int(),
  trainCode: maybe.text(),
  /** The way there, not the way back. */
  isDeparture: maybe.bool(),
  departureTime: railwayTime(maybe.date()),
  arrivalTime: railwayTime(maybe.date()),
  departureStationCode: maybe.text(),
  departureStationName: maybe.text(),
  arrivalStationCode: maybe.text(),
  arrivalStationName: maybe.text(),
  passengers: list(TicketPassenger),
})
export type TrainItinerary = Of<typeof TrainItinerary>

/** The itineraries that an order tells of. */
export const itinerariesIn = (
  metadata: { readonly itineraries?: unknown } | undefined,
): readonly TrainItinerary[] => Itineraries.read(metadata?.itineraries)

const Itineraries = list(TrainItinerary)

/** Whether its train has left. One without a time hasn't. */
export const hasLeft = ({ departureTime }: TrainItinerary): boolean =>
  departureTime !== undefined && departureTime.epoch < Date.now()

/** The train of a bought ticket, as far as it is known. */
export const trainOf = (itinerary: TrainItinerary): Train =>
  Train.make({
    id: itinerary.trainId,
    code: itinerary.trainCode,
    fromCode: itinerary.departureStationCode,
    fromName: itinerary.departureStationName,
    toCode: itinerary.arrivalStationCode,
    toName: itinerary.arrivalStationName,
    departure: itinerary.departureTime,
    arrival: itinerary.arrivalTime,
    departureClock: clock(itinerary.departureTime),
    arrivalClock: clock(itinerary.arrivalTime),
  })

/** Stations have Vietnam's time, wherever the phone is. */
const clock = (moment: TrainItinerary['departureTime']) =>
  moment?.toUtc().plus({ hours: 7 }).format('HH:mm:ss') ?? '00:00:00'

/** "Hà Nội - Đà Nẵng" */
export const tripOf = ({ departureStationName = '', arrivalStationName = '' }: TrainItinerary) =>
  `${departureStationName} - ${arrivalStationName}`
