/*
 * Drives the cubit against a fake phone and a fake server, and judges it mostly by the search
 * queries that it sends. The helpers let each test change a single answer of the phone and read
 * the queries in order. Together the tests fix which position wins, what a repeated search keeps,
 * and what happens when the phone is slow, silent or not allowed to answer.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FoundAddress } from '@/address/map/search/found-address'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { SearchStationCubit } from './search-station-cubit'

/**
 * With these answers the cubit finds the phone at 21, 105. The test about the settings swaps
 * checkPermission for 1, and there the cubit opens the location settings.
 */
const phone = {
  isLocationServiceEnabled: true,
  checkPermission: 2,
  getCurrentPosition: { latitude: 21, longitude: 105 },
}
/**
 * Answers given by a test override the defaults but are copied when the host is made, so a later
 * change needs another call.
 */
const connect = (answers: Record<string, unknown> = phone) =>
  fakeHost({
    '/geolocator': { openLocationSettings: true, ...answers },
    '/channel/og': {
      // The street is built from the latitude, so 'Phố 10' or 'Phố 21' tells which position was
      // looked up.
      getCurrentAddress: ([{ lat }]: [{ lat: number }]) => ({ current_address: `Phố ${lat}` }),
    },
  })

let sent: ReturnType<typeof answerWith>['requests']
/**
 * Leaves out requests that aren't searches. Decoding turns the percent signs back into letters but
 * keeps each plus, which is why the expected addresses have plus signs for spaces.
 */
const searches = () =>
  sent
    .filter(({ url }) => url.includes('/qestras/search'))
    .map(({ url }) => decodeURIComponent(new URL(url).search))

// The session is shared between tests, so an account from an earlier one has to go. One station
// answers any GET, so a search ends as 'loaded' and not 'empty'.
beforeEach(() => {
  session.user.update(undefined)
  sent = answerWith(
    http.get('*', () => HttpResponse.json({ code: 1, data: { stations: [{ code: 'HN1' }] } })),
  ).requests
})
// The last but one test fakes the timeouts, and later ones would otherwise wait on a clock that
// stands still.
afterEach(() => vi.useRealTimers())

const place = FoundAddress.make({
  name: '54 Liễu Giai',
  address: '54 Liễu Giai, Hà Nội',
  placeId: 'p',
})

test('a buyer whose phone is found sees what lies near it', async () => {
  connect()
  const cubit = new SearchStationCubit({ searchStationType: 'permissionGranted', lat: 10, long: 106 })
  cubit.open()
  await vi.waitFor(() => expect(cubit.search.state.status).toBe('loaded'))
  await vi.waitFor(() => expect(cubit.userAddress.state.address).toBe('Phố 10'))
  // The position in the arguments wins: 10 and 106 are searched, not the phone's own 21 and 105.
  expect(searches()).toEqual(['?latitude=10&longitude=106'])
  expect(cubit.suggestions.state).toHaveLength(1)
})

test('without a location, only an account has stations', async () => {
  connect()
  new SearchStationCubit({ searchStationType: 'permissionDenied' }).open()
  new SearchStationCubit({}).open()
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const cubit = new SearchStationCubit({ searchStationType: 'permissionDenied' })
  expect(cubit.isForAccount).toBe(true)
  cubit.open()
  await vi.waitFor(() => expect(cubit.search.state.status).toBe('loaded'))
  // Exactly one search, without parameters. The two cubits that were opened before the account was
  // there have sent none.
  expect(searches()).toEqual([''])
})

