/*
 * Checks that overlapping logins share one attempt and that a silent host can't block later ones.
 * The session's user is emptied before each test, and fake timers let the tests pass the 5000 ms
 * limit without waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { appInFront } from '@/platform/navigation/use-route'
import { hasAccount, isLogin, login, signedIn } from './buyer'

// The features are none of this test's business.
vi.mock('./start-features', () => ({ startFeatures: () => Promise.resolve() }))

const account = JSON.stringify({ access_token: 'token' })

beforeEach(() => {
  vi.useFakeTimers()
  session.user.update(undefined)
})
afterEach(() => vi.useRealTimers())

// The first call starts the login and acts. The second and third find it running and get false at
// once, while hasAccount awaits that same login and gets true.
test('two quick taps of a guest bring one login and one action; a page that needs the account waits for it', async () => {
  const host = fakeHost({ '/channel/og': { actionLoginEvent: true, actionGetUserInfo: account } })
  const act = vi.fn()
  const taps = Promise.all([signedIn(act), signedIn(act), login(), hasAccount()])
  expect(await taps).toEqual([true, false, false, true])
  expect(act).toHaveBeenCalledOnce()
  expect(host.callsOf('actionLoginEvent')).toHaveLength(1)
})

test('a login that the host never answers doesn’t bar the next one', async () => {
  // The first login gets a promise that never settles, the second true. After 5000 ms the first is
  // forgotten, so the second may ask the host.
  const answers = [new Promise(() => {}), true]
  fakeHost({ '/channel/og': { actionLoginEvent: () => answers.shift(), actionGetUserInfo: account } })
  void login()
  await vi.advanceTimersByTimeAsync(5000)
  expect(await login()).toBe(true)
})

test('who reads the login’s code in another application is signed in when the login has ended', async () => {
  let user = ''
  let end = (_: boolean) => {}
  const ended = new Promise<boolean>((resolve) => {
    end = resolve
  })
  fakeHost({ '/channel/og': { actionLoginEvent: () => ended, actionGetUserInfo: () => user } })
  const tap = login()
  appInFront.update(false)
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(4000)
  // The host has no user yet, so the tap answers false although the host's login is still open.
  expect(await tap).toBe(false)
  // The account must be there before the login ends, because the end is what makes the user be
  // read again.
  user = account
  end(true)
  await vi.waitFor(() => expect(isLogin()).toBe(true))
})
