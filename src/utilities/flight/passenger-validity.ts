import { CalendarDay, type Day } from '@/platform/format/calendar-day'
import { isEmpty, isNotEmpty } from '@/platform/format/empty'
import { IdentifyType } from '../base/passengers/identify-type'
import type { PassengerInfo } from '../base/passengers/passenger-info'

interface Trip {
  /** Checks the contact's form, which may leave the birthday out. */
  isContact?: boolean
  /** The day of the last flight: documents must last longer. */
  lastFlight?: Day | undefined
}

/** Whether a passenger's form is complete, so that the buyer may go on. */
export function isValid(passenger: PassengerInfo, { isContact = false, lastFlight }: Trip = {}) {
  const { label, gender, lastName, nameAndSubName, phone, email, birthday } = passenger
  if (!gender || isEmpty(lastName) || isEmpty(nameAndSubName)) return false
  if (label === 'Adult' && passenger.isContact && (isEmpty(phone) || isEmpty(email))) return false
  if (!birthday && !isContact) return false
  if (!passenger.isRequiredIdentify || label === 'Baby') return true
  return hasValidDocument(passenger) && isIdentifyDateOfExpiryValid(passenger, lastFlight)
}

/** Whether the document lasts long enough after the last flight. */
export function isIdentifyDateOfExpiryValid(
  { identifyType, expiryDate }: PassengerInfo,
  lastFlight?: Day,
): boolean {
  if (!lastFlight || !expiryDate) return true
  const { year, month, day } = lastFlight
  if (identifyType === 'Passport') return expiryDate >= afterSixMonths(year, month, day)
  const minValidDays = identifyType ? IdentifyType[identifyType].minValidDays : 0
  return expiryDate >= new CalendarDay(year, month, day + minValidDays)
}

function hasValidDocument({ identifyType, number, issuingCountry, expiryDate }: PassengerInfo): boolean {
  if (!identifyType || !isNotEmpty(number)) return false
  if (number.length > IdentifyType[identifyType].maxLength) return false
  if (identifyType === 'IdentificationCard') return number.length === 9 || number.length === 12
  return !!issuingCountry && !!expiryDate
}

/** The day after the same day six months later, or the first of a month where that month is too short for it. */
function afterSixMonths(year: number, month: number, day: number): CalendarDay {
  const then = new CalendarDay(year, month + 6, day)
  return then.day === day ? then.plus(1) : new CalendarDay(then.year, then.month, 1)
}
