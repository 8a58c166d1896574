import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '../host/fake-host'
import { isOwnHost } from './address'
import { Navigator } from './navigator'
import { NavigatorView } from './navigator-view'
import { Route } from './route'
import { Router } from './router'

let navigator: Navigator
let router: Router
let host: ReturnType<typeof fakeHost>

const site = 'https://zorvo.example'

beforeEach(async () => {
  navigator = new Navigator([new Route(<p>Trang đầu</p>)])
  router = new Router(navigator)
  router.addSubRouter({
    pageFor: ({ url }) => (url?.includes('/su-kien') ? <h1>{url}</h1> : undefined),
  })
  host = fakeHost({
    '/native': { actionDeepLink: null, actionCloseScreen: null },
    '/launcher': { launch: (argument: unknown) => !JSON.stringify(argument).includes('unknown') },
  })
  await render(
    <div style={{ width: 375, height: 812 }}>
      <NavigatorView navigator={navigator} />
    </div>,
  )
})

test('an address that is open already shakes its page, and the one below goes back', async () => {
  await router.show(`${site}/su-kien/a`)
  await router.show(`${site}/su-kien/b`)
  const page = await vi.waitFor(() => {
    const found = document.querySelectorAll('[data-page]')[2]
    if (!found || found.getAnimations().length > 0) throw new Error('The page has not come in yet')
    return found
  })
  await router.show(`${site}/su-kien/b/`)
  expect(navigator.state).toHaveLength(3)
  expect(page?.getAnimations().length).toBeGreaterThan(0)

  await router.show(`${site}/su-kien/a`)
  expect(navigator.state.map(({ address }) => address)).toEqual([undefined, `${site}/su-kien/a`])
  await vi.waitFor(() => expect(router.history).toEqual([`${site}/su-kien/a`]))
})

test('an address that no wing knows goes to the host, which first closes a module opened for it', async () => {
  await router.show(`${site}/khong-biet`)
  expect(navigator.state).toHaveLength(1)
  expect(host.callsOf('actionCloseScreen')).toEqual([])
  await router.pageFor({ initialRoute: `event/{"url":"${site}/khong-biet"}` })
  expect(host.calls.map(({ method, argument }) => [method, argument])).toEqual([
    ['actionDeepLink', [{ url: `${site}/khong-biet` }]],
    ['actionCloseScreen', [{ animated: false }]],
    ['actionDeepLink', [{ url: `${site}/khong-biet` }]],
  ])
})

test('other sites open outside, unless they lead back to ours', async () => {
  await router.show('https://other.example/su-kien')
  expect(host.callsOf('launch')).toEqual([[{ url: 'https://other.example/su-kien' }]])
  expect(navigator.state).toHaveLength(1)

  const page = await router.pageFor({
    url: `https://unknown.example/?target_url=${encodeURIComponent(`${site}/su-kien/c`)}`,
  })
  expect(page).toMatchObject({ props: { children: `${site}/su-kien/c` } })
})

test('scripts are never opened', async () => {
  await router.show('javascript:alert(1)')
  expect(host.callsOf('launch')).toEqual([])
  expect(navigator.state).toHaveLength(1)
})

test.each([
  ['zorvo.example', true],
  ['m.zorvo.example', true],
  ['zorvo.example.evil.example', false],
  ['notzorvo.example', false],
])('knows own hosts from look-alikes: %s', (name, isOwn) => {
  expect(isOwnHost(name)).toBe(isOwn)
})

test('two taps open one page, also while its wing is still to come', async () => {
  let come = () => {}
  const wing = new Promise<void>((resolve) => {
    come = resolve
  })
  router.addSubRouter({ pageFor: ({ url }) => wing.then(() => <h1>{url}</h1>) })
  const taps = [router.show(`${site}/ve-xe`), router.show(`${site}/ve-xe`)]
  come()
  await Promise.all(taps)
  expect(navigator.state.map(({ address }) => address)).toEqual([undefined, `${site}/ve-xe`])
})

test('a double tap opens one page', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  router.showDelay(`${site}/su-kien/a`)
  router.showDelay(`${site}/su-kien/b`)
  vi.advanceTimersByTime(1500)
  vi.useRealTimers()
  await vi.waitFor(() => expect(navigator.state).toHaveLength(2))
})
