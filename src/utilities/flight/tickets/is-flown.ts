import { hasDeparted } from '../airport-time'
import type { BoughtFlight } from '../bought-flight'

/** Whether nothing of a ticket lies ahead. A way without a time says nothing of it. */
export const isFlown = ({ itineraries }: BoughtFlight): boolean =>
  itineraries.every(({ departureTime }) => !departureTime || hasDeparted(departureTime))
