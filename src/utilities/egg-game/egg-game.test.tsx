/*
 * Plays the game in a real browser, from its address through the router to the rendered pages,
 * with the server and the app's native side faked. openGame sets up the answers, an unknown user
 * and a navigator that holds nothing but the game; the tests then tap as a buyer would. They
 * follow the two paths that are hard to see from the logic alone: a turn whose answer is lost, and
 * a phone verified outside the module.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import catalogue from 'sandbox/answers/utilities/catalogue'
import eggs from 'sandbox/answers/utilities/egg-game'
import home from 'sandbox/answers/utilities/home'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { pageFor } from '../entry'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  // Loaded ahead, so that the waits in the tests don't have to cover the first import of these
  // modules.
  await Promise.all([import('./egg-game-service'), import('./play/play-page')])
})

afterEach(async () => {
  // The navigator and the user outlive a test, so both are reset for the next one.
  rootNavigator.restart()
  await userBloc.refresh()
})

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/** Buttons that pulse never stand still, as a tap by the browser would want. */
const tap = async (name: string) => {
  const button = page.getByRole('button', { name, exact: true })
  await expect.element(button).toBeInTheDocument()
  ;(button.element() as HTMLElement).click()
}

/**
 * Takes a function and not a value, because the app is asked about the user more than once and a
 * test may change the answer in between.
 */
async function openGame(isVerified: () => boolean) {
  let turn = 3
  const { requests } = answerWith(
    http.get('*/games/init', () => good({ turn, gameConfig: { isActive: true, isActiveTime: true } })),
    http.get('*/games/play', () => {
      turn--
      return HttpResponse.error()
    }),
    http.get(
      '*/egg_beater.zip',
      async () => new HttpResponse(await zip({ 'egg_beater/a.txt': new Blob(['a']) })),
    ),
    ...[...eggs, ...buyer, ...catalogue, ...home],
  )
  // With the status "Empty" the home doesn't load the game yet; it has to wait until the user has
  // been fetched from the faked app.
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const { callsOf } = fakeHost({
    '/native': {
      actionGetUserInfo: () => ({ user_id: 'mai', access_token: 'mai', verify_my_phone: isVerified() }),
      actionDeepLink: null,
    },
    '/preferences': { setBool: null },
  })
  const url = 'https://zorvo.example/tien-ich/qua-trung-may-man'
  // The game is the only page, with no utilities' home below it, so leaving has to put that home
  // in the game's place.
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return { requests, callsOf }
}

test('thirty taps whose answer is lost spend one turn, and the home knows how many are left', async () => {
  const { requests } = await openGame(() => true)
  await expect.element(page.getByText('3 lượt')).toBeVisible()
  await tap('Chơi ngay')
  const egg = page.getByRole('button', { name: 'Đập trứng' })
  await expect.element(egg).toBeInTheDocument()
  // The event has to bubble, since React listens at the root and not on the button itself.
  for (let taps = 0; taps < 30; taps++)
    egg.element().dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))

  await expect.element(page.getByText(/^Chưa nhận được kết quả/)).toBeVisible()
  await tap('Đồng ý')
  await expect.element(page.getByText('2 lượt')).toBeVisible()
  // The label falls from 3 to 2 because the server counted the play although its answer failed,
  // and the home asked again.
  expect(requests.filter(({ url }) => url.endsWith('/games/play'))).toHaveLength(1)

  // The phone's "back" leads out of the game, and not into it again. Without an exit the app would close the module.
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
  expect(rootNavigator.hearsExit).toBe(true)
  rootNavigator.back()
  await vi.waitFor(() => expect(rootNavigator.top?.address).toMatch(/tien-ich\/$/))
  // Still one page: the home has replaced the game instead of being laid over it.
  expect(rootNavigator.state).toHaveLength(1)
  await vi.waitFor(() => expect(rootNavigator.hearsExit).toBe(false))
})

test('a phone that was verified in the app lets the buyer play, though nothing tells of the way back', async () => {
  let isVerified = false
  const { callsOf } = await openGame(() => isVerified)
  const verify = page.getByRole('button', { name: 'Xác thực số điện thoại' })
  await expect.element(verify).toBeInTheDocument()
  // The button is gone once the egg page has taken over; query then gives null and the tap does
  // nothing.
  const tapAgain = () => (verify.query() as HTMLElement | null)?.click()
  tapAgain()
  await vi.waitFor(() => expect(callsOf('actionDeepLink')).toHaveLength(1))
  // Until the app's page has come up, the game can still be tapped.
  tapAgain()
  isVerified = true
  // After opening the app's page, the button's action pauses for a second before it ends. Tapping
  // every 100 ms for up to 3 seconds leaves room for that pause, the new look at the user and the
  // loading of the turns.
  await vi.waitFor(
    () => {
      tapAgain()
      expect(page.getByRole('button', { name: 'Đập trứng' }).query()).not.toBeNull()
    },
    { timeout: 3000, interval: 100 },
  )
  // Neither the second tap nor those in the loop may have opened the app's page again.
  expect(callsOf('actionDeepLink')).toHaveLength(1)
})
