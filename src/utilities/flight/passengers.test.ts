/*
 * Checks how passengers are read, written, compared and validated. One saved passenger is read
 * into `mai`, and the tests spread her and change single fields, so an edit to `saved` moves the
 * expectations of several tests. The validity checks pass a fixed last flight, which keeps their
 * outcomes independent of today's date.
 */
import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { writeJson } from '@/platform/json/json'
import { hasLuggage } from '../base/passengers/baggage'
import {
  fullName,
  getTypePassenger,
  isFilledMembership,
  isSamePassenger,
  type PassengerInfo,
  SavedPassenger,
} from '../base/passengers/passenger-info'
import { flightPassengerToJson } from './flight-passenger'
import { isValid } from './passenger-validity'

/**
 * An adult contact needs both phone and email in `isValid`, so they have to stay here for the
 * unchanged passenger to pass.
 */
const saved = {
  type: 'ADT',
  isContact: true,
  _id: 'p1',
  lastName: 'Trần',
  firstName: 'Thị Mai',
  email: 'mai@thu.example',
  phone: '0901234567',
  idNumber: '079123456789',
  dob: '1990-02-28',
  gender: 'female',
  membership: 'VN123',
}
const mai: PassengerInfo = SavedPassenger.read(saved)

test('a saved passenger is written as it was read, and goes into a booking', () => {
  expect(mai.birthday).toEqual(new CalendarDay(1990, 2, 28))
  expect(SavedPassenger.write(mai)).toEqual(saved)
  expect(isFilledMembership(mai)).toBe(false)

  // The form's index counts from 0 and is written from 1.
  const plain = { ...mai, index: 0 }
  expect(writeJson(flightPassengerToJson(plain))).toBe(
    '{"FirstName":"Thị Mai","Gender":"female","LastName":"Trần","PassengerType":"ADT","index":1,' +
      '"setAsContact":true,"DOB":"1990-02-28","id":"p1","membership":"VN123"}',
  )
  // Clears the optional fields by `undefined`: the contact flag and the membership vanish from the
  // JSON, while a missing id is written as null.
  const full: PassengerInfo = {
    ...plain,
    id: undefined,
    isContact: undefined,
    membership: undefined,
    isRequiredIdentify: true,
    identifyType: 'Passport',
    number: 'C1234567',
    issuingCountry: { countryCode: 'VNM' },
    expiryDate: new CalendarDay(2030, 1, 5),
    returnLuggage: { id: 'L20', name: '20kg', code: 'B20', amount: 200000 },
  }
  expect(writeJson(flightPassengerToJson(full))).toBe(
    '{"FirstName":"Thị Mai","Gender":"female","LastName":"Trần","PassengerType":"ADT","index":1,' +
      '"passport":{"passportType":2,"number":"C1234567","issuingCountry":{"code":"VNM"},"expiryDate":"2030-01-05"},' +
      '"DOB":"1990-02-28","SSRs":[{"Amount":200000,"Name":"20kg","ID":"L20","Code":"B20","ItineraryType":"Return"}],' +
      '"id":null}',
  )
  // `mai` herself has no index, and without one she can't be written into a booking.
  expect(() => flightPassengerToJson(mai)).toThrow()
})

test('an answer without type or gender is read, a wrong birthday is not', () => {
  expect(SavedPassenger.read({})).toMatchObject({ label: 'Baby', gender: 'Female' })
  // The error has to name the field that failed, here `dob`.
  expect(() => SavedPassenger.read({ dob: '28/02/1990' })).toThrow('dob')
  expect([getTypePassenger('em bé'), getTypePassenger('Trẻ em'), getTypePassenger('Người lớn')]).toEqual([
    'Baby',
    'Child',
    'Adult',
  ])
})

