import type { PageEntries } from '../base/utility-pages'
import type { Cinema } from './cinema'
import type { CinemaOrder, HeldCinemaOrder } from './cinema-order'
import type { Film } from './film'

declare module '../base/utility-pages' {
  interface Pages {
    /** All films on show, and those to come on a second tab. */
    films: { arguments: { tab: 'showing' | 'upcoming' }; result: undefined }
    film: { arguments: { film: Film }; result: undefined }
    /** Where and when a film is shown. */
    filmShowings: { arguments: { film: Film }; result: undefined }
    /** The cinemas of the buyer's city. */
    cinemas: { arguments: object; result: undefined }
    /** What a cinema shows in the next days. */
    cinemaShowings: { arguments: { cinema: Cinema }; result: undefined }
    /** Tickets and snacks for the chosen showing. */
    cinemaTicketChoice: { arguments: { order: CinemaOrder }; result: undefined }
    /** The room. From there the order goes to the payment. */
    cinemaSeats: { arguments: { order: HeldCinemaOrder }; result: undefined }
    /** The tickets that the buyer has. */
    cinemaTickets: { arguments: object; result: undefined }
  }
}

export default {} satisfies PageEntries
