import { goodsClient } from '@/common/services/goods-client'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { maybe, or, strict } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { Railway } from './railway'
import { Seat, type TakenSeat } from './seat'
import { FoundTrips, Train, type Wagon } from './train'
import type { ChosenTrain, TrainSearch } from './train-order'

let railway: Railway | undefined

/** What holds for all trains; it is asked for until it has come. */
export async function getRailway(): Promise<Result<Railway, HttpFailure | Refusal>> {
  if (railway) return ok(railway)
  const answer = await goodsClient.get('train/1.0/categories', { as: strict.one(Railway) })
  if (!answer.ok) return answer
  railway = answer.value
  return ok(railway ?? Railway.make())
}

/** The first search of a trip: it opens a booking for each way. */
export const searchTrips = ({ from, to, departure, return: wayBack, passengers }: TrainSearch) =>
  goodsClient.post(
    'train/1.0/train/search',
    {
      originCode: from.code ?? '',
      destinationCode: to.code ?? '',
      departureTime: departure.toString(),
      returnTime: wayBack?.toString() ?? '0000-01-01',
      isRoundTrip: wayBack !== undefined,
      totalPassenger: passengers,
    },
    { as: or(strict.one(FoundTrips), FoundTrips.make()) },
  )

/** Searches one way again, inside the booking of the way there. */
export const searchWay = (
  { from, to, departure, return: wayBack }: TrainSearch,
  way: 'departure' | 'return',
  bookingCode: string,
) => {
  const [origin, destination, day] = way === 'departure' ? [from, to, departure] : [to, from, wayBack]
  return goodsClient.post(
    'train/1.0/train/search_single',
    {
      originCode: origin.code ?? '',
      destinationCode: destination.code ?? '',
      departureTime: day?.toString() ?? '',
      bookingCode,
    },
    { as: or(strict.rows(Train), []) },
  )
}

export const fetchSeats = ({ train, bookingCode }: ChosenTrain, wagon: Wagon) =>
  goodsClient.post(
    'train/1.0/seat',
    {
      trainId: String(train.id ?? null),
      bookingCode: bookingCode ?? null,
      wagonId: wagon.id ?? null,
      seatTypes: [],
    },
    { as: or(strict.rows(Seat), []) },
  )

const HeldTickets = maybe.list(
  record({
    ticketId: strict.int('TicketId'),
    /** 1 for a seat that is held. */
    status: strict.int('Status'),
    description: maybe.text('Description'),
  }),
)

export interface RefusedSeats {
  /** The server's own words about the first of them. */
  message: string | undefined
  /** Tickets that others have; none when it is unknown what became of the seats. */
  ticketIds: readonly number[]
}

/** Holds the seats for the buyer, all of them or, as far as the order goes, none. */
export async function holdSeats(
  chosen: ChosenTrain,
  seats: readonly TakenSeat[],
  isDeparture: boolean,
): Promise<Result<void, RefusedSeats>> {
  const answer = await goodsClient.post(
    'train/1.0/ticket/add_multiple',
    seats.map(({ wagon, seat }) => ({
      date: chosen.train.day ?? null,
      seatTicketId: seat.ticketId ?? null,
      bookingCode: chosen.bookingCode ?? null,
      isDeparture,
      ...placeOf(chosen, wagon, seat),
    })),
    { as: HeldTickets },
  )
  const tickets = (answer.ok ? answer.value : ticketsIn(answer.failure)) ?? []
  const refused = tickets.filter(({ status }) => status !== 1)
  if (answer.ok && refused.length === 0) return ok(undefined)
  return fail({
    message: refused[0]?.description,
    ticketIds: refused.flatMap(({ ticketId }) => ticketId ?? []),
  })
}

/** Gives seats back that were held. */
export const releaseSeats = (chosen: ChosenTrain, seats: readonly TakenSeat[]) =>
  goodsClient.post(
    'train/1.0/ticket/delete_multiple',
    seats.map(({ wagon, seat }) => ({
      ticketId: seat.ticketId ?? null,
      bookingCode: chosen.bookingCode ?? null,
      ...placeOf(chosen, wagon, seat),
    })),
  )

const placeOf = ({ train }: ChosenTrain, wagon: Wagon, seat: Seat) => ({
  trainId: train.id ?? null,
  wagonId: wagon.id ?? null,
  seatId: seat.id ?? null,
  trainPhysicalId: train.physicalId ?? null,
})

/** A refusal tells of each seat, too. */
function ticketsIn(failure: HttpFailure | Refusal) {
  if (failure.kind !== 'refused' || !isJsonObject(failure.answer)) return undefined
  try {
    return HeldTickets.read(failure.answer.data)
  } catch {
    return undefined
  }
}
