import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'
import { lastPaidTrain } from './last-paid'
import { TrainResult } from './tickets/train-result'
import { trackPurchase } from './track-trains'
import { itinerariesIn } from './train-itinerary'

export default {
  Tab: (props) => <PageView page="trainHome" args={props} />,
  showTickets: () => void openPage('trainTickets'),
  ResultInfo: TrainResult,
  onStatus(order) {
    const paid = lastPaidTrain.state
    trackPurchase(order, paid?.orderId === order.id ? paid : undefined)
  },
  ticketOf({ metadata = {} }) {
    const trip = [metadata.departureLocation, metadata.arrivalLocation].filter(Boolean).join(' - ')
    return <PageView page="trainOrderTickets" args={{ itineraries: itinerariesIn(metadata), trip }} />
  },
} satisfies Service
