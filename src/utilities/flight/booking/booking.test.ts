/*
 * Follows the passengers of an order through the booking: ages on the days of travel, forms kept
 * between searches, saved passengers, luggage and insurance, and the rows of the bill. The orders
 * are variations of one sample, `flightOrder()`. What is typed goes through `changePassenger` into
 * `keptPassengers`, and `formsFor` reads it from there for the order at hand, so the changes must
 * come before the forms.
 */
import { flightOrder } from 'sandbox/testing/flight-order'
import { afterEach, expect, test, vi } from 'vitest'
import { DataError } from '@/common/payment/transaction'
import { CalendarDay } from '@/platform/format/calendar-day'
import { type PassengerInfo, type PassengerType, SavedPassenger } from '../../base/passengers/passenger-info'
import { Flight } from '../flight'
import type { LuggageOffer } from '../flight-api'
import type { TicketChange } from '../flight-order'
import { flightPassengerToJson } from '../flight-passenger'
import { Insurance } from '../insurance'
import { keptPassengers } from '../kept-passengers'
import { billingLines } from './billing-lines'
import { hasAgeOf } from './birthdays'
import { withExtras } from './chosen-extras'
import {
  changePassenger,
  chooseContact,
  formsFor,
  isComplete,
  textsOf,
  withPassengers,
} from './passenger-forms'
import { shownIn } from './saved/saved-list'

// Kept passengers outlive a test and would fill the forms of the next one.
afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
  keptPassengers.update(undefined)
})

/**
 * A round trip that leaves at 23:30 on both days. So late, a time moved to an eastern zone would
 * fall on the next day and shift the ages.
 */
const flying = (there: string, back = there) => {
  const order = flightOrder()
  const [departureFlight, returnFlight] = [there, back].map((day) => ({
    ...order.departureFlight,
    departureTime: `${day}T23:30:00`,
  })) as [typeof order.departureFlight, typeof order.departureFlight]
  return { ...order, search: { ...order.search, isRoundTrip: true }, departureFlight, returnFlight }
}

// The pairs stand on both sides of a limit. Children must be 2 on the way out and not yet 12 on
// the way back: 20 June 2023 is the last birthday, 11 January 2014 the first. Someone born on 10
// January 2014 turns 12 on the day of the return, and is neither child nor adult for this trip.
// Babies need 14 days before 20 June 2025, which gives 6 June.
test.each<[PassengerType, string, boolean]>([
  ['Child', '2023-06-20', true],
  ['Child', '2023-06-21', false],
  ['Child', '2014-01-11', true],
  ['Child', '2014-01-10', false],
  ['Adult', '2013-06-20', true],
  ['Adult', '2013-06-21', false],
  ['Baby', '2024-01-11', true],
  ['Baby', '2024-01-10', false],
  ['Baby', '2025-06-06', true],
  ['Baby', '2025-06-07', false],
])('%s, born on %s, flies on 20 June 2025 and back on 10 January: %s', (type, born, expected) => {
  const [year = 0, month = 0, day = 0] = born.split('-').map(Number)
  const passenger = { label: type, birthday: new CalendarDay(year, month, day) }
  expect(hasAgeOf(type, passenger, flying('2025-06-20', '2026-01-10'))).toBe(expected)
})

test('forms keep what was typed for the next search, but no birthday that doesn’t fit it', () => {
  vi.useFakeTimers({ now: new Date('2025-06-01T12:00:00+07:00') })
  const order = flying('2025-06-20')
  // Eleven years old on 20 June 2025 and twelve from 1 July. For the flight on 20 July, a child's
  // first possible birthday is 21 July 2013, so this one no longer fits.
  const typed = { lastName: 'LE', birthday: new CalendarDay(2013, 7, 1) }
  changePassenger(order, { label: 'Child', index: 0 }, typed)
  chooseContact(order, 0)
  expect(formsFor(order, keptPassengers.state)).toMatchObject({ contactIndex: 0, children: [typed] })

  // A month later the child is 12; two children fly, and the contact isn't among the adults any more.
  const later = flying('2025-07-20')
  // No adult flies here, so the contact chosen as adult 0 points at nobody.
  const search = { ...later.search, passengers: { adult: 0, child: 2, infant: 1 } }
  const forms = formsFor({ ...later, search }, keptPassengers.state, { phoneNumber: '0901234567' })
  // The name survives and only the birthday is dropped; the second child gets a fresh form.
  expect(forms.children).toMatchObject([{ lastName: 'LE', birthday: undefined }, { index: 1 }])
  expect(forms).toMatchObject({ contactIndex: undefined, contact: { phone: '0901234567' } })
  expect(isComplete(later, forms)).toBe(false)
})

