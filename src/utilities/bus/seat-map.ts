import { parseStringToDateTime } from '@/platform/format/read-date'
import { bool, int, list, maybe, one, or, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

/** A cell of a deck: a seat, or the space between seats. */
export const CoachSeat = record({
  id: maybe.text(),
  type: maybe.int('seat_type'),
  code: text('seat_code'),
  group: text('seat_group_english'),
  isFree: bool('is_available'),
  /** In đồng, as charged. */
  fare: maybe.int(),
  fares: one(record({ original: maybe.int() })),
})
export type CoachSeat = Of<typeof CoachSeat>

export type SeatKind = 'chair' | 'bed' | 'double bed'

/** Nothing for an aisle or a gap, which nobody can take, whatever else is told about it. */
export function seatKind({ type, group }: CoachSeat): SeatKind | undefined {
  if (type === 1 || type === 3) return 'chair'
  if (type === 2) return group === 'couple' ? 'double bed' : 'bed'
  return type === 7 ? 'double bed' : undefined
}

/** "A1, B2" */
export const seatCodes = (seats: readonly CoachSeat[]) => seats.map(({ code }) => code).join(', ')

const Deck = record({ number: maybe.int('coach_num'), rows: list(list(CoachSeat), 'seats') })
export type Deck = Of<typeof Deck>

const pointFields = {
  id: maybe.int(),
  name: text(),
  address: text(),
  /** When the coach is there, on the clock of the place. */
  time: {
    key: 'real_time',
    read: (value: unknown) => parseStringToDateTime(readText(value)),
    write: (time) => time?.format('HH:mm dd-MM-yyyy'),
  } satisfies Field<ReturnType<typeof parseStringToDateTime>>,
  /** In đồng, for each seat. */
  surcharge: int(),
  surchargeType: maybe.int('surcharge_type'),
  /** The coach comes to an address that the buyer tells; so it does if nothing is said. */
  needsAddress: {
    key: 'unfixed_point',
    read: (value: unknown) => maybe.int().read(value) !== 0,
    write: (needs: boolean) => (needs ? 1 : 0),
  },
  /** So many seats have to be booked for this point to be offered. */
  minSeats: or(maybe.int('min_customer'), 1),
}

/** Where passengers board or leave; a shuttle serves those that are transfers. */
export interface BusPoint extends Of<ReturnType<typeof point>> {}

const point = (isTransfer: boolean) =>
  record({ ...pointFields, isTransfer: { read: () => isTransfer, write: () => undefined } })

const [Stop, Transfer] = [point(false), point(true)]

/** How the surcharge of a point is paid: with the order, or to the operator on board. Otherwise there is none. */
export const surcharged = { online: 2, onBoard: 1 } as const

/** The seats of a trip, and where it stops. */
export const SeatMap = record({
  /** That one order may take; 0 allows none. */
  maxSeats: maybe.int('max_total_seats'),
  decks: list(Deck, 'coach_seat_template'),
  hasChairs: {
    key: 'vehicle',
    read: (value) => record({ type: maybe.int('seat_type') }).read(value).type === 1,
    write: (hasChairs: boolean) => ({ seat_type: hasChairs ? 1 : 2 }),
  },
  pickupPoints: list(Stop, 'pickup_points'),
  pickupTransfers: list(Transfer, 'transfer_points'),
  dropOffPoints: list(Stop, 'drop_off_points_at_arrive'),
  dropOffTransfers: list(Transfer, 'transfer_points_at_arrive'),
  /** The operator's, about boarding and leaving. */
  note: text(),
  /** The operator's, in đồng, for the whole order. */
  serviceFee: or(maybe.real('service_fee'), 0),
})
export type SeatMap = Of<typeof SeatMap>
