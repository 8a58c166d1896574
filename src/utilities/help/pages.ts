import type { HelpOrder } from '../base/help/support-row'
import type { PageEntries } from '../base/utility-pages'
import type { BookingRequestArguments } from './bookings/booking-request-page'
import type { Article } from './help-api'
import type { RequestSubject } from './requests/request-help-page'

declare module '../base/utility-pages' {
  interface Pages {
    helpHome: { arguments: object; result: undefined }
    /** A question and its answer; `order` is what the buyer wants help with. */
    helpAnswer: { arguments: { article: Article; order?: HelpOrder | undefined }; result: undefined }
    /** What the buyer has asked the help centre for. */
    helpRequests: { arguments: object; result: undefined }
    /** Asks the help centre for help. */
    requestHelp: { arguments: RequestSubject; result: undefined }
    /** Asks for a service after a booking, for instance an invoice. */
    bookingRequest: { arguments: BookingRequestArguments; result: undefined }
    /** What the buyer has asked for with a booking. */
    bookingRequests: { arguments: { category: string; reservationId: string }; result: undefined }
  }
}

export default {
  helpHome: { load: () => import('./home/help-home-page') },
  orderHelp: { load: () => import('./questions/order-help-page') },
  helpAnswer: { load: () => import('./questions/help-answer-page') },
  helpRequests: { load: () => import('./requests/help-requests-page') },
  requestHelp: { load: () => import('./requests/request-help-page') },
  bookingRequest: { load: () => import('./bookings/booking-request-page') },
  bookingRequests: { load: () => import('./bookings/booking-requests-page') },
} satisfies PageEntries
