import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'
import { lastPaidBus } from './last-paid'
import { BusResult } from './tickets/bus-result'
import { isTicketId } from './tickets/tickets-api'
import { trackPurchase } from './track-buses'

export default {
  Tab: (props) => <PageView page="busHome" args={props} />,
  showTickets: () => void openPage('busTickets'),
  ResultInfo: BusResult,
  onStatus(order) {
    const paid = lastPaidBus.state
    trackPurchase(order, paid?.orderId === order.id ? paid : undefined)
  },
  // An order that never became a booking is shown as any other.
  ticketOf: ({ serviceId = '' }) =>
    isTicketId(serviceId) ? <PageView page="busTicket" args={{ id: serviceId }} /> : undefined,
} satisfies Service
