/*
 * Runs `startSession` against mocked services and a mocked host, and checks what it waits for,
 * which page it puts up and how it ends. Each test starts as a new launch with a shop token and a
 * navigator that holds one page. A test's own handlers stand before those of `account`, because
 * msw takes the first one that matches.
 */
import { http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import account from 'sandbox/answers/wallet/session'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { launched } from '../session/of-launch'
import { updateSession, walletSession } from '../session/wallet-session'
import { startSession } from './start-session'

/**
 * Never settles, so the request stays open for the whole test.
 */
const silence = () => new Promise<never>(() => {})
const openPages = () => rootNavigator.state.map(({ name }) => name)

let host: ReturnType<typeof walletHost>
/**
 * Lists the announced requests in order, each by the last part of its endpoint:
 * "/api/mobile/login/aia" becomes "aia".
 */
const announcedCalls = () =>
  (
    host.callsOf('actionTrackingEvent') as [
      { sourceName: string; customTrackingData: { endpoint: string } },
    ][]
  )
    .filter(([{ sourceName }]) => sourceName === 'tirsel_splash_api_request')
    .map(([{ customTrackingData }]) => customTrackingData.endpoint.split('/').at(-1))

beforeEach(() => {
  // Only the timeouts are faked. `setImmediate` stays real, and the loop below relies on it to let
  // pending work go on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  host = walletHost()
  launched.send()
  updateSession({ shopToken: 'shop' })
  rootNavigator.restart('')
})
afterEach(() => void vi.useRealTimers())

test('services that the wallet can do without are waited for a few seconds, and heard later', async () => {
  let tellAccount = () => {}
  const late = new Promise<void>((resolve) => {
    tellAccount = resolve
  })
  answerWith(
    http.post('*/version', silence),
    http.post('*/get-full-account-info-v2', async () => {
      await late
      return walletAnswer({ moreInfo: { statusID: 2 } })
    }),
    ...account,
  )
  const started = vi.fn()
  void startSession().then(started)
  // Two waits of 2000 ms have to run out one after the other, for the version and for the account,
  // so eight steps of a second leave room for the answers between them.
  for (let seconds = 0; seconds < 8; seconds++) {
    await new Promise(setImmediate)
    await vi.advanceTimersByTimeAsync(1000)
  }
  expect(started).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ ok: true }))
  expect(walletSession.state).toMatchObject({ walletToken: 'sandbox-wallet-token', accountId: 500600 })
  // The version is asked for before there are tokens, the next three start together, and the
  // account comes last, once nothing is owed any more.
  expect(announcedCalls()).toEqual([
    'aia',
    'version',
    'user_token',
    'profile',
    'whitelist',
    'get-full-account-info-v2',
  ])
  // Giving up the wait doesn't cancel the request: its late answer still reaches the session.
  tellAccount()
  await vi.waitFor(() => expect(walletSession.state.account?.moreInfo?.statusID).toBe(2))
})

test.each([
  [
    'a profile that tells nothing: there is no wallet yet',
    http.get('*/profile', () => walletAnswer()),
    'aia_create_wallet_link',
  ],
  ['a wallet that wants its password', http.get('*/user_token', () => walletRefusal(51)), 'sign_in'],
])('%s', async (_, answer, page) => {
  answerWith(answer, ...account)
  // Not awaited, because it stays pending until the page is answered, which nobody does here.
  void startSession()
  // The undefined name belongs to the page that `restart` left at the bottom.
  await vi.waitFor(() => expect(openPages()).toEqual([undefined, page]))
})

// Status 51 leads to `sign_in`, as above; a refusal with 99 is returned as the failure instead,
// and no page is pushed.
test('a wallet under maintenance says so, and asks for no password', async () => {
  answerWith(
    http.get('*/user_token', () => walletRefusal(99, 'Hệ thống đang bảo trì')),
    ...account,
  )
  expect(await startSession()).toMatchObject({ ok: false, failure: { message: 'Hệ thống đang bảo trì' } })
  expect(openPages()).toHaveLength(1)
})