test('a search near an address keeps its filter, and is repeated as it was', async () => {
  connect()
  const cubit = new SearchStationCubit({ cabinetType: 3, extraParams: { pack: '7' } })
  cubit.chooseAddress(place, 'token-1')
  expect(cubit.state).toEqual({ mode: 'searchAddress', text: '54 Liễu Giai' })
  await vi.waitFor(() => expect(cubit.search.state.status).toBe('loaded'))
  await cubit.refresh()
  // place_id carries the address text and not the 'p' of the place. The session token goes with
  // the first search and is gone from the repeat, while the cabinet type and the pack stay.
  expect(searches()).toEqual([
    '?place_id=54+Liễu+Giai,+Hà+Nội&session_token=token-1&cabinet_type=3&pack=7',
    '?place_id=54+Liễu+Giai,+Hà+Nội&cabinet_type=3&pack=7',
  ])
  // From a pinned point on, the address no longer counts.
  await cubit.pin({ lat: 11, long: 107, address: 'Đây' })
  await cubit.refresh()
  // The first two queries belong to the address, so they are skipped. The pin and the refresh
  // after it then give the same query twice.
  expect(searches().slice(2)).toEqual(Array(2).fill('?latitude=11&longitude=107&cabinet_type=3&pack=7'))
})

test('the phone’s position, when it comes late, doesn’t take the place of a pinned point', async () => {
  // Collects the phone's pending requests, so the test decides when the positions arrive.
  const waiting: ((position: object) => void)[] = []
  const getCurrentPosition = () => new Promise((resolve) => waiting.push(resolve))
  connect({ ...phone, getCurrentPosition })
  const cubit = new SearchStationCubit({})
  await cubit.retry()
  await vi.waitFor(() => expect(cubit.userAddress.state.userAddressStatus).toBe('loading'))
  // Not awaited, because the phone's answers are held back until the loop below.
  void cubit.pin({ lat: 11, long: 107, address: 'Đây' })
  await vi.waitFor(() => expect(waiting).toHaveLength(2))
  for (const answer of waiting) answer(phone.getCurrentPosition)
  await vi.waitFor(() => expect(cubit.userAddress.state.address).toBe('Phố 21'))
  // The late position of 21 fills in the buyer's address, yet the one search is still the one for
  // the pinned point.
  expect(searches()).toEqual(['?latitude=11&longitude=107'])
})

test('who comes back from the settings is looked for again', async () => {
  const answers: Record<string, unknown> = { ...phone, checkPermission: 1 }
  const host = connect(answers)
  const cubit = new SearchStationCubit({ searchStationType: 'permissionDenied' })
  await cubit.retry()
  expect(host.callsOf('openLocationSettings')).toHaveLength(1)
  // The permission hasn't changed yet, so coming back leaves the status at 'init'.
  await cubit.resume()
  expect(cubit.userAddress.state.userAddressStatus).toBe('init')
  answers.checkPermission = 2
  // The first host holds a copy of the old answers, so it has to be made anew for the 2 to be
  // seen.
  connect(answers)
  await cubit.resume()
  await vi.waitFor(() => expect(cubit.state.mode).toBe('permissionGranted'))
  await vi.waitFor(() => expect(searches()).toEqual(['?latitude=21&longitude=105']))
})

test('the phone has 15 seconds to tell where it is', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const host = connect({ ...phone, getCurrentPosition: () => new Promise(() => {}) })
  const cubit = new SearchStationCubit({})
  await cubit.retry()
  // The request must be out before the clock moves, so that the whole wait is measured.
  await vi.waitFor(() => expect(host.callsOf('getCurrentPosition')).toHaveLength(1))
  // At 14,999 milliseconds the cubit is still loading; one more makes 15,000, and the status turns
  // to 'error'.
  vi.advanceTimersByTime(14_999)
  expect(cubit.userAddress.state.userAddressStatus).toBe('loading')
  vi.advanceTimersByTime(1)
  await vi.waitFor(() => expect(cubit.userAddress.state.userAddressStatus).toBe('error'))
})

test('a pack’s own marks aren’t sent', async () => {
  // Two of the three entries are marks for the app itself and are dropped; 'pack' goes on to the
  // server.
  const extraParams = { is_change_station_from_economy_pack: true, selected_station_code: 'HN1', pack: '7' }
  expect(new SearchStationCubit({ extraParams }).extraParams).toEqual({ pack: '7' })
})
