/*
 * Runs the wallet's client against mocked services and a mocked app, and checks when a call may go
 * out again, what its failure tells about money, and whom an answer may reach. Before each test
 * the session gets tokens that tokenServices refuses as run out. Most checks read the recorded
 * requests, since how often a call was sent matters as much as its answer. Session and bridge live
 * in modules and outlast a test, so beforeEach sets up launch, tokens, host and bridge anew.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { beforeEach, expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { real } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { launched } from '../session/of-launch'
import { updateSession, walletSession } from '../session/wallet-session'
import { mayHaveHappened } from './open-answer'
import { restartBridge } from './wallet-bridge'
import { walletClient } from './wallet-client'

const Fee = record({ fee: real() })
/**
 * Answers whatever token comes, unlike tokenServices.
 */
const fee = http.get('*/payment/topup/fee', () => walletAnswer({ fee: 1100 }))
const fetchFee = () => walletClient('mobile').get('/payment/topup/fee', { as: Fee })

/** Services that take only the token given last, and count what they were asked. */
function tokenServices({ merchant = 'good', wallet = 'good' } = {}) {
  // The first handler that matches answers, so the one for all paths has to stand last. It looks
  // at the header's end because one client sends "Bearer good" and the other plain "good".
  return answerWith(
    http.post('*/api/mobile/login/aia', () => walletAnswer({ token: merchant })),
    http.get('*/api/m_auth/user_token', () => walletAnswer({ token: wallet })),
    http.all('*', ({ request }) =>
      request.headers.get('authorization')?.endsWith('good')
        ? walletAnswer({ fee: 1100 })
        : walletRefusal(0, 'jwt expired'),
    ),
  )
}
/**
 * The last part of each path, as "aia" for /api/mobile/login/aia. The recorded list grows with
 * later calls, so a test can read it again after the next step.
 */
const pathsOf = (requests: readonly { url: string }[]) =>
  requests.map(({ url }) => new URL(url).pathname.split('/').at(-1))

beforeEach(() => {
  // Has to come before the tokens are set: a launch empties the session.
  launched.send()
  updateSession({ shopToken: 'shop', merchantToken: 'old', walletToken: 'old' })
  walletHost()
  // Not awaited, because a call that has to be sealed waits for bridgeReady itself.
  void restartBridge()
})

test('calls refused for their token wait for one new one, and go out once more with it', async () => {
  const { requests } = tokenServices()
  const answers = await Promise.all([
    fetchFee(),
    walletClient('services').post('/fee', { amount: 5 }, { as: Fee }),
  ])
  expect(answers.map((answer) => answer.ok && answer.value.fee)).toEqual([1100, 1100])
  // Two calls sent twice make four "fee", yet there is one "aia" and one "user_token": both calls
  // shared a single renewal. Sorted, because the two run side by side in no fixed order.
  expect(pathsOf(requests).sort()).toEqual(['aia', 'fee', 'fee', 'fee', 'fee', 'user_token'])
  expect(
    requests
      .slice(-2)
      .map(({ headers }) => headers.authorization)
      .sort(),
  ).toEqual(['Bearer good', 'good'])
})

test('a call that stays refused is sent three times, and its session is over', async () => {
  const { requests } = tokenServices({ merchant: 'bad', wallet: 'bad' })
  const answer = await fetchFee()
  // The first sending and one after each of two renewals; the third refusal ends the loop in
  // sendInSession.
  expect(pathsOf(requests).filter((path) => path === 'fee')).toHaveLength(3)
  expect(answer).toEqual({ ok: false, failure: { kind: 'sessionOver' } })
})

test('what counts each time goes out again only when its token has run out', async () => {
  const codes = walletClient('mobile', { renews: 'expired' })
  const { requests } = tokenServices()
  expect(await codes.post('/code', { otp: '123456' })).toMatchObject({ ok: true })
  expect(pathsOf(requests)).toEqual(['code', 'aia', 'user_token', 'code'])

  // Status 12 is doubtful: it may mean the code or the token. With `expired` the refusal goes to
  // the caller at once, as a second sending could use up another try.
  const wrong = answerWith(http.all('*', () => walletRefusal(12, 'Mã OTP không đúng')))
  expect(await codes.post('/code', { otp: '000000' })).toMatchObject({
    failure: { kind: 'refused', code: '12' },
  })
  expect(pathsOf(wrong.requests)).toEqual(['code'])
})

