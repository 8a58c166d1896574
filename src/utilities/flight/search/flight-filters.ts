import { airportTime } from '../airport-time'
import type { Flight } from '../flight'
import type { ServiceClass } from '../flight-config'

/** Both ends belong to it. */
export interface Range {
  from: number
  to: number
}

export interface FlightFilters {
  /** In đồng. */
  price: Range
  /** Of the departure. */
  hours: Range
  /** Switched off, by their keys. With all of them off, all are shown. */
  hiddenAirlines: readonly string[]
  hiddenClasses: readonly string[]
}

export const anyPrice: Range = { from: 0, to: Infinity }
export const anyHour: Range = { from: 0, to: 24 }
export const noFilters: FlightFilters = {
  price: anyPrice,
  hours: anyHour,
  hiddenAirlines: [],
  hiddenClasses: [],
}

/** Something of which flights can be narrowed by. */
export interface FilterOption {
  key: string
  name: string
  logo?: string | undefined
}

/** The airlines that fly, in the order of their first flights. */
export const airlinesOf = (flights: readonly Flight[]): readonly FilterOption[] =>
  distinct(
    flights.map((flight) => ({
      key: airlineKey(flight),
      name: flight.airlineName ?? '',
      logo: flight.logo,
    })),
  )

/** The classes in which seats are offered, as far as they have names. */
export function classesOf(
  flights: readonly Flight[],
  known: readonly ServiceClass[],
): readonly FilterOption[] {
  return distinct(
    flights.flatMap((flight) => {
      const key = classKey(flight.serviceClass)
      const found = key && known.find((one) => classKey(one.key) === key)
      return found ? [{ key, name: found.value ?? '' }] : []
    }),
  )
}

/** Shows these airlines alone, by their codes; all of them where none is told. */
export const onlyAirlines = (flights: readonly Flight[], codes: readonly string[]): FlightFilters => ({
  ...noFilters,
  hiddenAirlines:
    codes.length === 0
      ? []
      : airlinesOf(flights.filter(({ airline = '' }) => !codes.includes(airline))).map(({ key }) => key),
})

export function narrowed(
  flights: readonly Flight[],
  { price, hours, ...hidden }: FlightFilters,
  priceOf: (flight: Flight) => number,
): readonly Flight[] {
  const hiddenAirlines = unlessAll(hidden.hiddenAirlines, flights.map(airlineKey))
  const hiddenClasses = unlessAll(
    hidden.hiddenClasses,
    flights.map(({ serviceClass }) => classKey(serviceClass)).filter(Boolean),
  )
  return flights.filter(
    (flight) =>
      isIn(priceOf(flight), price) &&
      isIn(hourOf(flight), hours) &&
      !hiddenAirlines.includes(airlineKey(flight)) &&
      !hiddenClasses.includes(classKey(flight.serviceClass)),
  )
}

const unlessAll = (hidden: readonly string[], all: readonly string[]) =>
  all.every((key) => hidden.includes(key)) ? [] : hidden

/** The buyer may have typed the ends the wrong way round. */
const isIn = (value: number, { from, to }: Range) =>
  value >= Math.min(from, to) && value <= Math.max(from, to)

function hourOf({ departureTime }: Flight): number {
  const time = airportTime(departureTime)
  return time ? time.hour + time.minute / 60 : 0
}

const airlineKey = ({ airline = '', airlineName = '' }: Flight) => `${airline} ${airlineName}`
const classKey = (text = '') => text.trim().toLowerCase()

const distinct = (options: readonly FilterOption[]): readonly FilterOption[] =>
  options.filter(({ key }, place) => options.findIndex((one) => one.key === key) === place)
