/*
 * Runs the way from a link or the introduction to the page the buyer wanted, in a real browser
 * with a faked host and faked server answers. start() sets up the phone, the server and a fresh
 * navigator, and returns readers for the open pages, the requests and the tracked events. The
 * first tests vary what the phone says about the location; the last ones go through the
 * introduction itself. The chosen station, the preferences and the navigator are shared modules,
 * so their state has to be set before a test relies on it.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { onBoarding } from 'sandbox/answers/grocery/onboarding'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { drag, line } from '@/common/ui/scroll/finger'
import { chosenStation, selectedRegionId } from '@/grocery/base/core/chosen-station'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { preferences } from '@/platform/storage/preferences'

addPages('ogSearch', 'ogHomeV2', 'searchStation')
const position = { latitude: 21.03, longitude: 105.82 }
/**
 * A phone that can be placed. A test overrides single answers: with checkPermission 0 the buyer is
 * asked first, with 1 they end up choosing a region.
 */
const found = { isLocationServiceEnabled: true, checkPermission: 2, getCurrentPosition: position }
const noAnswer = http.get('*/api/v2/onboarding', () => ogRefusal('Bận'))

beforeEach(() => {
  // The station outlives a test, and a region left over from one would let the next skip the
  // search for it.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
})

/**
 * Without options: a phone that gives its position, a region with a station, and a server that
 * refuses the introduction. Call it before opening a page, since it restarts the navigator.
 */
async function start({ phone = {}, hasStation = true, onboarding = noAnswer } = {}) {
  const host = fakeHost({
    '/geolocator': { ...found, ...phone },
    '/channel/og': { actionChooseGrelbyStation: null, backToHomeC2C: null },
  })
  // The catch-all comes last because msw takes the first handler that matches; it turns a request
  // that no test expects into a network error.
  const { requests } = answerWith(
    onboarding,
    http.get('*/place/get-region-id', () => ogAnswer({ region_id: '24', has_station: hasStation })),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>, { name: 'first' })
  const screen = await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  return {
    screen,
    host,
    // Names of the open pages above the first one, polled until they match. As they are joined,
    // 'ogSearch' also proves that the pages passed on the way are gone; a leftover would give
    // 'ogDetectRegion,ogSearch'.
    page: () =>
      expect.poll(() =>
        rootNavigator.state
          .slice(1)
          .map(({ name }) => name)
          .join(),
      ),
    asked: () => requests.filter(({ url }) => url.includes('/onboarding')).length,
    // One tracker is enough: an event that goes to several would otherwise be listed more than
    // once.
    events: async () =>
      (await eventsAt(host)).flatMap(([tracker, name]) => (tracker === 'firebase' ? [String(name)] : [])),
  }
}

const wanted = '/grelby/tim-kiem?q=rau'

test('a buyer whom the phone can place sees the page at once', async () => {
  const { page } = await start()
  void goToUrl(wanted)
  await page().toBe('ogSearch')
  expect(selectedRegionId()).toBe('24')
  expect([getLatitude(), getLongitude()]).toEqual([21.03, 105.82])
})

test('where there is no station, the buyer looks for one', async () => {
  const { page } = await start({ hasStation: false })
  void goToUrl(wanted)
  await page().toBe('searchStation')
  // The server did name region 24, but without a station there it must not be kept.
  expect(selectedRegionId()).toBe('')
})

const denied = { checkPermission: 0 }

// Columns: title, button tapped, the system's answer to the request, the page reached, the events.
// In the last row the system would answer 2 as in the first, so landing on ogSelectRegion shows
// that it wasn't asked.
test.each([
  ['allows it', 'Tiếp tục', 2, 'ogSearch', ['popup_view', 'popup_accept', 'os']],
  ['refuses the system', 'Tiếp tục', 0, 'ogSelectRegion', ['popup_view', 'popup_accept', 'os']],
  ['refuses us', 'Để sau', 2, 'ogSelectRegion', ['popup_view', 'popup_reject']],
])('asked for the location, the buyer %s', async (_, button, requestPermission, then, told) => {
  const { screen, page, events } = await start({ phone: { ...denied, requestPermission } })
  void goToUrl(wanted)
  await screen.getByRole('button', { name: button }).click()
  // Waiting for the page first makes sure that the events of the way there have been sent before
  // they are read.
  await page().toBe(then)
  const names = {
    popup_view: 'og_location_request_popup_view',
    popup_accept: 'og_location_request_popup_accept',
    popup_reject: 'og_location_request_popup_reject',
    os: 'os_location_request_popup_view',
  }
  const asked = (await events()).filter((name) => name.includes('location_request'))
  expect(asked).toEqual(told.map((name) => names[name as keyof typeof names]))
})

