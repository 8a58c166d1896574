/*
 * Ties trains into the frame that all utilities share: the tab, the tickets, the result of a
 * payment, the tracking and the way to order again. What it shows or repeats of a bought order
 * comes from the itineraries in the order's metadata.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { tripQuery } from '../base/station-picker/trip-link'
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
    // The last paid train may belong to another order, so it is passed on only when the ids match.
    const paid = lastPaidTrain.state
    trackPurchase(order, paid?.orderId === order.id ? paid : undefined)
  },
  placeAgain,
  ticketOf({ metadata = {} }) {
    // A missing place is dropped together with its dash.
    const trip = [metadata.departureLocation, metadata.arrivalLocation].filter(Boolean).join(' - ')
    return <PageView page="trainOrderTickets" args={{ itineraries: itinerariesIn(metadata), trip }} />
  },
} satisfies Service

/** The form with the same trip. */
function placeAgain({ metadata }: OrderDetail): string {
  const itineraries = itinerariesIn(metadata)
  // An itinerary that doesn't tell its direction counts for neither way.
  const [there, back] = [true, false].map((way) => itineraries.find(({ isDeparture }) => isDeparture === way))
  // The day is Vietnam's: a train at 23:30 UTC on 4 March leaves on the 5th.
  const dayOf = (trip: typeof there) => trip?.departureTime && CalendarDay.inVietnam(trip.departureTime)
  // The number of passengers is that of the way there, and empty when there is none.
  const query = new URLSearchParams({
    ...tripQuery({
      from: there?.departureStationCode,
      to: there?.arrivalStationCode,
      departure: dayOf(there),
      return: dayOf(back),
    }),
    sl: String(there?.passengers.length ?? ''),
  })
  return `tien-ich/ve-tau?${query}`
}
