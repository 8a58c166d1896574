/*
 * Plays the whole referral game in a browser, with a made-up host and made-up answers of the
 * service. Each test calls start first, which signs a buyer in, sets the answers and draws the
 * navigator above a home page; then it opens the game by its link or the play popup directly.
 * Shaking is done by sending motion events under a clock that the tests move themselves. What
 * happened is read from the screen, from the requests counted by sent, from the tracked events and
 * from the name of the top page.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import gameAnswers, { gamePage, gamePopup } from 'sandbox/answers/grocery/game-referral'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import './landing/referral-game-landing-page'
import './play/referral-game-play-popup'

/**
 * Fields given here are spread last, so they win over the defaults: without them the landing page
 * has an empty game_play_popup, and with gamePopup it brings a game to play.
 */
async function start(landing: JsonObject = {}) {
  const host = fakeHost({ clone_social_share: { zalo_share: 'Success' } })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const service = answerWith(
    http.get('*/game-referral/landing-page', () =>
      ogAnswer({ ...gamePage(), game_play_popup: {}, widgets: [], ...landing }),
    ),
    ...gameAnswers,
    http.get('*/zv_resource/*', () => HttpResponse.error()),
  )
  // The named page at the bottom lets a test tell that the game has closed: the top page is then
  // ogHomeV2 again.
  rootNavigator.restart(<p>Trang chủ</p>, { name: 'ogHomeV2' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Counts at the moment of the call, so what is still on its way has to be polled for.
  const sent = (path: string) => service.requests.filter(({ url }) => url.includes(path)).length
  // Keeps the progress_type of the firebase events named og_game_progression, in their order, and
  // drops the rest by mapping them to an empty list.
  const progress = async () =>
    (await eventsAt(host)).flatMap(([tracker, name, { progress_type }]) =>
      tracker === 'firebase' && name === 'og_game_progression' ? [progress_type] : [],
    )
  return { ...service, host, sent, progress }
}

const openGame = () => goToUrl('/grelby/zed-ide-vodu-davodi')
const button = (name: string) => page.getByRole('button', { name, exact: true })

/** The button never stands still, as a click by the pointer wants it. */
async function invite() {
  await expect.element(button('Mời bạn ngay')).toBeVisible()
  button('Mời bạn ngay')
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
}

/** Moves the phone to and fro so many times, by this much: one way takes a fifth of a second. */
function shake(times: number, by = 2.1) {
  // With Date.now replaced, sixty movements take no real time, yet each event comes 200
  // milliseconds after the one before. That is just enough for ShakeMeter to start a new window at
  // each event and compare it with the previous reading. The y value goes 0, 2.1, 0, 2.1, and 2.1
  // is over its limit of 2. The first event only sets the starting point, so shake(60) sends 61
  // events for 60 movements.
  const now = vi.spyOn(Date, 'now')
  for (let time = 0; time <= times; time++) {
    clock += 200
    now.mockReturnValue(clock)
    const accelerationIncludingGravity = { x: 0, y: (time % 2) * by, z: 9.8 }
    window.dispatchEvent(new DeviceMotionEvent('devicemotion', { accelerationIncludingGravity }))
  }
  now.mockRestore()
}
/**
 * Shared by all calls, so that time goes on from one shake to the next. After shake(200) it is
 * some 40 seconds ahead of the real clock; starting again from the real time would put new
 * readings before the end of the meter's last window.
 */
let clock = Date.now()

test('friends are invited by the way that the buyer chooses', async () => {
  const { host, progress } = await start()
  void openGame()
  await invite()
  await button('Zalo').click()
  await expect
    .poll(() => host.callsOf('zalo_share'))
    .toMatchObject([{ url: 'https://zorvo.example/s/moi-ban' }])
  // The first sheet has to be gone before the next invitation, or the tap on the close button
  // could meet the old one.
  await expect.element(button('Zalo')).not.toBeInTheDocument()
  await invite()
  await button('Đóng').click()
  await expect.poll(progress).toEqual(['landing_page', 'view_history', 'zalo', 'close_share'])
})

test('friends who have not ordered yet are reminded', async () => {
  const { sent } = await start()
  void openGame()
  await button('Nhắc bạn').first().click()
  await expect.element(page.getByText('Đã nhắc bạn')).toBeVisible()
  await expect.element(button('Đã nhắc')).toBeVisible()
  expect(sent('remind-order')).toBe(1)
})

test('the page closes with a game that nobody plays', async () => {
  await start({ game_play_popup: gamePopup })
  void openGame()
  // This closes the popup, and the landing page beneath is expected to go with it.
  await button('Đóng').click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
})

test('a won game closes by itself, and the page shows what it has changed', async () => {
  // Date is left out of the faked functions because shake replaces Date.now itself. The timers
  // still advance with real time, so that waiting for elements goes on working.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  const { sent, add } = await start({ game_play_popup: gamePopup })
  add(
    http.post('*/game-referral/shake-package', () => ogAnswer({ success_result: gamePopup.success_result })),
  )
  void openGame()
  // Shaking before the popup listens has no effect, so it is repeated until the request is there.
  // The count must be exactly 1: further shaking may not send another.
  await vi.waitFor(() => {
    shake(60)
    expect(sent('shake-package')).toBe(1)
  })
  // Set before the popup closes, so that the second fetch of the landing page finds no game left
  // to play.
  add(http.get('*/game-referral/landing-page', () => ogAnswer({ ...gamePage(), game_play_popup: {} })))
  await expect.element(page.getByText('Chúc mừng chị đã nhận được')).toBeInTheDocument()
  // Each poll moves the faked timers on by a second, which lets the popup's closing come without a
  // real wait.
  const top = async () => {
    await vi.advanceTimersByTimeAsync(1000)
    return rootNavigator.top?.name
  }
  await expect.poll(top).toBe('ogReferralGameLandingPage')
  await expect.poll(() => sent('landing-page')).toBe(2)
})

test('the gift opens once the phone has been shaken enough, and only once', async () => {
  const { sent, add, progress } = await start()
  add(http.post('*/game-referral/shake-package', () => ogRefusal('')))
  const answer = openPage('ogReferralGamePlayPopup', { rfGamePlayPopupData: gamePopup })
  // The click waits for the popup to appear, so the shaking that follows is not lost, and it also
  // sets the isSkip that the answer is checked for.
  await page.getByText('Không hiện lại trong 3 ngày').click()
  // A movement of exactly 2 is not over the limit, so even 200 of them count for nothing.
  shake(200, 2)
  // Brings the count to 50, one short of what opens the gift.
  shake(50)
  expect(sent('shake-package')).toBe(0)
  // The first movement here is the 51st; the other 59 must not send a second request.
  shake(60)
  await button('Để lần sau').click()
  expect(await answer).toEqual({ popKey: 'rf_back_to_home', isSkip: true })
  expect(sent('shake-package')).toBe(1)
  expect(await progress()).toEqual(['shake_failed'])
})

test('without an answer nobody says that the gift is lost', async () => {
  const { add } = await start()
  add(http.post('*/game-referral/shake-package', () => HttpResponse.error()))
  const answer = openPage('ogReferralGamePlayPopup', { rfGamePlayPopupData: gamePopup })
  // The events are sent at once and nobody repeats them, so the popup has to be there first.
  await expect.element(page.getByText('Không hiện lại trong 3 ngày')).toBeVisible()
  shake(60)
  await expect.element(page.getByText(/Hộp quà có thể đã mở/)).toBeVisible()
  expect(await answer).toEqual({ isSkip: false })
})

test('who was offline shakes again for the same gift', async () => {
  const { sent, add } = await start()
  // The request fails in the same way as in the test before; what differs is that the browser says
  // it is offline, and then the gift is offered again instead of the popup closing.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  add(http.post('*/game-referral/shake-package', () => HttpResponse.error()))
  void openPage('ogReferralGamePlayPopup', { rfGamePlayPopupData: gamePopup })
  await expect.element(page.getByText('Không hiện lại trong 3 ngày')).toBeVisible()
  shake(60)
  await expect.element(page.getByText('Kiểm tra kết nối mạng và thử lại bạn nhé.')).toBeVisible()
  online.mockRestore()
  add(
    http.post('*/game-referral/shake-package', () => ogAnswer({ success_result: gamePopup.success_result })),
  )
  // The popup has to be back at its start before the second shaking, or those movements would be
  // lost.
  await expect.element(page.getByText('Không hiện lại trong 3 ngày')).toBeVisible()
  shake(60)
  await expect.element(page.getByText('Chúc mừng chị đã nhận được')).toBeInTheDocument()
  expect(sent('shake-package')).toBe(2)
})

test('a buyer who does not sign in sees no game', async () => {
  const { sent } = await start()
  // Has to follow start, which signs the buyer in and sets up a host of its own. The new host
  // answers the login with false.
  session.user.update(undefined)
  fakeHost({ '/channel/og': { actionLoginEvent: false } })
  void openGame()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('ogHomeV2'))
  expect(sent('landing-page')).toBe(0)
})

test('what the service says against the game stands in its place; a failure can be tried again', async () => {
  const { add } = await start({ error: { error_title: 'Chương trình đã kết thúc' } })
  void openGame()
  await expect.element(page.getByText('Chương trình đã kết thúc')).toBeVisible()
  rootNavigator.pop()
  add(
    http.get('*/game-referral/landing-page', () =>
      ogAnswer({ game_duration: { label: 'Còn', remaining_time: 1 } }),
    ),
  )
  void openGame()
  await expect.element(page.getByText('Còn')).toBeVisible()
  // Nothing is tapped before this refusal is met: the page fetches again by itself once the game's
  // remaining time is over. The refusal holds for one request, so the retry gets the earlier
  // answer again.
  add(http.get('*/game-referral/landing-page', () => ogRefusal(''), { once: true }))
  await button('Thử lại').click()
  await expect.element(page.getByText('Còn')).toBeVisible()
})
