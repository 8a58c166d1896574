import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { makeTransactionBaseV4 } from '@/common/payment/make-transaction'
import { goodsClient } from '@/common/services/goods-client'
import { walletAccountId } from '@/common/tracking/digital-goods/tracking-delegate'
import { fakeHost } from '@/platform/host/fake-host'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { checkAndDo, checkLoginAndDo } from './check-and-do'
import { finalUser } from './final-user'
import { session } from './session'
import { userBloc } from './user-bloc'

const mai = { user_id: 'mai', access_token: 'account-mai' }
const status = () => [finalUser.state.id, finalUser.state.user.userStatus]

beforeEach(() => {
  session.user.update(undefined)
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
})

/** The app's user and the token service, each with an answer that the test may change or hold back. */
function open({ user = mai as object, isLinked = true } = {}) {
  const answers = { actionGetUserInfo: user, actionLoginEvent: false as unknown }
  const host = fakeHost({ '/native': answers })
  const token: { answer: () => Response | Promise<Response> } = {
    answer: () => HttpResponse.json({ error: false, isLinked, token: 'm', userToken: 'u' }),
  }
  const served = answerWith(
    http.get('*/statistics/auth/get_token', () => token.answer()),
    http.get('*/statistics/users/info', () =>
      HttpResponse.json({
        error: { status: 1 },
        data: { linked: true, profile: { walletAccount: { accountId: 77 } } },
      }),
    ),
    http.get('*/bills', () => HttpResponse.json({ error: { status: 1 }, data: 1 })),
  )
  const count = (path: string) => served.requests.filter(({ url }) => url.endsWith(path)).length
  return { host, answers, token, count }
}

test.each([
  ['an error status', () => HttpResponse.json({}, { status: 502 })],
  ['no word on errors', () => HttpResponse.json({ token: 'm', isLinked: true })],
  ['a refusal', () => HttpResponse.json({ error: true })],
])('a token service that answers with %s says nothing about the wallet', async (_, answer) => {
  const { token } = open()
  const good = token.answer
  token.answer = answer
  await userBloc.init()
  expect(status()).toEqual(['ERROR', 'Error'])
  const buy = vi.fn()
  await checkLoginAndDo(buy)
  expect(buy).toHaveBeenCalledOnce()

  token.answer = good
  await userBloc.init()
  expect(status()).toEqual(['OK', 'Linked'])
  expect(walletAccountId.state).toBe(77)
  token.answer = answer
  await userBloc.refresh()
  expect(finalUser.state).toMatchObject({ id: 'ERROR', user: { userStatus: 'Linked', tirselUserToken: 'u' } })
})

test('who asks anew during a load gets what came after, and nobody sees what came before', async () => {
  const { token, count } = open()
  token.answer = () => HttpResponse.json({ error: false, isLinked: count('get_token') > 1, token: 'm' })
  const seen: unknown[] = []
  const stop = finalUser.subscribe((state) => state.loadingCompletely && seen.push(state.user.userStatus))
  await Promise.all([userBloc.init(), userBloc.refresh(), userBloc.refresh()])
  stop()
  expect([seen, count('get_token')]).toEqual([['Linked'], 2])
})

test('old tokens are renewed before a request, even when the buyer is being loaded', async () => {
  vi.useFakeTimers()
  const { count } = open()
  await goodsClient.get('bills')
  await userBloc.init()
  vi.advanceTimersByTime(16 * 60_000)
  await Promise.all([userBloc.refresh(), goodsClient.get('bills')])
  expect([count('get_token'), count('bills'), status()]).toEqual([3, 2, ['OK', 'Linked']])
  vi.useRealTimers()
})

test('a cancelled sign-in asks once and loads nobody; of several taps the last one counts', async () => {
  const { host, answers, count } = open({ user: {} })
  const [buy, pay] = [vi.fn(), vi.fn()]
  await checkAndDo(buy, 'topup')
  expect([host.callsOf('actionLoginEvent').length, host.callsOf('actionGetUserInfo').length]).toEqual([1, 1])
  expect(count('get_token')).toBe(0)

  answers.actionGetUserInfo = mai
  answers.actionLoginEvent = true
  await Promise.all([checkAndDo(buy), checkAndDo(pay)])
  expect(host.callsOf('actionLoginEvent')).toHaveLength(2)
  expect([buy.mock.calls.length, pay.mock.calls.length]).toEqual([0, 1])
})