test('a code that may have met an old token is refused once; the next one goes out with a new token', async () => {
  const codes = walletClient('mobile', { renews: 'expired' })
  const { requests } = answerWith(
    http.post('*/api/mobile/login/aia', () => walletAnswer({ token: 'good' })),
    http.get('*/api/m_auth/user_token', () => walletAnswer({ token: 'good' })),
    http.all('*', ({ request }) =>
      request.headers.get('authorization')?.endsWith('good')
        ? walletAnswer()
        : walletRefusal(3, 'Phiên không hợp lệ'),
    ),
  )
  // The refusal leaves "old" remembered as the doubted token. The next call finds it still in the
  // session and renews it before sending, so the second code goes out only once.
  expect(await codes.post('/code', { otp: '123456' })).toMatchObject({ failure: { code: '3' } })
  expect(pathsOf(requests)).toEqual(['code'])
  expect(await codes.post('/code', { otp: '123456' })).toMatchObject({ ok: true })
  expect(pathsOf(requests)).toEqual(['code', 'aia', 'user_token', 'code'])
})

test.each([
  ['that the app has renewed since', 'shop'],
  ["of the route's own", 'route'],
])("a token of the shop's %s is no reason to sign anybody out", async (_, shopToken) => {
  const buyer = { access_token: 'shop', user_id: '1' }
  session.user.update(UserInfo.read(buyer))
  // In the first row the session holds the same token as the app's user, in the second another
  // one. Both are refused, and both have to lead to asking the app.
  updateSession({ shopToken })
  const renewed = { ...buyer, access_token: 'newer' }
  walletHost({ '/native': { actionGetUserInfo: JSON.stringify(renewed) } })
  void restartBridge()
  const { requests, add } = tokenServices()
  // Returning undefined passes the request on to the handler in tokenServices, so only "newer"
  // gets a merchant token. That makes two "aia": one refused with the old shop token, one
  // answered.
  add(
    http.post('*/api/mobile/login/aia', ({ request }) =>
      request.headers.get('authorization') === 'newer' ? undefined : walletRefusal(0, 'jwt expired'),
    ),
  )
  expect(await fetchFee()).toMatchObject({ ok: true })
  expect(pathsOf(requests)).toEqual(['fee', 'aia', 'aia', 'user_token', 'fee'])
  expect(walletSession.state.shopToken).toBe('newer')
})

test('nothing is asked for a buyer who has left', async () => {
  const { requests } = tokenServices()
  // The call begins after this launch, so it is the emptied session that cancels it, before
  // anything is sent.
  launched.send()
  expect(await fetchFee()).toEqual({ ok: false, failure: { kind: 'cancelled' } })
  expect(requests).toEqual([])
})

test.each([
  ['a merchant', http.post('*/login/aia', () => HttpResponse.error()), 'notSent'],
  ['a user', http.get('*/user_token', () => walletRefusal(99, 'Hệ thống đang bảo trì')), 'notSent'],
  ['a user who has to sign in', http.get('*/user_token', () => walletRefusal(51)), 'sessionOver'],
])('only a refusal ends the session: no new token for %s', async (_, answer, kind) => {
  const { add } = tokenServices()
  add(answer)
  // The first sending was refused for its token and did nothing. When the renewal then fails, no
  // second one follows, so mayHaveHappened is false in each row.
  const failed = await walletClient('mobile', { renews: 'expired' }).post('/pay')
  expect(!failed.ok && [failed.failure.kind, mayHaveHappened(failed.failure)]).toEqual([kind, false])
})

