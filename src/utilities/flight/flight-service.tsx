import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'
import { lastPaidFlight } from './flight-order-requests'
import { forgetPassengers } from './kept-passengers'
import { FlightResult, flightsIn } from './tickets/flight-result'
import { trackPurchase } from './track-flights'

export default {
  Tab: (props) => <PageView page="flightHome" args={props} />,
  showTickets: () => void openPage('flightTickets'),
  ResultInfo: FlightResult,
  onStatus(order) {
    forgetPassengers()
    const paid = lastPaidFlight.state
    trackPurchase(order, flightsIn(order), paid?.orderId === order.id ? paid : undefined)
  },
  ticketOf: ({ serviceId }) => serviceId && <PageView page="flightTicket" args={{ id: serviceId }} />,
} satisfies Service
