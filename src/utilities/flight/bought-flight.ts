import type { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { bool, list, maybe, or, strict, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { parseBirthday } from '../base/passengers/passenger-info'
import { Flight } from './flight'
import { FlightEvent } from './flight-config'
import { FareRule, FlightLeg } from './flight-leg'

/** An insurance that was bought with a ticket. */
export const BoughtInsurance = record({
  /** How many. */
  amount: maybe.int(),
  name: maybe.text(),
  type: maybe.text(),
  name1: maybe.text(),
})
export type BoughtInsurance = Of<typeof BoughtInsurance>

/** A passenger as a flight of the ticket lists them. */
export const TicketPassenger = record({
  passengerName: maybe.text(),
  passengerText: maybe.text(),
  /** The luggage. */
  ssrName: maybe.text(),
  membership: maybe.text(),
  membershipType: maybe.text(),
})
export type TicketPassenger = Of<typeof TicketPassenger>

/** The way there, or the way back, of a bought ticket. */
export const BoughtItinerary = record({
  id: strict.text('_id'),
  from: strict.text('departureLocationCode'),
  fromCity: maybe.text('departureCityName'),
  to: strict.text('arrivalLocationCode'),
  toCity: maybe.text('arrivalCityName'),
  /** "Departure" or "Return" */
  routeType: strict.text(),
  /** By the clocks of the airports. */
  departureTime: maybe.text(),
  arrivalTime: maybe.text(),
  airline: maybe.text('carrierCode'),
  number: maybe.text('flightNo'),
  flightId: strict.text(),
  serviceClass: maybe.text(),
  departureAirportName: maybe.text(),
  arrivalAirportName: maybe.text(),
  logo: maybe.text(),
  passengers: maybe.list(TicketPassenger),
  insurances: maybe.list(BoughtInsurance),
  /** Its hops; one of them for a flight without a stop. */
  legs: maybe.list(FlightLeg, 'transit'),
  fareRules: maybe.list(FareRule),
})
export type BoughtItinerary = Of<typeof BoughtItinerary>

/** Luggage that was bought with a ticket. Its `id` doesn't tell that it could be bought again. */
export const BoughtLuggage = record({
  /** "Departure" or "Return" */
  itineraryType: maybe.text(),
  amount: maybe.int(),
  name: maybe.text(),
})
export type BoughtLuggage = Of<typeof BoughtLuggage>

export const BoughtPassenger = record({
  id: maybe.text('_id'),
  firstName: maybe.text(),
  lastName: maybe.text(),
  title: maybe.text(),
  /** 0 for adults, 1 for children, 2 for babies. */
  passengerType: maybe.int(),
  birthday: {
    key: 'DOB',
    read: (value) => (DateTime.parse(readText(value)) ? parseBirthday(readText(value)) : undefined),
    write: (day: CalendarDay | undefined) => day?.toString(),
  },
  luggage: or(strict.list(BoughtLuggage, 'SSRs'), []),
})
export type BoughtPassenger = Of<typeof BoughtPassenger>

export const TicketContact = record({
  title: maybe.text(),
  firstName: maybe.text(),
  lastName: maybe.text(),
  phone: strict.text('phone1'),
  email: maybe.text(),
})
export type TicketContact = Of<typeof TicketContact>

/** A ticket that the buyer has bought. */
export const BoughtFlight = record({
  id: strict.text('_id'),
  /** The airline's code for the booking. */
  pnr: maybe.text('PNR'),
  isInternational: bool('intl'),
  /** "success" once the airline has issued the ticket. */
  bookingStatus: maybe.text(),
  /** "OneWay", or anything else for a round trip. */
  routeType: strict.text(),
  supplier: maybe.text(),
  itineraries: or(strict.list(BoughtItinerary), []),
  passengers: or(strict.list(BoughtPassenger), []),
  contact: maybe.one(TicketContact, 'contactDetail'),
  insurances: list(BoughtInsurance),
  warnings: list(text()),
  hasInvoice: bool('isExportInvoice'),
  /** "new", "revert", "refunded", … */
  paymentStatus: maybe.text(),
  /** "BOOKED", "CANCELLED", "EXPIRED", … */
  status: maybe.text(),
  event: maybe.one(FlightEvent),
})
export type BoughtFlight = Of<typeof BoughtFlight>

export const isRoundTrip = ({ routeType }: BoughtFlight) => routeType !== 'OneWay'
export const isIssued = ({ bookingStatus }: BoughtFlight) => bookingStatus === 'success'
export const isWayBack = ({ routeType }: BoughtItinerary) => routeType === 'Return'

/** A flight of a ticket as orders know flights. Its fares are history. */
export function flightOf(itinerary: BoughtItinerary): Flight {
  const { flightId, logo, departureTime, arrivalTime, number, from, to, airline } = itinerary
  return Flight.make({ id: flightId, logo, departureTime, arrivalTime, number, from, to, airline })
}
