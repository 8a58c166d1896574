/*
 * Plugs buses into the frame that all utilities share: their tab, their tickets, the result of an
 * order, its tracking and the link to search again.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { tripQuery } from '../base/station-picker/trip-link'
import { openPage, PageView } from '../base/utility-pages'
import { lastPaidBus } from './last-paid'
import { BusResult, ticketIn } from './tickets/bus-result'
import { isTicketId } from './tickets/tickets-api'
import { trackPurchase } from './track-buses'

export default {
  Tab: (props) => <PageView page="busHome" args={props} />,
  showTickets: () => void openPage('busTickets'),
  ResultInfo: BusResult,
  onStatus(order) {
    const paid = lastPaidBus.state
    // The last paid order may be another one; its data goes along only if the ids match.
    trackPurchase(order, paid?.orderId === order.id ? paid : undefined)
  },
  placeAgain,
  // An order that never became a booking is shown as any other.
  ticketOf: ({ serviceId = '' }) =>
    isTicketId(serviceId) ? <PageView page="busTicket" args={{ id: serviceId }} /> : undefined,
} satisfies Service

/** The search for the same trip. */
function placeAgain(order: OrderDetail): string {
  // Only the first leg counts. Without a ticket `trip` is undefined, and the query is built from
  // undefined values instead of failing.
  const [trip] = ticketIn(order)?.itineraries ?? []
  const query = new URLSearchParams(
    tripQuery({
      from: trip?.departureCityName,
      to: trip?.arrivalCityName,
      departure: trip?.departureDate && CalendarDay.inVietnam(trip.departureDate),
    }),
  )
  return `tien-ich/ve-xe?${query}`
}
