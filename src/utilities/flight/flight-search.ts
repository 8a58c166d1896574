import type { CalendarDay } from '@/platform/format/calendar-day'

/** How many fly, by their ages on the day of the flight. */
export interface PassengerCount {
  /** 12 and older. */
  adult: number
  child: number
  /** Below 2: they sit on an adult's lap. */
  infant: number
}

/** What flights are searched by. */
export interface FlightSearch {
  /** The airports' codes. */
  from: string
  to: string
  departure: CalendarDay
  /** May stay from an earlier choice: it counts for round trips only. */
  return?: CalendarDay | undefined
  isRoundTrip: boolean
  isInternational: boolean
  passengers: PassengerCount
  /** The days that were searched first, once others have been chosen. */
  first?: Pick<FlightSearch, 'departure' | 'return'>
}

/** The same search on other days. */
export const onDays = (
  search: FlightSearch,
  days: Partial<Pick<FlightSearch, 'departure' | 'return'>>,
): FlightSearch => ({
  ...search,
  first: search.first ?? { departure: search.departure, return: search.return },
  ...days,
})

/** Whether the buyer has moved away from the days that were searched first. */
export function hasOtherDays({ first, departure, return: wayBack, isRoundTrip }: FlightSearch): boolean {
  if (!first) return false
  const isSame = (one?: CalendarDay, other?: CalendarDay) => one?.valueOf() === other?.valueOf()
  return !isSame(first.departure, departure) || (isRoundTrip && !isSame(first.return, wayBack))
}

export const fareTotal = ({ adult, child, infant }: PassengerCount) => adult + child + infant

/** Whether airlines take these passengers together. */
export const isValidCount = ({ adult, child, infant }: PassengerCount): boolean =>
  adult >= 1 && child >= 0 && infant >= 0 && adult + child <= 9 && child <= 4 * adult && infant <= adult

/** "2 người lớn, 1 em bé" */
export const passengerText = ({ adult, child, infant }: PassengerCount): string =>
  [`${adult} người lớn`, child > 0 && `${child} trẻ em`, infant > 0 && `${infant} em bé`]
    .filter(Boolean)
    .join(', ')
