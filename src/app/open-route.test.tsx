/*
 * Sends routes through a fake host into `serveHostRoutes` and reads the outcome from the shared
 * navigator and session. Tests start with `openApp`, whose `send` gives back the host call's
 * promise, so awaiting it waits until the route is served. What stands open is remembered at
 * module level, so tests compare with an entry they opened themselves.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { inPassing } from '@/platform/host/host'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { serveHostRoutes } from './open-route'

const named = (id: string) => `{"userInfo":{"user_id":"${id}","access_token":"${id}"}}`

function openApp(native: Record<string, unknown> = {}) {
  const host = fakeHost({ '/native': { actionCloseScreen: null, ...native } })
  serveHostRoutes()
  return (route: string) => host.call('/root', 'onReset', route)
}

test('a route that comes again leads back; after the module was left, it opens anew', async () => {
  const send = openApp()
  const open = () => send('shop-tavix*{"flavor":"test"}')
  await open()
  const [first] = rootNavigator.state
  void rootNavigator.push(<p>Trang sau</p>)
  await open()
  expect(rootNavigator.state).toEqual([first])

  // Closing clears `served`, so the same route now restarts the stack instead of popping back:
  // still one entry, but a new one.
  await actionCloseScreen()
  await open()
  expect(rootNavigator.state).toHaveLength(1)
  expect(rootNavigator.state).not.toEqual([first])
})

test('a payment that goes on stays when the route comes again', async () => {
  const send = openApp()
  const open = () => send('shop-tavix*{"flavor":"test"}')
  await open()
  // `popUntil` stops at the entry marked `lasting`: of page, payment and next page, only the last
  // goes.
  void rootNavigator.push(<p>ZaloPay</p>, { kind: 'dialog', lasting: true })
  const paying = rootNavigator.state
  void rootNavigator.push(<p>Trang sau</p>)
  await open()
  expect(rootNavigator.state).toEqual(paying)
})

test('a route that can’t be read leaves nothing of another buyer, and the next one opens', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const send = openApp()
  await send(`shop-tavix*${named('mai')}`)
  // No `*` or `/` stands between the name and its JSON. The stack is emptied before reading fails,
  // so nothing of mai remains.
  expect(await send(`tirsel${named('lan')}`)).toHaveProperty('error')
  expect(rootNavigator.state).toEqual([])
  await send(`shop-tavix*${named('lan')}`)
  expect(rootNavigator.state).toHaveLength(1)
})

test('where neither the route nor the app tells who is here, the module opens for nobody', async () => {
  // The limit is shared by whatever else calls the host, so it is put back even if the test fails.
  const { timeLimit } = inPassing
  inPassing.timeLimit = 20
  onTestFinished(() => void Object.assign(inPassing, { timeLimit }))
  const send = openApp({ actionGetUserInfo: () => new Promise<never>(() => {}) })
  await send(`shop-tavix*${named('mai')}`)
  const [first] = rootNavigator.state
  await send('shop-tavix*{}')
  expect(session.user.state).toBeUndefined()
  expect(rootNavigator.state).toHaveLength(1)
  expect(rootNavigator.state).not.toEqual([first])
})

test('a route for which the app was still asked takes no newer one’s place', async () => {
  const answers: ((user: object) => void)[] = []
  const send = openApp({ actionGetUserInfo: () => new Promise((resolve) => answers.push(resolve)) })
  await send(`shop-tavix*${named('mai')}`)
  const older = send('brevix/{}')
  // The older route must already be waiting for the app, or the newer one wouldn't overtake it.
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  await send(`shop-tavix*${named('lan')}`)
  const opened = rootNavigator.state
  // The late answer names mai, but by now `own` differs from `routes`, so the older call returns
  // without touching the stack.
  answers[0]?.({ user_id: 'mai', access_token: 'mai' })
  await older
  expect(rootNavigator.state).toEqual(opened)
  expect(session.user.state?.userId).toBe('lan')
})

test('what a buyer left when they closed the module is not there for the next one, whatever the route opens', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const send = openApp()
  await send(`shop-tavix*${named('mai')}`)
  await actionCloseScreen()
  // This route yields no page, so the empty stack comes from the restart that precedes opening.
  await send(`lending/${named('lan')}`)
  expect(rootNavigator.state).toEqual([])
})
