import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { isNotEmpty } from '@/platform/format/empty'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { Baggage } from './baggage'
import type { IdentifyType } from './identify-type'

export type PassengerType = 'Adult' | 'Child' | 'Baby'
export type Gender = 'Male' | 'Female'

/** A passenger's number with an airline's programme. */
export interface Membership {
  name?: string | undefined
  code?: string | undefined
  /** The programme. */
  id?: string | undefined
}

/** A traveller whom the account has saved. */
export const SavedPassenger = record({
  label: {
    key: 'type',
    read: (value) => parseLabel(strict.text().read(value)),
    write: (type: PassengerType) => passengerCodes[type],
  },
  isContact: maybe.bool(),
  id: strict.text('_id'),
  lastName: strict.text(),
  /** Given and middle names. */
  nameAndSubName: strict.text('firstName'),
  email: maybe.text(),
  phone: strict.text(),
  /** An identity number as the bus services take it; that of flights is `number`. */
  idNumber: maybe.text(),
  birthday: {
    key: 'dob',
    read: (value) => parseBirthday(strict.text().read(value)),
    write: (day: CalendarDay | undefined) => day?.toString(),
  },
  gender: {
    read: (value): Gender | undefined => parseGender(strict.text().read(value)),
    write: (gender: Gender | undefined) => gender?.toLowerCase(),
  },
  membership: {
    read: (value): Membership | undefined => ({ code: maybe.text().read(value) }),
    write: (membership: Membership | undefined) => membership?.code,
  },
})

/** A traveller of a flight or bus trip, as far as the forms are filled. */
export interface PassengerInfo extends Of<typeof SavedPassenger> {
  /** The place among the passengers of the same type, from 0. */
  index?: number | undefined
  /** Which passenger the contact is. */
  contactPassengerIndex?: number | undefined
  departureLuggage?: Baggage | undefined
  returnLuggage?: Baggage | undefined
  /** Whether the trip asks this passenger for an identity document; the members below tell of it. */
  isRequiredIdentify?: boolean | undefined
  identifyType?: IdentifyType | undefined
  number?: string | undefined
  issuingCountry?: { countryCode: string; countryName?: string } | undefined
  expiryDate?: CalendarDay | undefined
  /** How a bought ticket addresses the passenger. */
  title?: string | undefined
  note?: string | undefined
}

export const passengerCodes = { Adult: 'ADT', Child: 'CHD', Baby: 'INF' } as const

/** The family name first, without the parts that are missing. */
export function fullName({ lastName, nameAndSubName }: PassengerInfo): string {
  return [lastName, nameAndSubName].filter(isNotEmpty).join(' ')
}

/** Whether two records are of the same saved passenger. One that isn't saved is nobody but itself. */
export function isSamePassenger(one: PassengerInfo, other: PassengerInfo): boolean {
  return one === other || (isNotEmpty(one.id) && one.id === other.id)
}

/** Whether the buyer has begun to fill in a passenger. */
export function hasInputted({ lastName, nameAndSubName, phone, email }: PassengerInfo): boolean {
  return [lastName, nameAndSubName, phone, email].some(isNotEmpty)
}

export function isFilledMembership({ membership }: PassengerInfo): boolean {
  return membership?.name !== undefined && isNotEmpty(membership.code)
}

export function resetLuggage(passenger: PassengerInfo): PassengerInfo {
  return { ...passenger, departureLuggage: undefined, returnLuggage: undefined }
}

/** The type behind the word that tickets print. */
export function getTypePassenger(label: string): PassengerType {
  const word = label.toLowerCase()
  if (word === 'em bé') return 'Baby'
  return word === 'trẻ em' ? 'Child' : 'Adult'
}

export function parseLabel(code?: string): PassengerType {
  if (code === 'ADT') return 'Adult'
  return code === 'CHD' ? 'Child' : 'Baby'
}

export function parseGender(gender?: string): Gender {
  return gender === 'male' ? 'Male' : 'Female'
}

/** A birthday in ISO-8601: a day, or a moment of it in Vietnam. */
export function parseBirthday(text?: string): CalendarDay | undefined {
  if (!isNotEmpty(text)) return undefined
  const date = DateTime.parse(text)
  if (!date) throw new TypeError('a date was expected')
  return date.isUtc ? CalendarDay.inVietnam(date) : new CalendarDay(date.year, date.month, date.day)
}
