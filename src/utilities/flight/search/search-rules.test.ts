/*
 * Checks the rules for stepping passenger counts and for narrowing a list of flights, without
 * drawing anything. Both tables hold one case a row, with the rule as the test's name. The filter
 * cases share three flights chosen to differ in hour, price and class, so the ids that remain show
 * which rule was at work.
 */
import { expect, test } from 'vitest'
import { Flight } from '../flight'
import { airlinesOf, type FlightFilters, narrowed, noFilters, onlyAirlines } from './flight-filters'
import { withStep } from './passenger-steps'

// A row gives the count before, who is stepped and which way, then the count after, in the order
// adults, children, babies. From [2, 6, 2], one adult less leaves 1, so the children fall to 4 and
// the babies to 1. From [5, 4, 0], a sixth adult would make ten with seats, so the count stays.
test.each([
  ['no more children than four for each adult', [1, 4, 0], 'child', 1, [1, 4, 0]],
  ['nine with seats at most', [5, 4, 0], 'adult', 1, [5, 4, 0]],
  ['babies need no seat', [5, 4, 4], 'infant', 1, [5, 4, 5]],
  ['no more babies than adults', [1, 0, 1], 'infant', 1, [1, 0, 1]],
  ['with an adult go those for whom there is none', [2, 6, 2], 'adult', -1, [1, 4, 1]],
  ['somebody grown up must fly', [1, 0, 0], 'adult', -1, [1, 0, 0]],
  ['nobody less than none', [1, 0, 0], 'child', -1, [1, 0, 0]],
] as const)('%s', (_, [adult, child, infant], type, step, [adults, children, infants]) => {
  const after = withStep({ adult, child, infant }, type, step)
  expect(after).toEqual({ adult: adults, child: children, infant: infants })
})

const flight = (id: string, time: string, price: number, airline: string, serviceClass?: string) =>
  Flight.make({
    id,
    departureTime: `2027-03-05T${time}:00`,
    totalAmount: price,
    airline,
    airlineName: airline,
    serviceClass,
  })
/**
 * The prices and hours sit right on the bounds used below: 300,000 and 06:00 prove that the lower
 * end is included, 1,500,000 and 12:00 the upper.
 */
const flights = [
  flight('dawn', '06:00', 300_000, 'VA', 'economy'),
  flight('noon', '12:00', 1_500_000, 'VB', 'Business'),
  flight('night', '23:59', 9_000_000, 'VA'),
]
/**
 * The keys are taken from airlinesOf, so the cases don't depend on how a key is formed, but they
 * do need VA to come first. The empty defaults are for the compiler.
 */
const [first = '', second = ''] = airlinesOf(flights).map(({ key }) => key)

// Two rows go against intuition: bounds of 2,000,000 to 1,000,000 still find the flight at
// 1,500,000, and hiding every airline shows all flights again instead of none.
test.each<[string, Partial<FlightFilters>, string[]]>([
  ['both ends of a price belong to it', { price: { from: 300_000, to: 1_500_000 } }, ['dawn', 'noon']],
  ['ends typed the wrong way round', { price: { from: 2_000_000, to: 1_000_000 } }, ['noon']],
  ['no upper end', { price: { from: 7_000_000, to: Infinity } }, ['night']],
  ['both ends of the hours belong to them', { hours: { from: 6, to: 12 } }, ['dawn', 'noon']],
  ['until midnight', { hours: { from: 18, to: 24 } }, ['night']],
  ['an airline switched off', { hiddenAirlines: [first] }, ['noon']],
  ['all airlines switched off', { hiddenAirlines: [first, second] }, ['dawn', 'noon', 'night']],
  ['a flight without a class stays', { hiddenClasses: ['economy'] }, ['noon', 'night']],
  ['an airline that a link asks for', onlyAirlines(flights, ['VB']), ['noon']],
  ['one that doesn’t fly', onlyAirlines(flights, ['XX']), ['dawn', 'noon', 'night']],
])('filters: %s', (_, filters, ids) => {
  // A row names only the filters it is about; noFilters fills in the others. The last argument
  // tells narrowed which price to compare.
  const shown = narrowed(flights, { ...noFilters, ...filters }, ({ totalAmount = 0 }) => totalAmount)
  expect(shown.map(({ id }) => id)).toEqual(ids)
})
