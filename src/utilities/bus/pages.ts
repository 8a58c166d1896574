import type { TabProps } from '../base/frame/services'
import type { PageEntries } from '../base/utility-pages'
import type { FilterChoices } from './bus-filters'
import type { BusOrder, TripOrder } from './bus-order'

declare module '../base/utility-pages' {
  interface Pages {
    /** The form of the search, drawn as the service's tab. */
    busHome: { arguments: TabProps; result: undefined }
    /** The trips that a search finds; `filters` come from a link. */
    busTrips: { arguments: { order: BusOrder; filters: FilterChoices }; result: undefined }
    /** The seats of the chosen trip, then where the buyer boards and leaves, the contact and the payment. */
    busSeats: { arguments: { order: TripOrder }; result: undefined }
    /** The sheet about the operator of a trip: pictures, points, policy, reviews. */
    busOperator: {
      arguments: {
        companyId?: number | undefined
        seatTemplateId?: number | undefined
        tripCode?: string | undefined
      }
      result: undefined
    }
    /** The tickets that the buyer has. */
    busTickets: { arguments: object; result: undefined }
    busTicket: { arguments: { id: string }; result: undefined }
  }
}

export default {} satisfies PageEntries
