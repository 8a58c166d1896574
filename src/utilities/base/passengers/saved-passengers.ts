import { CalendarDay, type Day } from '@/platform/format/calendar-day'
import { isNotEmpty } from '@/platform/format/empty'
import { fullName, type PassengerInfo, type PassengerType } from './passenger-info'

export interface TravelDates {
  /** The day on which ages are measured. */
  referenceDate: Day
  returnDate?: Day | undefined
}

/** The name, and below it the e-mail. */
export const titleOf = (passenger: PassengerInfo) =>
  [fullName(passenger), passenger.email].filter(isNotEmpty).join('\n')

/** Whether a passenger has the age that a form asks for. Who has no date of birth counts as an adult. */
export function isOfType(
  { birthday }: PassengerInfo,
  type: PassengerType,
  { referenceDate: end, returnDate: start = end }: TravelDates,
): boolean {
  if (!birthday) return type === 'Adult'
  switch (type) {
    case 'Adult':
      return birthday >= dayBefore(start, 100) && birthday <= dayBefore(end, 12)
    case 'Child':
      return birthday >= dayBefore(start, 12, 1) && birthday <= dayBefore(end, 2)
    case 'Baby':
      return (
        birthday >= dayBefore(start, 2, 1) &&
        birthday <= dayBefore(end, 0, -14) &&
        birthday <= CalendarDay.today()
      )
  }
}

/** Whether a passenger's name, e-mail or phone holds what has been typed. */
export const isFound = (passenger: PassengerInfo, query: string) =>
  titleOf(passenger).toLowerCase().includes(query.toLowerCase()) || !!passenger.phone?.includes(query)

const dayBefore = ({ year, month, day }: Day, years: number, days = 0) =>
  new CalendarDay(year - years, month, day + days)
