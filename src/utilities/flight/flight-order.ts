import type { Route } from '@/platform/navigation/route'
import type { BookingService } from '../base/bookings/booking-services-api'
import type { Category } from '../base/catalogue/category'
import type { PassengerInfo } from '../base/passengers/passenger-info'
import type { Airport } from './airport'
import { airportDay } from './airport-time'
import type { BoughtFlight, BoughtItinerary } from './bought-flight'
import type { Flight } from './flight'
import type { FlightConfig } from './flight-config'
import type { FlightSearch } from './flight-search'
import type { Insurance } from './insurance'

/**
 * An order on its way from the search to its payment. It never changes: every page hands the next one a copy with what
 * the buyer has chosen on it, so that going back finds the page's own order as it was.
 */
export interface FlightOrder {
  category: Category
  search: FlightSearch
  from?: Airport | undefined
  to?: Airport | undefined
  departureFlight?: Flight | undefined
  /** Counts for round trips only. */
  returnFlight?: Flight | undefined
  /** The fares are held for a quarter of an hour from then on, in milliseconds since 1970. */
  heldSince?: number | undefined
  adults?: readonly PassengerInfo[]
  children?: readonly PassengerInfo[]
  babies?: readonly PassengerInfo[]
  contact?: PassengerInfo | undefined
  insurance?: Insurance | undefined
  config?: FlightConfig | undefined
  /** What led to the search: "flight_recentlysearch", "flight_bestprice" or "none". */
  sourceBlock?: string
  /** For what is bought for a ticket that the buyer already has. */
  change?: TicketChange | undefined
}

/** More luggage or another flight for one way of a bought ticket. */
export interface TicketChange {
  /** Its `id` tells which of them; `addsLuggage` knows. */
  service: BookingService
  ticket: BoughtFlight
  /** The way that changes. */
  itinerary: BoughtItinerary
  /** The page of the ticket, to which the buyer returns. */
  page: Route
}

export const luggageService = 1
export const flightService = 2

export const addsLuggage = ({ change }: FlightOrder) => change?.service.id === luggageService
export const changesFlight = ({ change }: FlightOrder) => change?.service.id === flightService

/** Whether a change is about the way back. */
export const changesReturn = ({ change }: FlightOrder) => change?.itinerary.routeType === 'Return'

/** The flight back, where there is one. */
export const wayBackOf = ({ search, returnFlight }: FlightOrder) =>
  search.isRoundTrip ? returnFlight : undefined

/** The flight that a change is about. */
export const changedFlight = (order: FlightOrder) =>
  changesReturn(order) ? order.returnFlight : order.departureFlight

export const passengersOf = ({ adults = [], children = [], babies = [] }: FlightOrder) => [
  ...adults,
  ...children,
  ...babies,
]

/** The day of the last flight: documents must be valid on it. */
export const lastFlightDay = (order: FlightOrder) =>
  airportDay((wayBackOf(order) ?? order.departureFlight)?.departureTime)
