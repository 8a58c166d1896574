import { CalendarDay } from '@/platform/format/calendar-day'
import type { PassengerInfo, PassengerType } from '../../base/passengers/passenger-info'
import type { TravelDates } from '../../base/passengers/saved-passengers'
import { airportDay } from '../airport-time'
import { type FlightOrder, lastFlightDay } from '../flight-order'

/** The days of the first and the last flight: ages are counted on them. */
export function travelDatesOf(order: FlightOrder): TravelDays {
  const referenceDate = airportDay(order.departureFlight?.departureTime) ?? order.search.departure
  return { referenceDate, returnDate: lastFlightDay(order) ?? referenceDate }
}

type TravelDays = Record<keyof TravelDates, CalendarDay>

/** The birthdays of those who fly as adults, children or babies. Who changes between on the way is none of them. */
export function birthdaysOf(
  type: PassengerType,
  order: FlightOrder,
): { first: CalendarDay; last: CalendarDay } {
  const { referenceDate: departure, returnDate: end } = travelDatesOf(order)
  switch (type) {
    case 'Baby': {
      // They fly from two weeks on, and must be born by now.
      const [today, last] = [CalendarDay.today(), departure.plus(-14)]
      const isBeforeToday = last < today
      return { first: yearsBefore(end, 2).plus(1), last: isBeforeToday ? last : today }
    }
    case 'Child':
      return { first: yearsBefore(end, 12).plus(1), last: yearsBefore(departure, 2) }
    case 'Adult':
      return { first: yearsBefore(end, 120).plus(1), last: yearsBefore(departure, 12) }
  }
}

/** Whether a passenger has the age of their type; without a birthday they may have it. */
export function hasAgeOf(type: PassengerType, { birthday }: PassengerInfo, order: FlightOrder): boolean {
  const { first, last } = birthdaysOf(type, order)
  return !birthday || (birthday >= first && birthday <= last)
}

const yearsBefore = ({ year, month, day }: CalendarDay, years: number) =>
  new CalendarDay(year - years, month, day)