test.each([
  ['no answer', () => HttpResponse.error(), 'unreachable', true],
  ['a broken server', () => new HttpResponse('<html>', { status: 502 }), 'status', true],
  [
    'a gateway on the way',
    () => HttpResponse.json({ message: 'Timed out' }, { status: 504 }),
    'status',
    true,
  ],
  ['an answer without a status', () => HttpResponse.json({}), 'unreadable', true],
  ['another refusal', () => walletRefusal(475, 'Xác thực', { page: '<form>' }), 'refused', false],
  ['a success without content', () => walletAnswer(), 'empty', true],
])('%s never sends money again', async (_, respond, kind, isUnknown) => {
  const { requests } = answerWith(http.post('*/tranfer', respond))
  // Asking for `Fee` makes data necessary, so a success without it is `empty`. Without `as` the
  // same answer would count as ok.
  const answer = await walletClient('mobile').post('/payment/tranfer', { amount: 5 }, { as: Fee })
  expect(requests).toHaveLength(1)
  // Only the decided refusal rules out that money has moved. Even `empty` counts as unknown, since
  // the service did report a success.
  expect(!answer.ok && [answer.failure.kind, mayHaveHappened(answer.failure)]).toEqual([kind, isUnknown])
})

test('what the app seals goes out sealed, once its keys are ready; what it cannot seal stays here', async () => {
  const { requests } = answerWith(http.post('*/pay', () => HttpResponse.text('sealed answer')))
  const steps: string[] = []
  const pay = () => walletClient('services').post('/pay', { pin: '123456' }, { as: Fee })
  walletHost({
    '/channel/tirsel.plugin': {
      'crypto2:reset': () => void steps.push('reset'),
      'crypto2:seal': ({ body }: { body: string }) => {
        steps.push(body)
        return { body: 'sealed', headers: { hash: 'key' } }
      },
      'crypto2:open': '{"error":{"status":1},"data":{"fee":7}}',
    },
  })
  // The start made in beforeEach may have met the host before; a new one makes sure that the reset
  // is recorded here.
  void restartBridge()
  expect(await pay()).toEqual({ ok: true, value: { fee: 7 } })
  expect(steps).toEqual(['reset', '{"pin":"123456"}'])
  expect(requests[0]).toMatchObject({ body: 'sealed', headers: { hash: 'key', authorization: 'old' } })

  // The bridge isn't restarted and stays ready, so it is the sealing that fails. The count below
  // stays at 1: the PIN never left unsealed.
  walletHost({ '/channel/tirsel.plugin': { 'crypto2:seal': null } })
  expect(await pay()).toMatchObject({ ok: false, failure: { kind: 'notSent' } })
  expect(requests).toHaveLength(1)
})

test("a token that comes for the buyer before isn't the next one's", async () => {
  session.user.update(UserInfo.read({ access_token: 'first', user_id: '1' }))
  updateSession({ shopToken: 'first', merchantToken: 'old', walletToken: 'old' })
  const { requests } = answerWith(
    http.post('*/api/mobile/login/aia', () => {
      // The buyer changes while the first one's renewal is under way. Its answer must neither be
      // stored nor lead to a "user_token" request or another "fee".
      session.user.update(UserInfo.read({ access_token: 'second', user_id: '2' }))
      updateSession({ shopToken: 'second' })
      return walletAnswer({ token: "the first buyer's" })
    }),
    http.all('*', () => walletRefusal(0, 'jwt expired')),
  )
  expect(await fetchFee()).toMatchObject({ ok: false })
  expect(pathsOf(requests)).toEqual(['fee', 'aia'])
  // The first buyer's merchant and wallet tokens are gone, and the late one hasn't taken their
  // place.
  expect(walletSession.state).toEqual({ shopToken: 'second' })
})

test('an answer reaches nobody once the wallet was opened anew', async () => {
  const { requests } = answerWith(fee)
  const answer = fetchFee()
  // The call isn't awaited yet, so this launch falls between its sending and its answer.
  launched.send()
  expect(await answer).toEqual({ ok: false, failure: { kind: 'cancelled' } })
  // The request had left all the same, which is why mayHaveHappened counts `cancelled` as possibly
  // done.
  expect(requests).toHaveLength(1)
})
