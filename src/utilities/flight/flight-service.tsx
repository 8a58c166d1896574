/*
 * Plugs flights into the frame that utility services share: its pages, the result of an order,
 * what happens on a new status, and the link for buying again. The pages are opened by name, and
 * what was bought is read from the order through `flightsIn`.
 */
import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { homeOf } from '../base/paying/paid-order'
import { tripQuery } from '../base/station-picker/trip-link'
import { openPage, PageView } from '../base/utility-pages'
import { airportDay } from './airport-time'
import { isWayBack } from './bought-flight'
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
    // May still hold an earlier order, so it is passed on only when the ids match.
    const paid = lastPaidFlight.state
    trackPurchase(order, flightsIn(order), paid?.orderId === order.id ? paid : undefined)
  },
  placeAgain,
  ticketOf: ({ serviceId }) => serviceId && <PageView page="flightTicket" args={{ id: serviceId }} />,
} satisfies Service

/** The search for the same trip. */
function placeAgain(order: OrderDetail): string {
  const { itineraries = [], passengers = [] } = flightsIn(order).ticket ?? {}
  // The way there comes first, as `isWayBack` is false for it; a one-way ticket leaves `back`
  // undefined.
  const [there, back] = [false, true].map((way) => itineraries.find((one) => isWayBack(one) === way))
  // Two passengers give "2", none give an empty text instead of "0".
  const count = (type: number) =>
    String(passengers.filter(({ passengerType }) => passengerType === type).length || '')
  const query = new URLSearchParams({
    ...tripQuery({
      from: there?.from,
      to: there?.to,
      departure: airportDay(there?.departureTime),
      return: airportDay(back?.departureTime),
    }),
    ...{ slnguoilon: count(0), sltreem: count(1), slembe: count(2), airline: '' },
  })
  return `${homeOf(order.category ?? 'air-ticket')}?${query}`
}
