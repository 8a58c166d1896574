import type { TabProps } from '../base/frame/services'
import type { StationChoice, TripStations } from '../base/station-picker/station-choice'
import type { PageEntries } from '../base/utility-pages'
import type { TrainStation } from './railway'
import type { TrainItinerary } from './train-itinerary'
import type { TrainOrder, TrainSearch, TrainTrip } from './train-order'

declare module '../base/utility-pages' {
  interface Pages {
    /** The form of the search, drawn as the service's tab. */
    trainHome: { arguments: TabProps; result: undefined }
    trainStations: { arguments: StationChoice<TrainStation>; result: TripStations<TrainStation> }
    /** The trains that a search finds, first those of the way there. */
    trainList: { arguments: { search: TrainSearch }; result: undefined }
    /** The seats of the chosen trains, one way after the other. */
    trainSeats: { arguments: { trip: TrainTrip }; result: undefined }
    /** The trains and the seats that are held. */
    trainOverview: { arguments: { order: TrainOrder }; result: undefined }
    /** Who travels; the order has its seats. */
    trainPassengers: { arguments: { order: TrainOrder }; result: undefined }
    /** The tickets that the buyer has. */
    trainTickets: { arguments: object; result: undefined }
    /** One way of a bought ticket. */
    trainTicket: { arguments: { itinerary: TrainItinerary }; result: undefined }
    /** The tickets of one order, named by where it leads: "Hà Nội - Đà Nẵng". */
    trainOrderTickets: {
      arguments: { itineraries: readonly TrainItinerary[]; trip: string }
      result: undefined
    }
  }
}

export default {} satisfies PageEntries