test('who goes to another page while they are being signed in is left there', async () => {
  const { token } = open()
  rootNavigator.restart('Khóa học')
  void rootNavigator.push('Tiếng Anh')
  const { answer } = token
  let release = () => {}
  const held = new Promise<void>((resolve) => {
    release = resolve
  })
  token.answer = async () => {
    await held
    return answer()
  }
  const buy = vi.fn()
  const checked = checkAndDo(buy)
  rootNavigator.pop()
  release()
  await checked
  expect(buy).not.toHaveBeenCalled()
  await checkAndDo(buy)
  expect(buy).toHaveBeenCalledOnce()
})

test('who has left the module before the app tells who they are finds no login over the app', async () => {
  const { host } = open({ user: {} })
  const checked = checkAndDo()
  closing.send()
  await checked
  expect(status()).toEqual(['OK', 'NotLoggedIn'])
  expect(host.callsOf('actionLoginEvent')).toEqual([])
})

test('who has to sign in first taps again', async () => {
  const { answers } = open({ user: {}, isLinked: false })
  answers.actionLoginEvent = () => {
    answers.actionGetUserInfo = mai
    return true
  }
  const play = vi.fn()
  await checkLoginAndDo(play)
  expect(play).not.toHaveBeenCalled()
  await checkLoginAndDo(play)
  expect(play).toHaveBeenCalledOnce()
})

/** A service that takes only the newest tokens; whoever the app holds by then gets them. */
function openStrictly() {
  const app = { user: mai as object }
  fakeHost({ '/native': { actionGetUserInfo: () => app.user } })
  let issued = 0
  const served = answerWith(
    http.get('*/statistics/auth/get_token', () =>
      HttpResponse.json({ error: false, isLinked: true, token: `m${++issued}`, userToken: `u${issued}` }),
    ),
    http.get('*/statistics/users/info', () => HttpResponse.json({ error: { status: 0 } })),
    http.all('*', ({ request }) => {
      const isRefused = request.headers.get('Authorization') !== token()
      return HttpResponse.json(
        { error: { status: 1 }, data: { order_id: '7' } },
        { status: isRefused ? 401 : 200 },
      )
    }),
  )
  const sent = (path: string) =>
    served.requests.filter(({ url }) => url.endsWith(path)).map(({ headers }) => headers.authorization)
  const token = () => `Bearer u${issued}`
  return { app, sent, token, endTokens: () => void issued++ }
}

test('refused tokens are renewed once for all who wait; what only reads is sent again, an order isn’t', async () => {
  vi.useFakeTimers()
  const { sent, token, endTokens } = openStrictly()
  await userBloc.init()
  await goodsClient.get('first')
  vi.advanceTimersByTime(5 * 60_000)
  const old = token()
  const renewals = sent('/get_token').length
  endTokens()
  const headers = { Authorization: old }
  const answers = await Promise.all([
    goodsClient.get('bills', { headers }),
    goodsClient.post('history', {}, { headers, isReading: true }),
    makeTransactionBaseV4('topup', {}, { amount: 1000 }),
  ])
  expect(answers.map(({ ok }) => ok)).toEqual([true, true, false])
  expect([sent('/bills'), sent('/history')]).toEqual([
    [old, token()],
    [old, token()],
  ])
  expect([sent('/pay_process'), sent('/get_token').length]).toEqual([[old], renewals + 1])

  // "Thử lại"
  expect(await makeTransactionBaseV4('topup', {}, { amount: 1000 })).toMatchObject({ ok: true })
  // New ones that are refused as well won't be helped by newer ones.
  endTokens()
  expect(await goodsClient.get('bills')).toMatchObject({ ok: false, failure: { status: 401 } })
  expect(sent('/get_token')).toHaveLength(renewals + 1)
  vi.useRealTimers()
})

test('what a buyer has confirmed never leaves in the name of somebody whom new tokens bring', async () => {
  vi.useFakeTimers()
  const { app, sent } = openStrictly()
  await userBloc.init()
  await goodsClient.get('bills')
  vi.advanceTimersByTime(16 * 60_000)
  app.user = { user_id: 'lan', access_token: 'account-lan' }
  const order = makeTransactionBaseV4('topup', {}, { amount: 1000 })
  expect(await order).toEqual({ ok: false, failure: { kind: 'cancelled' } })
  expect([sent('/pay_process'), session.user.state?.userId]).toEqual([[], 'lan'])
  expect(await makeTransactionBaseV4('topup', {}, { amount: 1000 })).toMatchObject({ ok: true })
  vi.useRealTimers()
})