test('a saved passenger flies under the name and birthday that they have, from a phone in California', () => {
  // Midnight of 5 June in Vietnam is 10:00 on 4 June in California; the ticket must still say 5
  // June.
  vi.stubEnv('TZ', 'America/Los_Angeles')
  const order = flightOrder()
  // Accents and surplus spaces are there on purpose: the airline is to get VAN ANH and NGUYEN.
  const saved = SavedPassenger.read({
    _id: 'p1',
    type: 'ADT',
    lastName: 'Nguyễn',
    firstName: ' Văn  Ánh ',
    gender: 'male',
    dob: '1990-06-05T00:00:00+07:00',
    membership: 'VN1',
  })
  changePassenger(order, { label: 'Adult', index: 0 }, textsOf(saved, 3))
  const forms = formsFor(order, keptPassengers.state)
  const programme = { id: 'lotus', name: 'Lotusmiles', supplier: 'VNA' }
  const [adult] = withPassengers(order, forms, programme).adults ?? []
  // The place in the list of saved passengers, 3, comes out as `passengerIndex`, while `index`
  // counts the forms from 1.
  expect(adult && flightPassengerToJson(adult)).toEqual({
    FirstName: 'VAN ANH',
    LastName: 'NGUYEN',
    Gender: 'male',
    PassengerType: 'ADT',
    DOB: '1990-06-05',
    index: 1,
    id: 'p1',
    passengerIndex: 3,
    membership: 'VN1',
    membershipType: 'lotus',
  })
  // Another airline is told no number.
  expect(withPassengers(order, forms).adults?.[0]).not.toHaveProperty('membership')
  // Whoever takes the place later isn't taken for the first one.
  changePassenger(order, { label: 'Adult', index: 0 }, textsOf({ label: 'Adult', id: 'p2' }))
  // The first passenger's 3 must go with them, or the new one would be sent under a stranger's
  // place.
  expect(formsFor(order, keptPassengers.state).adults[0]).toMatchObject({
    id: 'p2',
    contactPassengerIndex: undefined,
  })
})

const bag = (amount: number) => ({ id: `b${amount}`, name: `${amount}`, code: 'B', amount })
/**
 * The first offer is for the way out, the second for the way back. Their cheapest bags differ, 0
 * and 5, so a mix-up would show.
 */
const offers = [{ options: [bag(0), bag(20)] }, { options: [bag(5), bag(30)] }] as LuggageOffer[]

test('everybody begins with the cheapest luggage; the proposed insurance can be refused', () => {
  const { adults, children } = formsFor(flightOrder(), undefined)
  const order = { ...flying('2025-06-20'), adults, children }
  // `chosen` marks the insurance as proposed: it is taken as long as the buyer has said nothing
  // about it.
  const insurance = Insurance.make({ name: 'Trễ chuyến', chosen: true, price: { oneWay: 1, roundTrip: 2 } })
  expect(withExtras(order, offers, insurance, { luggage: {} })).toMatchObject({
    adults: [{ departureLuggage: bag(0), returnLuggage: bag(5) }],
    insurance,
  })
  // A choice is kept under the passenger's type, index and direction. An explicit `false`
  // outweighs the proposal.
  const chosen = withExtras(order, offers, insurance, {
    luggage: { 'Child 0 returnLuggage': bag(30) },
    isInsured: false,
  })
  expect(chosen).toMatchObject({ children: [{ returnLuggage: bag(30) }], insurance: undefined })
  // The offer for the way back is still there, but a one-way order takes nothing from it.
  const oneWay = { ...order, search: { ...order.search, isRoundTrip: false } }
  expect(withExtras(oneWay, offers, undefined, { luggage: {} }).adults?.[0]?.returnLuggage).toBeUndefined()
})

test('the rows tell the new prices once there are any', () => {
  const order = flightOrder()
  const { adults } = formsFor(
    { ...order, search: { ...order.search, passengers: { adult: 2, child: 0, infant: 0 } } },
    undefined,
  )
  const rows = (newPrices?: DataError) =>
    billingLines({ ...order, adults }, newPrices).flatMap(({ details }) => [...details])
  // Two adults at 1.200.000 make 2.400.000. Nobody else flies and nothing extra was chosen, so
  // this is the only row.
  expect(rows()).toEqual([['Người lớn (2x1.200.000đ)', '2.400.000đ']])
  // Only adults are mentioned in the new prices; the other types count 0 and stay away.
  expect(rows(DataError.make({ adultNumber: 2, adultPrice: 1_500_000 }))).toEqual([
    ['Người lớn (2x1.500.000đ)', '3.000.000đ'],
  ])

  const change = { service: { id: 2 }, itinerary: {} } as TicketChange
  const departureFlight = Flight.make({ modificationFee: 360_000, totalAmount: 2_000_000 })
  // 3.000.000 less the markup of 90.000 is 2.910.000; less the fee of 360.000, a difference of
  // 2.550.000 is left. The flight's own total plays no part.
  const newPrices = DataError.make({ totalMarkup: 90_000, totalAmount: 3_000_000 })
  const [tickets] = billingLines({ ...order, change, departureFlight }, newPrices)
  expect([...(tickets?.details ?? [])]).toEqual([
    ['Phí đổi hành trình', '360.000đ'],
    ['Phí chênh lệch', '2.550.000đ'],
  ])
})

test('who stands in another form isn’t offered again', () => {
  const person = (id: string, label: PassengerType, lastName = 'LE'): PassengerInfo => ({
    id,
    label,
    lastName,
  })
  // Three saved people, one of them a child and none a baby, are enough for each of the reasons to
  // show nobody.
  const all = [person('1', 'Adult', 'NGUYEN'), person('2', 'Adult'), person('3', 'Child')]
  const look = (label: PassengerType, taken: readonly PassengerInfo[], query = '') =>
    shownIn({ status: 'loaded', all, query }, { passenger: { label }, taken })
  // No baby is saved at all; the only child already stands in a form; nobody's name has an x.
  expect([look('Baby', []), look('Child', all), look('Adult', [], 'x')]).toEqual([
    'none',
    'allTaken',
    'notFound',
  ])
  // The other adult is taken, and the query finds NGUYEN despite its spaces, accents and small
  // letters.
  expect(look('Adult', [person('2', 'Adult')], ' Nguyễn ')).toEqual({ passengers: [all[0]] })
})
