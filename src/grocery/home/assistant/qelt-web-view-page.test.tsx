/*
 * Runs the game page in a real navigator against a fake host and a faked game server. Each test
 * calls open() for the setting, then start() to open the page, and plays the web view's part with
 * load() and say(). Results are read from the calls the host received, the requests the server saw
 * and the names on the navigator's stack.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith, isForPicture } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

addPages('ogHomeV2')

const deeplink = 'https://api.zorvo.example/games/qelt?id=35'
/**
 * The number among the headers is there to be dropped: the page passes on text values only.
 */
const game = { deeplink: 'https://game.partner.example/start', headers: { 'X-Game': 'a', level: 3 } }

async function open(link = deeplink) {
  const host = fakeHost({
    '/webview': { launch: null, close: null, show: null, hide: null, resize: null },
    '/launcher': { launch: true },
  })
  const services = answerWith(http.get('https://api.zorvo.example/games/qelt', () => ogAnswer(game)))
  // A page lies underneath, so that leaving the game shows as a stack of just 'home'.
  rootNavigator.restart(<p>Trang trước</p>, { name: 'home' })
  const screen = await render(
    <div className="h-600">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Kept apart from open(), so that a test can change the server's answers before the page asks.
  const start = () => void openPage('QeltWebViewPage', { deeplink: link })
  // The error falls between start and finish and names the address being loaded, which makes the
  // page count the whole load as failed.
  const load = async (error?: string) => {
    await host.call('/webview', 'onState', { type: 'startLoad', url: game.deeplink })
    if (error) await host.call('/webview', 'onHttpError', { code: error, url: game.deeplink })
    await host.call('/webview', 'onState', { type: 'finishLoad', url: game.deeplink })
  }
  const say = (message: object, origin = 'https://game.partner.example') =>
    host.call('/webview', 'onHandlerCalled', {
      handler: 'ReactNativeWebView',
      arguments: [JSON.stringify(message)],
      origin,
    })
  const pages = () => rootNavigator.state.map(({ name }) => name)
  return { screen, host, services, start, load, say, pages }
}

test('the game gets its headers and the whole screen, and ends itself', async () => {
  const { host, services, start, load, say, pages } = await open()
  start()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  expect(services.requests.map(({ url }) => url)).toEqual([deeplink])
  // The page bar takes the upper 49 of 600 pixels, which leaves 551. Once the game has loaded the
  // bar goes and the web view gets all 600.
  expect(host.callsOf('launch')).toMatchObject([
    { url: game.deeplink, allRequestHeaders: { 'X-Game': 'a' }, rect: { top: 49, height: 551 } },
  ])
  await load()
  await vi.waitFor(() => expect(host.callsOf('resize')).toMatchObject([{ rect: { top: 0, height: 600 } }]))
  // The running game's page takes the back step for itself: true is returned, yet the page is
  // still on the stack below.
  expect(rootNavigator.back()).toBe(true)
  // A message from another origin is ignored, even a well-formed one.
  await say({ name: 'goBack' }, 'https://other.example')
  // The firm's name stands only in the query, so the link counts as foreign and goes to the
  // launcher.
  await say({ name: 'openUrl', body: 'https://partner.example/?from=zorvo.example' })
  expect(pages()).toEqual(['home', 'QeltWebViewPage'])
  expect(host.calls.filter(({ channel }) => channel === '/launcher')).toHaveLength(1)
  await say({ name: 'goBack' })
  expect(pages()).toEqual(['home'])
})

test('a game that doesn’t load can be left', async () => {
  const { screen, host, start, load, pages } = await open()
  start()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  // After a failed load the page never counts as running, so its bar stays with the back button.
  await load('-2')
  await screen.getByRole('button', { name: 'Quay lại' }).click()
  expect(pages()).toEqual(['home'])
})

test('a link to the firm’s own site leads home', async () => {
  const { host, start, say, pages } = await open()
  start()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  await say({ name: 'openUrl', body: 'https://zorvo.example/grelby' })
  // The home opens alone: neither the game nor the page under it is left.
  await vi.waitFor(() => expect(pages()).toEqual(['ogHomeV2']))
})

test('a game that can’t be found is looked for again', async () => {
  const { screen, host, services, start } = await open()
  // Refuses a single time, so the retry gets the game from the answer set in open().
  const answers = http.get('https://api.zorvo.example/games/qelt', () => ogRefusal('Bận'), { once: true })
  services.add(answers)
  start()
  await screen.getByText('Thử lại', { exact: true }).click()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
})

test('nobody else’s server is asked with the buyer’s token', async () => {
  const { screen, services, start } = await open('https://partner.example/games')
  start()
  await expect.element(screen.getByText('Không tải được dữ liệu.')).toBeVisible()
  // The page gives up before asking; only pictures may still be fetched.
  expect(services.requests.every(isForPicture)).toBe(true)
})
