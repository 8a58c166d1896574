/*
 * Asks the service for films, cinemas, programmes, ticket types, snacks and rooms, and holds
 * tickets there. Each call names the record its answer is read with, and callers get a result that
 * may also be a failure. For a booking the order matters: ticket types come first, then
 * `holdTickets`, whose booking session `fetchRoom` needs.
 */
import { goodsClient } from '@/common/services/goods-client'
import { CalendarDay } from '@/platform/format/calendar-day'
import { required } from '@/platform/json/field-kinds'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { Chain, Cinema } from './cinema'
import type { CinemaOrder } from './cinema-order'
import { Film, filmStatus } from './film'
import { Room } from './room'
import { Snack, TicketType } from './ticket-type'

/**
 * Callers use the words and the service gets its numbers: `upcoming` is sent as 1.
 */
export const fetchFilms = (status: keyof typeof filmStatus) =>
  goodsClient.get('cinema/1.0/films', {
    query: { status: filmStatus[status] },
    as: required(strict.rows(Film)),
  })

/** The cinemas of a city. */
export const fetchCinemas = (locationId = 0) =>
  goodsClient.post('cinema/1.0/cinemas', { locationId }, { as: required(strict.rows(Cinema)) })

/** A day of a cinema's programme. */
const CinemaDay = record({ date: or(strict.text(), ''), films: or(strict.rows(Film), []) })
export type CinemaDay = Of<typeof CinemaDay>

export const fetchCinemaDays = ({ id }: Cinema) =>
  goodsClient.post(
    'cinema/1.0/films/scheduled_by_cinema',
    { cinemaId: id },
    { as: required(strict.rows(CinemaDay)) },
  )

/** A day on which a film is shown in a city: where, by the cinemas' chains. */
const FilmDay = record({ date: or(strict.text(), ''), chains: or(strict.rows(Chain, 'pCinemas'), []) })
export type FilmDay = Of<typeof FilmDay>

/** The days of a week from today. */
export function fetchFilmDays({ id }: Film, locationId = 0) {
  // Taken once, so that both ends of the span rest on the same day even around midnight. Adding 6
  // makes seven days with both ends counted: from the 1st to the 7th.
  const today = CalendarDay.today()
  return goodsClient.post(
    'cinema/1.0/films/scheduled_by_film',
    { startDate: today.toString(), endDate: today.plus(6).toString(), locationId, filmId: id },
    { as: required(strict.rows(FilmDay)) },
  )
}

export const fetchTicketTypes = ({ showing }: CinemaOrder) =>
  goodsClient.post(
    'cinema/1.0/tickets/ticket_type',
    { sessionId: showing.id },
    { as: required(strict.rows(TicketType)) },
  )

const SnackGroup = record({ items: or(strict.rows(Snack), []) })

export async function fetchSnacks({ showing, cinema }: CinemaOrder) {
  const answer = await goodsClient.post(
    'cinema/1.0/concession_items',
    { sessionId: showing.id, cinemaId: cinema.id },
    { as: required(strict.list(SnackGroup)) },
  )
  // The service sends snacks in groups; buyers see one list, in the groups' order. A group without
  // items adds nothing.
  return mapResult(answer, (groups) => groups.flatMap(({ items }) => items))
}

/**
 * The id is required because the room can't be asked for without it.
 */
const BookingSession = record({ userSessionId: required(strict.text()) })

/** Holds tickets for five minutes; answers the booking session for the seats and the order. */
export async function holdTickets({ showing }: CinemaOrder, tickets: readonly TicketType[]) {
  // `sessionId` is the showing here, while the `userSessionId` that comes back stands for this
  // buyer's held tickets. They aren't interchangeable.
  const answer = await goodsClient.post(
    'cinema/1.0/tickets/add',
    { sessionId: showing.id, tickets: tickets.map(TicketType.write) },
    { as: required(strict.one(BookingSession)) },
  )
  return mapResult(answer, ({ userSessionId }) => userSessionId)
}

/**
 * The session comes as an argument of its own because a plain CinemaOrder doesn't carry one; a
 * held order does.
 */
export const fetchRoom = ({ showing }: CinemaOrder, bookingSession: string) =>
  goodsClient.post(
    'cinema/1.0/seats/get_seats',
    { sessionId: showing.id, userSessionId: bookingSession },
    { as: required(strict.one(Room)) },
  )
