import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Airport } from './airport'

/** One hop of a flight with all that a passenger wants to know of it. */
export const FlightLeg = record({
  airline: maybe.text(),
  airlineName: maybe.text(),
  logo: maybe.text(),
  flightNumber: maybe.text(),
  from: maybe.one(Airport),
  to: maybe.one(Airport),
  /** By the clocks of the airports. */
  departureTime: maybe.text(),
  arrivalTime: maybe.text(),
  /** In minutes, as the stop after it. */
  duration: maybe.int(),
  transitDuration: maybe.int(),
  serviceClass: maybe.text(),
  serviceClassType: maybe.text(),
  serviceClassName: maybe.text(),
  /** Meals, hand luggage and the like. */
  addons: maybe.list(record({ icon: maybe.text(), text: maybe.text() })),
})
export type FlightLeg = Of<typeof FlightLeg>

/** A condition of the fare; the text is HTML. */
export const FareRule = record({ title: maybe.text(), text: maybe.text() })
export type FareRule = Of<typeof FareRule>

/** The conditions of one flight. */
export const FareRules = record({ ruleDetails: list(FareRule) })
export type FareRules = Of<typeof FareRules>
