import type { Category } from '../base/catalogue/category'
import type { PageEntries } from '../base/utility-pages'
import type { LuggagePageProps } from './booking/luggage-page'
import type { FlightOrder, TicketChange } from './flight-order'
import type { FlightListProps } from './search/flight-list-page'
import type { MoreLuggageProps } from './tickets/more-luggage-page'
import type { WaysPageProps } from './tickets/ways-page'

declare module '../base/utility-pages' {
  interface Pages {
    /** The form of the search. With a `change` it looks for another flight for a bought ticket. */
    flightHome: {
      arguments: { category: Category; link?: URL; isCurrent?: boolean; change?: TicketChange }
      result: undefined
    }
    /** The flights that a search finds. */
    flightList: { arguments: FlightListProps; result: undefined }
    /** Who flies; the order has its flights. */
    flightPassengers: { arguments: { order: FlightOrder }; result: undefined }
    /** Luggage and insurance; the order has its passengers and their contact. */
    flightLuggage: { arguments: LuggagePageProps; result: undefined }
    /** The buyer confirms and pays the whole order, or what is bought for a ticket. */
    flightPayment: { arguments: { order: FlightOrder }; result: undefined }
    /** The tickets that the buyer has. */
    flightTickets: { arguments: object; result: undefined }
    flightTicket: { arguments: { id: string }; result: undefined }
    flightWays: { arguments: WaysPageProps; result: undefined }
    flightMoreLuggage: { arguments: MoreLuggageProps; result: undefined }
    flightOther: { arguments: { change: TicketChange; category: Category }; result: undefined }
  }
}

export default {
  flightTickets: { load: () => import('./tickets/tickets-page') },
  flightTicket: { load: () => import('./tickets/ticket-page') },
  flightWays: { load: () => import('./tickets/ways-page') },
  flightMoreLuggage: { load: () => import('./tickets/more-luggage-page') },
  flightOther: { load: () => import('./tickets/other-flight-page') },
} satisfies PageEntries
