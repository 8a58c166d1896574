/*
 * Registers the pages for the list of tickets and for one booking, each loaded by a dynamic import
 * when it is needed.
 */
import type { PageEntries } from '../../base/utility-pages'
import type { CinemaTicket } from './cinema-ticket'

declare module '../../base/utility-pages' {
  interface Pages {
    /** One booking, with the code for the cinema. */
    cinemaTicket: { arguments: { ticket: CinemaTicket }; result: undefined }
  }
}

export default {
  cinemaTickets: { load: () => import('./tickets-page') },
  cinemaTicket: { load: () => import('./ticket-page') },
} satisfies PageEntries
