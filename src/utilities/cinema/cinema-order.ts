import type { Place } from '../base/frame/back-to'
import type { Hold } from '../base/frame/hold-clock'
import type { Cinema } from './cinema'
import type { Film } from './film'
import type { Seat } from './room'
import type { Showing } from './showing'
import type { Snack, TicketType } from './ticket-type'

/**
 * An order on its way from the showing to its payment. It never changes: every page hands the next one a copy with
 * what the buyer has chosen on it, so that going back finds the page's own order as it was.
 */
export interface CinemaOrder {
  film: Film
  cinema: Cinema
  showing: Showing
  /** The page on which the showing was chosen, to choose another one there. */
  showingsPage: Place
}

/** Its tickets are held, its seats not chosen yet. */
export interface HeldCinemaOrder extends CinemaOrder {
  /** What the service knows the held tickets by. */
  bookingSession: string
  /** When they are given up, in milliseconds since 1970. */
  heldUntil: number
  /** Those that the buyer takes, with their quantities. */
  tickets: readonly TicketType[]
  snacks: readonly Snack[]
  /** The page on which the tickets were chosen, to choose other seats from there. */
  ticketsPage: Place
}

export interface SeatedCinemaOrder extends HeldCinemaOrder {
  seats: readonly Seat[]
}

export const holdTime = 5 * 60_000

/** Whether the tickets are still the buyer's. Ask before each next step. */
export const isHeld = ({ heldUntil }: Pick<HeldCinemaOrder, 'heldUntil'>) => Date.now() < heldUntil

export const holdOf = ({ heldUntil, ticketsPage }: HeldCinemaOrder): Hold => ({
  until: heldUntil,
  endMessage: 'Phiên đặt chỗ này đã hết hạn. Bạn vui lòng đặt chỗ trong thời hạn 5 phút.',
  label: 'Đặt vé lại',
  to: ticketsPage,
})
