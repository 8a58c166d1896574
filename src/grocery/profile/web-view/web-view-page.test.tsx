/*
 * Runs the web view page against a fake host that records calls, while the tests play the web page
 * by sending the plugin's events. `open()` signs a buyer in, puts a first page below and waits for
 * the web view's launch. Its `ask` sends a message as if from a given origin, and `pages` reads
 * the names on the navigator's stack, which shows whether a message was heeded.
 */
import { addPages } from 'sandbox/testing/add-pages'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { type FakeHost, fakeHost } from '@/platform/host/fake-host'
import { readMap, readText } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

const site = 'https://zorvo.example'
const url = `${site}/grelby/tin-tuc/meo-vat`
addPages('ogHomeV2', 'ogUserRatingPage')

async function open(address = url) {
  // The type is written out because `close` below refers to `host` inside its own initialiser,
  // where it can't be inferred.
  const host: FakeHost = fakeHost({
    // The phone also tells of an end that it was asked for.
    '/webview': {
      launch: null,
      close: () => void host.call('/webview', 'onDestroy'),
      show: null,
      hide: null,
      resize: null,
      eval: null,
    },
    '/launcher': { launch: true },
    clone_social_share: { zalo_share: "Không mở được 'Zalo'\n\\" },
  })
  // The token has characters that a cookie value must carry encoded: `a+b/c=` becomes
  // `a%2Bb%2Fc%3D`.
  session.user.update(UserInfo.make({ accessToken: 'a+b/c=' }))
  rootNavigator.restart(<p>Trang trước</p>, { name: 'first' })
  const screen = await render(
    <div className="h-600">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  void openPage('WebViewPage', { url: address })
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  // Texts go out as they are, so that broken JSON can be sent too. The second argument, 'more', is
  // one that the page has to ignore.
  const ask = (message: unknown, origin = site) =>
    host.call('/webview', 'onHandlerCalled', {
      handler: 'messageHandler',
      arguments: [typeof message === 'string' ? message : JSON.stringify(message), 'more'],
      origin,
    })
  const pages = () => rootNavigator.state.map(({ name }) => name)
  return { screen, host, ask, pages }
}

test('the first request carries the buyer’s token, and the bar the page’s title', async () => {
  const { screen, host } = await open()
  // The web view starts at 45: the toolbar's 44 and the header's bottom border of 1.
  expect(host.callsOf('launch')).toMatchObject([
    {
      url,
      allRequestHeaders: { 'Is-From-App': '1' },
      clearCookies: true,
      cookies: [{ name: 'access_token', value: 'a%2Bb%2Fc%3D', domain: '.zorvo.example', path: '/' }],
      rect: { top: 45 },
    },
  ])
  await host.call('/webview', 'onTitleChanged', { title: 'Mẹo đi chợ' })
  await expect.element(screen.getByRole('heading', { name: 'Mẹo đi chợ' })).toBeVisible()
  // A title alone doesn't end the spinner; `startLoad` does, and the web view is shown after it.
  await expect.element(screen.getByRole('status')).toBeVisible()
  await host.call('/webview', 'onState', { type: 'startLoad' })
  await expect.element(screen.getByRole('status')).not.toBeInTheDocument()
  await vi.waitFor(() => expect(host.callsOf('show')).toHaveLength(1))
})

test('a page may do without the bar', async () => {
  const { host } = await open(`${url}?hide_header=1`)
  // Without the bar the web view gets the container's whole height of 600.
  expect(host.callsOf('launch')).toMatchObject([{ rect: { top: 0, height: 600 } }])
})

const close = { type: 'onCloseWebview' }

// The second origin merely begins with the firm's, and the third has the right host without https,
// so comparing by prefix or by host alone would let them through.
test.each([
  ['https://evil.example'],
  ['https://zorvo.example.evil.example'],
  ['http://zorvo.example'],
  // A frame without rights, or a page made of text.
  ['null'],
  [''],
])('nobody else’s page is heard: %s', async (origin) => {
  const { ask, pages } = await open()
  await ask(close, origin)
  expect(pages()).toEqual(['first', 'WebViewPage'])
  // The same message from the right origin works, so it was the origin that kept the first one
  // out.
  await ask(close)
  expect(pages()).toEqual(['first'])
})

test('messages that make no sense do nothing', async () => {
  const { ask, pages, host } = await open()
  // In turn: an empty text, broken JSON, an array, a number, a payload that is no object, and a
  // type in the wrong case.
  for (const message of ['', '{', '[]', '7', { ...close, payload: 'x' }, { type: 'onclosewebview' }]) {
    await ask(message)
  }
  for (const type of ['onOpenDeepLink', 'onOpenExternalApp']) await ask({ type })
  await ask({ type: 'onOpenExternalApp', payload: { deep_link: 'javascript:alert(1)' } })
  expect(pages()).toEqual(['first', 'WebViewPage'])
  await ask({ type: 'onOpenExternalApp', payload: { deep_link: 'maps:hn' } })
  // `callsOf` goes by the method's name, so the first entry is the web view's own launch and is
  // cut off. That one entry remains also shows that the `javascript:` address was not launched.
  await vi.waitFor(() => expect(host.callsOf('launch').slice(1)).toEqual([[{ url: 'maps:hn' }]]))
})

test('the page learns what became of the link that it shared', async () => {
  const { screen, ask, host } = await open()
  // The type '1' is read as a number, while 'x' can't be and comes back to the page as -1.
  const sharing_methods = [
    { name: 'Zalo', type: '1' },
    { name: 'Lạ', type: 'x' },
  ]
  const told: unknown[] = []
  // The callback sits on the test's own window, because the scripts are run here and not in a web
  // view.
  Object.assign(window, { onWebviewCallback: (result: unknown) => told.push(result) })
  for (const name of ['Zalo', 'Lạ']) {
    await ask({ type: 'onShare', payload: { title: 'Chia sẻ', share_link: url, sharing_methods } })
    await screen.getByRole('button', { name, exact: true }).click()
    await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument()
  }
  await vi.waitFor(() => expect(host.callsOf('eval')).toHaveLength(2))
  // Running the code as a script element tests the escaping: a quote, line break or backslash left
  // bare would break the script or alter the text.
  for (const argument of host.callsOf('eval')) {
    const script = document.createElement('script')
    script.textContent = readText(readMap(argument).code)
    document.head.append(script)
  }
  expect(told).toEqual([
    { type: 'shareResult', data: { type: '1', result: "Không mở được 'Zalo'\n\\" } },
    { type: 'shareResult', data: { type: '-1', result: '' } },
  ])
})

test('a web page above another takes the web view, and gives it back', async () => {
  const { ask, host, pages } = await open()
  await host.call('/webview', 'onState', { type: 'startLoad' })
  const other = `${site}/grelby/tin-tuc/khac?webview=1`
  await ask({ type: 'onOpenDeepLink', payload: { deep_link: other } })
  await vi.waitFor(() => expect(host.callsOf('launch')).toMatchObject([{ url }, { url: other }]))
  // Only the upper one hears what happens in it.
  await ask(close)
  expect(pages()).toEqual(['first', 'WebViewPage'])
  await vi.waitFor(() => expect(host.callsOf('launch')).toMatchObject([{ url }, { url: other }, { url }]))
  // Gives late calls from the closed upper page time to arrive before the last one is looked at.
  await new Promise((resolve) => setTimeout(resolve, 500))
  // A `close` after this launch would shut the web view that the lower page has just got back.
  expect(host.calls.findLast(({ method }) => method !== 'hide')?.method).toBe('launch')
})

test('from the wing’s first page one gets to the home', async () => {
  const { pages } = await open()
  // Closing the page below makes the web page the first one, so going back has to put the home in
  // its place.
  const [first] = rootNavigator.state
  if (first) rootNavigator.close(first)
  rootNavigator.back()
  expect(pages()).toEqual(['ogHomeV2'])
})
