import type { CalendarDay } from '@/platform/format/calendar-day'

/** The days of a trip while they are being chosen. */
export interface TripDates {
  isRoundTrip: boolean
  /** The one that the next tap on a day sets. */
  picking: 'departure' | 'return'
  departure?: CalendarDay | undefined
  /** Stays when the way back is given up, in case it is wanted again; but never before the departure. */
  return?: CalendarDay | undefined
}

interface BookableDays {
  today: CalendarDay
  lastDay: CalendarDay
}

/** The trip after a tap on a day; the same one when the day can't be taken. */
export function withDay(trip: TripDates, day: CalendarDay, { today, lastDay }: BookableDays): TripDates {
  if (day < today || day > lastDay) return trip
  const { isRoundTrip, picking, departure = today, return: wayBack } = trip
  if (picking === 'return') return day < departure ? trip : { ...trip, return: day }
  if (isRoundTrip) return wayBack && day >= wayBack ? trip : { ...trip, departure: day, picking: 'return' }
  return { ...trip, departure: day, return: wayBack && wayBack >= day ? wayBack : undefined }
}

export const withRoundTrip = (trip: Omit<TripDates, 'picking'>, isRoundTrip: boolean): TripDates => ({
  ...trip,
  isRoundTrip,
  picking: isRoundTrip ? 'return' : 'departure',
})

export interface ChosenDates {
  departure: CalendarDay
  /** Nothing for one way. */
  return?: CalendarDay | undefined
}

/** The days, once all that the trip needs are chosen. */
export function chosenDates({ isRoundTrip, departure, return: wayBack }: TripDates): ChosenDates | undefined {
  if (!departure || (isRoundTrip && !wayBack)) return undefined
  return isRoundTrip ? { departure, return: wayBack } : { departure }
}
