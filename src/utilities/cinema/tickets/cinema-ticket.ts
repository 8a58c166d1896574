import { list, maybe, text } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { withOtherKeys } from '../other-keys'

/** What a buyer has booked: all tickets of one order. An odd value must not keep the code from them. */
export const CinemaTicket = record({
  /** The picture that the cinema scans. */
  qrCode: maybe.text(),
  code: maybe.text('ticketCode'),
  /** "success", "inprocess" or "fail" */
  status: maybe.text(),
  banner: maybe.text('filmBanner'),
  film: text('filmName'),
  age: maybe.int('filmAge'),
  cinema: text('cinemaName'),
  address: maybe.text('cinemaAddress'),
  room: maybe.text(),
  date: maybe.text('sessionDate'),
  time: maybe.text('sessionTime'),
  types: maybe.list(record({ kind: text() }), 'ticketArray'),
  seats: maybe.list(record({ code: text() })),
  snacks: list(
    withOtherKeys(record({ name: text(), description: text('desc') }), { desc: 'description' }),
    'concessions',
  ),
  /** Orders tell types and seats as one text each. */
  typesText: text('stringTicketTypes'),
  seatsText: text('stringSeats'),
})
export type CinemaTicket = Of<typeof CinemaTicket>

/** The ticket that a paid order tells of; the history's orders have other names for the film's members. */
export function ticketIn(metadata: JsonObject, status: string): CinemaTicket {
  const film = objectAt(metadata, 'film')
  const cinema = objectAt(metadata, 'cinema')
  return CinemaTicket.read({
    ...metadata,
    status,
    filmBanner: film.filmBanner ?? film.banner,
    filmName: film.filmName ?? film.name,
    filmAge: film.filmAge ?? film.age,
    cinemaName: cinema.cinemaName,
    cinemaAddress: cinema.cinemaAddress ?? cinema.address,
  })
}

const objectAt = (metadata: JsonObject, key: string): JsonObject => {
  const value = metadata[key]
  return isJsonObject(value) ? value : {}
}
