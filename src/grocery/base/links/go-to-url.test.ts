/*
 * Follows links against a fake host and checks which pages lie on the navigator's stack, or which
 * host call was made instead. Further tests cover a refused login, the result a page is closed
 * with, going back, and pages that the build lacks. Each test starts signed out, with a station in
 * the session and a single first page.
 */
import { addPages } from 'sandbox/testing/add-pages'
import { beforeEach, expect, test, vi } from 'vitest'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage, openPageAlone, pageEntries, popUntil, replacePage } from '@/grocery/base/grocery-pages'
import { type FakeHost, fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { pop } from '@/platform/navigation/wing-pages'
import { preferences } from '@/platform/storage/preferences'
import { chosenStation } from '../core/chosen-station'
import { goToUrl } from './go-to-url'

// The features are none of this test's business.
vi.mock('../core/start-features', () => ({ startFeatures: () => Promise.resolve() }))

const site = 'https://zorvo.example'
addPages('ogLuckyMoney', 'ogUserQRCode')
let host: FakeHost
let answersLogin: boolean | null

beforeEach(() => {
  answersLogin = true
  host = fakeHost({
    '/native': { actionCloseScreen: null },
    '/channel/main': { actionShowDeepLink: null },
    '/launcher': { launch: true },
    '/device-settings': { open: true },
    '/channel/og': {
      // Read only when the host is asked, so a test can still change the answer after this setup.
      actionLoginEvent: () => answersLogin,
      actionGetUserInfo: () => JSON.stringify({ access_token: 'new' }),
    },
  })
  preferences.clear()
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.user.update(undefined)
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
  rootNavigator.restart('Trang đầu')
})

/**
 * Leaves out the first route, so an empty list means that nothing was opened above it.
 */
const names = () => rootNavigator.state.slice(1).map(({ name }) => name)

// No config is cached here, so a link without a known page ends at `ogDeeplinkConfigPage`. That
// includes `/grelby/hong-bao`, whose path is known only to links from the host.
test.each([
  ['/grelby/hong-bao', ['ogDeeplinkConfigPage']],
  ['/grelby/li-xi', ['ogLuckyMoney']],
  ['/grelby/mua-chung', ['PackGroupBottomSheet']],
  ['/grelby/ru-ban', ['ogUserQRCode']],
  ['/grelby/mo-cai-dat', ['ogHomeV2']],
  ['https://[', ['ogDeeplinkConfigPage']],
  ['', []],
  [`${site}/su-kien/tet`, [], 'actionShowDeepLink'],
  ['https://ref.grelby.example/ABC', [], 'actionShowDeepLink'],
  ['https://evil.example/?webview=1', [], 'launch'],
])('the buyer follows %s', async (link, pages, handedTo?: string) => {
  // Not awaited, because a link that opens a page completes only when that page is closed.
  void goToUrl(link)
  await vi.waitFor(() => {
    expect(names()).toEqual(pages)
    if (handedTo) expect(host.callsOf(handedTo)).toHaveLength(1)
  })
})

test('a page for accounts opens only when somebody has signed in', async () => {
  answersLogin = false
  // Can be awaited, since a refused login returns before any page is pushed.
  await goToUrl('/grelby/ru-ban')
  expect(names()).toEqual([])
  expect(session.user.state).toBeUndefined()
})

test('completes with what the page is closed with; the first page leaves the wing', async () => {
  const answer = goToUrl('/grelby/danh-sach-don-hang')
  // The page must be open before `pop`, which would otherwise meet the first page and leave the
  // wing.
  await vi.waitFor(() => expect(names()).toEqual(['ogOrderList']))
  await pop('done')
  expect(await answer).toBe('done')
  expect(host.callsOf('actionCloseScreen')).toEqual([])
  await pop()
  expect(host.callsOf('actionCloseScreen')).toHaveLength(1)
  expect(rootNavigator.state).toHaveLength(1)
})

test('going back to a page that isn’t open stops at the first one', () => {
  void openPage('ogOrderList')
  void openPage('ogSearch')
  void openPage('ogLuckyMoney')
  popUntil('ogOrderList')
  expect(names()).toEqual(['ogOrderList'])
  popUntil('ogOnBoarding')
  expect(rootNavigator.state).toHaveLength(1)
})

test.each([
  ['opened', openPage],
  ['put in the place of another', replacePage],
  ['left alone', openPageAlone],
])('a page that this build lacks changes nothing when it is to be %s', async (_, open) => {
  // The entries are shared by the whole module and aren't put back, so later tests here would lack
  // this page too.
  pageEntries.delete('ogReferralGameHistoryPage')
  void openPage('ogOrderList')
  const before = rootNavigator.state
  expect(await open('ogReferralGameHistoryPage')).toBeUndefined()
  // Compares by identity: even an equal copy of the stack would count as a change.
  expect(rootNavigator.state).toBe(before)
})
