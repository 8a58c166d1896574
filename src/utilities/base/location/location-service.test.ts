/*
 * Tests how the service turns a position, a saved id or a choice by hand into its state. `open`
 * builds a new service for each use, with the cities already loaded, but the saved id and the
 * permission flag live in the shared preferences, which are cleared before each test. Searches are
 * often started without awaiting them, to look at or change the state while they run.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getLocationFromAddress } from '@/common/location/current-location'
import { buyerPreferences } from '@/common/session/buyer'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { LocationService } from './location-service'

/**
 * City 9 has no coordinates and must be passed over when the nearest is sought. Cities 1 and 2 lie
 * at the same point, and the first gives its coordinates as strings, which must be read as
 * numbers.
 */
const cities = [
  { locationId: 9, cityName: 'Chưa mở' },
  { locationId: 1, cityName: 'Hà Nội', latitude: '21.0285', longitude: '105.8542' },
  { locationId: 2, cityName: 'Hà Nội 2', latitude: 21.0285, longitude: 105.8542 },
  { locationId: 3, cityName: 'TP. Hồ Chí Minh', latitude: 10.7626, longitude: 106.6602 },
]
const place = {
  name: '214 Kim Mã',
  subLocality: 'Kim Mã',
  subAdministrativeArea: 'Ba Đình',
  administrativeArea: 'Hà Nội',
}

/**
 * The last known position is null, so the result depends on `position`, which may also be a
 * function that throws or never settles.
 */
async function open(position: unknown = { latitude: 21.03, longitude: 105.82 }) {
  const host = fakeHost({
    '/geolocator': { getLastKnownPosition: null, getCurrentPosition: position },
    '/geocoding': { placemarksAt: [place], pointsOf: [] },
  })
  answerWith(
    http.get('*/cinema/1.0/locations', () => HttpResponse.json({ error: { status: 1 }, data: cities })),
  )
  const service = new LocationService()
  await service.getLocations()
  return { service, host }
}

beforeEach(() => preferences.clear())
// Runs after a failing test too, so fake timers cannot leak into the next one.
afterEach(() => {
  vi.useRealTimers()
})

test('finds the buyer and the nearest city, the first of two that are as near', async () => {
  const { service } = await open()
  expect(service.state).toEqual({ status: 'Manual' })
  const refreshing = service.refreshUserLocation()
  // The state changes before the search first waits, so it can be seen without awaiting anything.
  expect(service.state).toEqual({ status: 'Finding' })
  await refreshing
  // Cities 1 and 2 are equally far away, and only a strictly smaller distance replaces the best so
  // far, so id 1 stays.
  expect(service.state).toEqual({
    status: 'Found',
    locationId: 1,
    cinemaLocation: '214 Kim Mã Kim Mã Ba Đình Hà Nội',
    latitude: 21.03,
    longitude: 105.82,
  })
})

test('a search without a result, or without any answer, gives back the place from before', async () => {
  // Set before the service loads its cities, so the match finds city 3 by the saved id.
  buyerPreferences.set('SAVED_LOCATION_ID', 3)
  const { service } = await open(() => {
    throw new Error('no satellite')
  })
  const chosen = service.state
  expect(chosen).toMatchObject({ status: 'Manual', cinemaLocation: 'TP. Hồ Chí Minh' })
  await service.refreshUserLocation()
  expect(service.state).toEqual(chosen)

  const silent = await open(() => new Promise(() => {}))
  // Switched on only after `open` has finished its loading, which runs on real time.
  vi.useFakeTimers()
  const refreshing = silent.service.refreshUserLocation()
  // The clock may move only once the position has been requested; otherwise the time could pass
  // before the wait for it has begun.
  await vi.waitFor(() => expect(silent.host.callsOf('getCurrentPosition')).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(10_000)
  await refreshing
  expect(silent.service.state).toEqual(chosen)
})

test('a city chosen by hand stays, whatever a running search finds, and ends the searching', async () => {
  const { service } = await open()
  const refreshing = service.refreshUserLocation()
  // This replaces the `Finding` object that the search compares with when it ends, so the found
  // place is dropped. It also clears the permission flag, which is why the second search below
  // returns at once.
  service.chooseLocation({ locationId: 3, cityName: 'TP. Hồ Chí Minh' })
  await refreshing
  expect(service.state).toMatchObject({ status: 'Manual', locationId: 3 })
  await service.refreshUserLocation()
  expect(service.state).toMatchObject({ status: 'Manual', locationId: 3 })
  expect([service.userLocationId, service.userAllowLocation]).toEqual([3, false])
})

test('an address that nobody knows has no place', async () => {
  await open()
  expect(await getLocationFromAddress('ở đâu đó')).toBeUndefined()
})
