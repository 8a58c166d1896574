/*
 * Runs the goods clients against a mocked network and looks at both sides: the headers and order
 * of the requests that leave, and the result or failure made from the answer. The session is
 * shared state, so each test begins signed out. Token renewal also keeps its handlers and its
 * clock in shared state, which is why the test that registers handlers stands last.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { Domain } from './domain'
import { goodsClient, goodsFailureText, wholeGoodsClient } from './goods-client'
import { registerTokenExpiredHandler } from './token-renewal'

const genericText = 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!'
/**
 * Called without a token it signs the user out.
 */
const signIn = (accessToken?: string) =>
  session.user.update(accessToken ? UserInfo.make({ userId: '7', accessToken }) : undefined)
/**
 * Builds a new response for each request, because a body can be read only once. The type is plain
 * text, so the client has to read JSON whatever the content type says.
 */
const answer = (body: string, status = 200) =>
  http.all('*', () => new HttpResponse(body, { status, headers: { 'content-type': 'text/plain' } }))

beforeEach(() => signIn())
afterEach(() => vi.useRealTimers())

test('calls at the same time keep their own tokens, and the next account never sends the last one', async () => {
  const { requests } = answerWith(answer('{"error":{"status":1}}'))
  signIn('account-1')
  // Neither call is awaited before the other starts, so headers kept in shared state would mix
  // here. The wallet's own Authorization travels beside the account's token.
  const first = goodsClient.get('bills', { headers: { Authorization: 'Bearer wallet-1' } })
  const second = goodsClient.get('fees')
  await Promise.all([first, second])
  signIn()
  await goodsClient.get('banners')

  const tokens = requests.map(({ headers }) => [headers['zorvo-authorization'], headers.authorization])
  expect(tokens).toEqual([
    ['account-1', 'Bearer wallet-1'],
    ['account-1', undefined],
    [undefined, undefined],
  ])
})

test("tells the services the host's device", async () => {
  const { requests } = answerWith(answer('{"error":{"status":1}}'))
  await goodsClient.get('bills')
  // No device is known to the session yet, so the default version stands in and the missing udid
  // is written as null.
  expect(JSON.parse(requests[0]?.headers.deviceinfo ?? '')).toMatchObject({
    appVersion: '1.34.0',
    udid: null,
  })

  session.device.update({ ...emptyDevice, appVersion: '9.1', udid: 'phone-1' })
  await goodsClient.get('bills')
  // Cleared before the checks, so that a failing one can't leave the device behind for later
  // tests.
  session.device.update(undefined)
  expect(requests[1]?.headers.udid).toBe('phone-1')
  expect(JSON.parse(requests[1]?.headers.deviceinfo ?? '')).toMatchObject({ appVersion: '9.1', trackId: '' })
})

/**
 * Fills the fields a test doesn't care about. It may stand below its use, as test bodies run after
 * the module has been evaluated.
 */
const emptyDevice = {
  appVersion: '',
  brand: '',
  model: '',
  os: '',
  osVersion: '',
  udid: '',
  deviceId: '',
  trackId: '',
  versionCode: '',
}

test('gives the data of the envelope, in which empty objects count as absent', async () => {
  answerWith(answer('{"error":{"status":"1"},"data":{"gift":{},"note":"write {} here"}}'))
  // The status "1" is text but still counts as 1. The empty gift turns into null, while the braces
  // inside the note stay untouched.
  expect(await goodsClient.get('gifts')).toEqual({ ok: true, value: { gift: null, note: 'write {} here' } })
})

test('a refusal keeps the code, the words and the data that came with it', async () => {
  const body = { error: { status: 0, message: 'Số dư không đủ', error_code: 12 }, data: { balance: 5 } }
  answerWith(answer(JSON.stringify(body)))
  const result = await goodsClient.post('pay', {})
  if (result.ok) throw new Error('The refusal passed as success')
  // The numeric code 12 comes out as the text "12", and `answer` holds the whole envelope, so a
  // screen can still read the balance of 5.
  expect(result.failure).toEqual({ kind: 'refused', code: '12', message: 'Số dư không đủ', answer: body })
  expect(goodsFailureText(result.failure)).toBe('Số dư không đủ')
})

// The first row parses but has no status 1, so it is refused with an empty message. In the second,
// `{}` counts as absent, so no object is left to open. The last fails by its HTTP status although
// its envelope says 1.
test.each([
  ['no error object', '{"data":[1]}', 200, 'refused'],
  ['nothing at all', '{}', 200, 'unreadable'],
  ['a page of a proxy', '<html>', 200, 'unreadable'],
  ['an error status', '{"error":{"status":1},"data":1}', 500, 'status'],
])('an answer with %s is a failure with the common words', async (_, body, status, kind) => {
  answerWith(answer(body, status))
  const result = await goodsClient.get('bills')
  if (result.ok) throw new Error('The failure passed as success')
  expect(result.failure.kind).toBe(kind)
  expect(goodsFailureText(result.failure)).toBe(genericText)
})

test('gives an answer of another form whole, also from another service', async () => {
  const { requests } = answerWith(answer('{"error":false,"token":"t"}'))
  const result = await wholeGoodsClient.get('api/token', { base: Domain.TIRSEL_ID_URL() })
  expect(result).toEqual({ ok: true, value: { error: false, token: 't' } })
  expect(requests[0]?.url).toBe('https://id.tirsel.example/api/token')
})

test('gives up after a minute without an answer', async () => {
  vi.useFakeTimers()
  // A promise that never settles keeps the request open, so only the client's own time limit can
  // end it.
  answerWith(http.all('*', () => new Promise<never>(() => {})))
  const result = goodsClient.get('bills')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await result).toEqual({ ok: false, failure: { kind: 'timeout' } })
})

test('renews the tokens before a request, once in 15 minutes, whatever the handlers do', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { requests } = answerWith(answer('{"error":{"status":1}}'))
  const failing = vi.fn(() => Promise.reject(new Error('no host')))
  // Like the real one, it loads the user through the client itself.
  const renewing = vi.fn(async () => {
    // This call runs inside the renewal. If it waited for the renewal to finish, both would hang.
    await goodsClient.get('profile')
    // The running call is already counted, so the first renewal signs in "account-1".
    signIn(`account-${renewing.mock.calls.length}`)
  })
  // The failing handler is registered first, to show that its rejection doesn't keep the next one
  // from running.
  registerTokenExpiredHandler({ onUserTokenExpired: failing })
  registerTokenExpiredHandler({ onUserTokenExpired: renewing })
  const minutes = 60_000

  vi.advanceTimersByTime(60 * minutes)
  await goodsClient.get('bills')
  expect(renewing).toHaveBeenCalledTimes(1)
  // The profile request leaves first: "bills" waits for the renewal and then carries the new
  // token.
  expect(requests.map(({ url }) => url.split('/').at(-1))).toEqual(['profile', 'bills'])
  expect(requests[1]?.headers['zorvo-authorization']).toBe('account-1')

  // Exactly 15 minutes after the renewal the tokens still count as fresh; the limit must be
  // passed, which the single millisecond below does.
  vi.advanceTimersByTime(15 * minutes)
  await goodsClient.get('bills')
  expect(renewing).toHaveBeenCalledTimes(1)

  vi.advanceTimersByTime(1)
  await Promise.all([goodsClient.get('bills'), goodsClient.get('fees')])
  // Two simultaneous calls share one renewal, so the count goes from 1 to 2 and not to 3.
  expect(renewing).toHaveBeenCalledTimes(2)
  expect(failing).toHaveBeenCalledTimes(2)
})