test('missing parts of a name are left out, and passengers who are not saved are never the same', () => {
  expect([
    fullName(mai),
    fullName({ label: 'Adult', lastName: 'Trần' }),
    fullName({ label: 'Baby' }),
  ]).toEqual(['Trần Thị Mai', 'Trần', ''])
  // Neither child has an id, so only the very same object counts as the same passenger.
  const [one, other]: PassengerInfo[] = [{ label: 'Child' }, { label: 'Child' }]
  // Narrows the types, since destructuring an array may yield undefined.
  if (!one || !other) throw new Error('Two were made')
  expect([isSamePassenger(one, other), isSamePassenger(one, one)]).toEqual([false, true])
  // The id decides: another phone doesn't make another passenger.
  expect(isSamePassenger(mai, { ...mai, phone: '' })).toBe(true)
})

test('"0kg" for nothing is no luggage', () => {
  const choice = { id: 'L0', name: '0kg', amount: 0 }
  // An amount of 10 makes even "0kg" count, while a blank id rules out a choice that weighs 20kg.
  expect([choice, { ...choice, amount: 10 }, { ...choice, name: '20kg', id: ' ' }].map(hasLuggage)).toEqual([
    false,
    true,
    false,
  ])
})

/**
 * Has no expiry or issuing country: a card is judged by its 9 or 12 digits, and its expiry is
 * checked only when given.
 */
const card = { isRequiredIdentify: true, identifyType: 'IdentificationCard', number: '079123456789' } as const
/**
 * Leaves the expiry out, which a passport must have; the rows that need one add it with `until`.
 */
const passport = {
  isRequiredIdentify: true,
  identifyType: 'Passport',
  number: 'C1234567',
  issuingCountry: { countryCode: 'VNM' },
} as const
const until = (year: number, month: number, day: number) => ({
  expiryDate: new CalendarDay(year, month, day),
})

test.each<[string, Partial<PassengerInfo>, boolean]>([
  ['all that is asked', {}, true],
  ['a family name of blanks', { lastName: '  ' }, false],
  ['no gender', { gender: undefined }, false],
  ['a contact without phone', { phone: undefined }, false],
  ['a child without phone', { label: 'Child', phone: undefined }, true],
  ['no birthday', { birthday: undefined }, false],
  ['a baby without a document', { label: 'Baby', isRequiredIdentify: true }, true],
  ['an adult without the document', { isRequiredIdentify: true }, false],
  ['a card with 12 digits', card, true],
  ['a card with 10 digits', { ...card, number: '0123456789' }, false],
  ['a card until the day of the flight', { ...card, ...until(2024, 8, 31) }, false],
  ['a card until the day after', { ...card, ...until(2024, 9, 1) }, true],
  ['a passport without expiry', passport, false],
  ['a passport with 10 signs', { ...passport, number: 'C123456789', ...until(2030, 1, 1) }, false],
  ['a passport of too few months', { ...passport, ...until(2025, 2, 28) }, false],
  ['a passport of six months', { ...passport, ...until(2025, 3, 1) }, true],
])('%s: may go on is %s', (_, change, expected) => {
  // Six months after 31 August would be 31 February, which doesn't exist, so a passport must last
  // until 1 March 2025: 28 February fails and 1 March passes. A card needs one day beyond the
  // flight, hence 1 September.
  const lastFlight = new CalendarDay(2024, 8, 31)
  expect(isValid({ ...mai, ...change }, { lastFlight })).toBe(expected)
})

test('a contact needs no birthday, and a passport one day more than six months', () => {
  // The option `isContact` lifts the need for a birthday; the passenger's own flag of that name
  // doesn't.
  expect(isValid({ ...mai, birthday: undefined }, { isContact: true })).toBe(true)
  // 15 September exists, so a day is added to it: 15 September is still too early, 16 September is
  // enough.
  const lastFlight = new CalendarDay(2024, 3, 15)
  const lasting = [until(2024, 9, 15), until(2024, 9, 16)].map((expiry) =>
    isValid({ ...mai, ...passport, ...expiry }, { lastFlight }),
  )
  expect(lasting).toEqual([false, true])
})