// The introduction is refused here too, so the regions must be on offer even without that answer.
test.each([
  ['is switched off', { isLocationServiceEnabled: false }],
  ['was refused for good', { checkPermission: 1 }],
  ['is out of order', { getCurrentPosition: {} }],
])('when the location %s, the buyer chooses the region', async (_, phone) => {
  const { screen, page, host } = await start({ phone })
  void goToUrl(wanted)
  await screen.getByRole('button', { name: 'Hà Nội và lân cận' }).click()
  await page().toBe('ogSearch')
  expect(selectedRegionId()).toBe('2')
  // The choice has to reach the host as well as our own state, and that call may come after the
  // page has changed.
  await vi.waitFor(() =>
    expect(host.callsOf('actionChooseGrelbyStation')).toMatchObject([
      [{ grelby_station_info: { region_id: '2' } }],
    ]),
  )
})

test('the question waits until nothing lies above the page', async () => {
  const { screen } = await start({ phone: denied })
  void goToUrl(wanted)
  void rootNavigator.push(<p>Có bản mới</p>, { kind: 'dialog', lasting: true })
  // Gives the question time to appear wrongly; without the pause the check for its absence could
  // pass before anything had happened.
  await new Promise((resolve) => setTimeout(resolve, 300))
  await expect.element(screen.getByText('Có bản mới')).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'Để sau' })).not.toBeInTheDocument()
  rootNavigator.pop()
  await expect.element(screen.getByRole('button', { name: 'Để sau' })).toBeVisible()
})

test('back from the search for the region leads to the marketplace', async () => {
  // A position that never arrives keeps the page searching for as long as the test needs.
  const { screen, host, page } = await start({ phone: { getCurrentPosition: () => new Promise(() => {}) } })
  void goToUrl(wanted)
  await expect.element(screen.getByText('Grelby đang xác định vị trí')).toBeVisible()
  rootNavigator.back()
  await vi.waitFor(() => expect(host.callsOf('backToHomeC2C')).toHaveLength(1))
  // Back is handed to the host, and our own page stays where it is.
  await page().toBe('ogDetectRegion')
})

const introduction = http.get('*/api/v2/onboarding', () => ogAnswer(onBoarding))

test('the introduction leads on from its last screen, and its regions need no second request', async () => {
  const phone = { isLocationServiceEnabled: false }
  const { screen, page, asked, events } = await start({ phone, onboarding: introduction })
  void openPage('ogOnBoarding')
  const next = screen.getByRole('button', { name: 'Tiếp tục' })
  const second = screen.getByRole('heading', { name: 'Mua hôm nay, nhận ngày mai' })
  const third = screen.getByRole('heading', { name: 'Bắt đầu đi chợ nào!' })
  // The pager scrolls smoothly and reckons the next place from the rounded position: a tap at 0.3
  // would aim at place 1 again. So each step waits until the heading lies still at 16 px.
  const rests = (heading: typeof second) =>
    expect.poll(() => Math.round(heading.element().getBoundingClientRect().left)).toBe(16)
  await next.click()
  await rests(second)
  await next.click()
  await rests(third)
  // Back to the second screen and on to the third again: the list of events at the end proves that
  // neither is reported twice.
  await drag(line({ x: 60, y: 600 }, { x: 340, y: 600 }))
  await rests(second)
  await next.click()
  await rests(third)
  expect(preferences.flag('already_shown_on_boarding')).toBe(false)
  // The finger goes 150 px to the left on the last screen, more than the 40 px after which the
  // pager takes a push for the wish to go on.
  await drag(line({ x: 300, y: 600 }, { x: 150, y: 600 }))
  await page().toBe('ogSelectRegion')
  expect(preferences.flag('already_shown_on_boarding')).toBe(true)
  await expect.element(screen.getByText('Khu vực của bạn chưa có ở đây?')).toBeVisible()
  expect(asked()).toBe(1)
  expect((await events()).filter((name) => name.startsWith('og_onboarding'))).toEqual([
    'og_onboarding_first_view',
    'og_onboarding_second_view',
    'og_onboarding_third_view',
  ])
})

// The region is set before the start, so both ways out of the introduction lead to the home and
// not to the search for a region.
test.each([
  ['skips it', introduction],
  ['can’t be told', noAnswer],
])('a buyer with a region who %s gets to the home', async (_, onboarding) => {
  chosenStation.update({ stationCode: '', selectedRegionId: '24' })
  const { screen, page } = await start({ onboarding })
  void openPage('ogOnBoarding')
  // The three screens lie side by side, each with its own skip button, hence first(). Without an
  // introduction the page moves on by itself.
  if (onboarding === introduction) await screen.getByRole('button', { name: 'Bỏ qua' }).first().click()
  await page().toBe('ogHomeV2')
})
