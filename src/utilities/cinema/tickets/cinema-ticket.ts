import { maybe, or, strict } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { Seat } from '../room'
import { Snack } from '../ticket-type'

/** What a buyer has booked: all tickets of one order. */
export const CinemaTicket = record({
  /** The picture that the cinema scans. */
  qrCode: maybe.text(),
  code: maybe.text('ticketCode'),
  /** "success", "inprocess" or "fail" */
  status: maybe.text(),
  banner: strict.text('filmBanner'),
  film: or(strict.text('filmName'), ''),
  age: strict.int('filmAge'),
  cinema: or(strict.text('cinemaName'), ''),
  address: strict.text('cinemaAddress'),
  room: strict.text(),
  date: strict.text('sessionDate'),
  time: strict.text('sessionTime'),
  types: strict.list(record({ kind: or(strict.text(), '') }), 'ticketArray'),
  seats: strict.list(Seat),
  snacks: or(strict.list(Snack, 'concessions'), []),
  /** Orders tell types and seats as one text each. */
  typesText: or(strict.text('stringTicketTypes'), ''),
  seatsText: or(strict.text('stringSeats'), ''),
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
