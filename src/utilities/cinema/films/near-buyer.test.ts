/*
 * Checks how cinemas are measured, sorted and grouped, on plain records without a page or the
 * network.
 */
import { expect, test } from 'vitest'
import { Cinema } from '../cinema'
import { chainsOf, distanceTo, nearestFirst } from './near-buyer'

/**
 * The longitude is the buyer's own, so the latitude alone makes the distance.
 */
const cinema = (id: number, latitude?: string, chain = 1) =>
  Cinema.read({ cinemaId: id, pCinemaId: chain, cinemaLatitude: latitude, cinemaLongitude: '105.85' })

/**
 * From latitude 21, cinema 4 is 0.1 degrees away, 5 is 0.5 and 2 is 0.9. Cinema 1 has no latitude
 * and 3 an unreadable one: both count as infinitely far and keep their order.
 */
const cinemas = [cinema(1), cinema(2, '21.9'), cinema(3, 'ở đâu đó'), cinema(4, '21.1'), cinema(5, '21.5')]
const place = { locationId: 2, latitude: 21, longitude: 105.85 }
const ids = (some: readonly Cinema[]) => some.map(({ id }) => id)

test('the nearest cinemas come first, those that are nowhere last', () => {
  expect(ids(nearestFirst(cinemas, { status: 'Found', ...place }))).toEqual([4, 5, 2, 1, 3])
})

test('nothing is near to a city that was chosen by hand', () => {
  expect(ids(nearestFirst(cinemas, { status: 'Manual', ...place }))).toEqual([1, 2, 3, 4, 5])
  expect(distanceTo(cinema(4, '21.1'), { status: 'Manual', ...place })).toBeUndefined()
})

test('cinemas of one chain stand together, wherever they came', () => {
  const mixed = [cinema(1, '21', 7), cinema(2, '21', 3), cinema(3, '21', 7)]
  expect(chainsOf(mixed).map((chain) => [chain.id, ids(chain.cinemas)])).toEqual([
    [7, [1, 3]],
    [3, [2]],
  ])
})
