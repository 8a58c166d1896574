import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import { paymentParameters } from 'sandbox/answers/wallet/sample-order'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import { pause } from '@/platform/time/timer'
import { restartBridge } from '../../base/client/wallet-bridge'
import { readLaunch } from '../../base/launch/read-launch'
import { updateSession } from '../../base/session/wallet-session'
import { readPayment } from '../start-payment'
import { TransferPayment } from './transfer-payment'

const account = { virtualAccount: '9682', amount: 259_000, bankname: 'VPBank' }
const paid = { timeRemain: 50, returnURL: 'https://shop.example/result?error_code=0' }
const open = { timeRemain: 25, message: 'Chưa nhận được', returnURL: '' }

beforeEach(() => {
  preferences.clear()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
})
afterEach(() => vi.useRealTimers())

/** Begins a transfer; `arrival` says what the service tells next. */
async function begin({
  refusals = 0,
  refusal = 480,
  opened = async (): Promise<object> => account,
  isOpenedAgain = false,
} = {}) {
  const host = walletHost()
  void restartBridge()
  updateSession({ shopToken: 'shop' })
  const arrival = { answer: () => walletAnswer(open) as Response }
  let count = 0
  const { requests } = answerWith(
    http.post('*/api/mobile/login/aia', () => walletAnswer({ token: 'merchant' })),
    http.post('*/get-van-by-payment', async () =>
      ++count > refusals ? walletAnswer(await opened()) : walletRefusal(refusal, 'Chưa sẵn sàng'),
    ),
    http.post('*/get-van-transaction-info', () => arrival.answer() as never),
  )
  rootNavigator.restart('Thanh toán')
  const parameters = paymentParameters({ PaymentMethod: 26 })
  const read = () => readPayment(readLaunch({ token: '', deepLink: '', parameters })).payment
  if (isOpenedAgain) read().isMoving = false
  const payment = read()
  const transfer = new TransferPayment(payment, isOpenedAgain)
  void transfer.start()
  return {
    transfer,
    arrival,
    host,
    asked: (path: string) => requests.filter(({ url }) => url.endsWith(path)).length,
    ends: () => host.callsOf('actionCloseScreen').map((argument) => (argument as object[])[0]),
  }
}

/** Lets time pass, and messages and requests with it. */
async function pass(seconds: number): Promise<void> {
  for (let second = 0; second < seconds; second++) {
    await vi.advanceTimersByTimeAsync(1000)
    for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate)
  }
}

test('who gives up before there is an account has cancelled, and nobody is asked about money', async () => {
  const { transfer, asked, ends } = await begin({ opened: () => new Promise(() => {}) })
  await pass(1)
  await transfer.cancel()
  await pass(1)
  expect(ends()).toMatchObject([{ error_code: 2 }])
  expect(asked('get-van-transaction-info')).toBe(0)
})

test('an account that takes its time is asked for again, and money that arrives pays the order once', async () => {
  const { transfer, arrival, asked, ends } = await begin({ refusals: 4 })
  await pass(19)
  expect(transfer.state.account).toBeUndefined()
  await pass(2)
  expect(transfer.state.account?.accountNumber).toBe('9682')
  expect(asked('get-van-by-payment')).toBe(5)

  // Asked at once, and at 20 and at 10 seconds before the end.
  await pass(6)
  expect(asked('get-van-transaction-info')).toBe(2)
  arrival.answer = () => walletAnswer(paid)
  await pass(20)
  expect(asked('get-van-transaction-info')).toBe(3)
  expect(ends()).toMatchObject([{ error_code: 1, order_id: 'OI-240601', transaction_id: 'TDH240601' }])
})

test.each([
  ['has the money', () => walletAnswer(paid), 1],
  ['has none', () => walletAnswer({ ...open, returnURL: '?error_code=1' }), 0],
  ["doesn't answer", () => HttpResponse.error(), 480],
])(
  'an account that is closed when the module has been loaded anew, and the service %s',
  async (_, answer, code) => {
    const { arrival, ends } = await begin({ refusals: 99, refusal: 7, isOpenedAgain: true })
    arrival.answer = answer
    await pass(10)
    if (code !== 1) rootNavigator.pop()
    await pass(1)
    expect(ends()).toMatchObject([{ error_code: code }])
  },
)

test('an account that never gets ready ends the payment after thirteen times', async () => {
  const { asked, ends } = await begin({ refusals: 99 })
  await pass(70)
  expect(asked('get-van-by-payment')).toBe(13)
  rootNavigator.pop()
  await pass(1)
  expect(ends()).toMatchObject([{ error_code: 0, error_message: expect.stringMatching(/^Khởi tạo/) }])
})

test.each([
  ['which the service refuses with 1', () => walletAnswer({ ...open, returnURL: '?error_code=1' }), 0],
  ['which has another end', () => walletAnswer({ ...open, returnURL: '?error_code=7' }), 7],
])('a transfer that the buyer has sent, %s, is not told as paid', async (_, answer, code) => {
  const { transfer, arrival, ends } = await begin()
  await pass(2)
  arrival.answer = answer
  void transfer.check()
  await pass(9)
  expect(ends()).toMatchObject([{ error_code: code, error_message: 'Chưa nhận được' }])
})

test.each([
  ['without an answer', () => HttpResponse.error()],
  ['while the money is on its way', () => walletAnswer(open)],
])('%s the payment stays open, and its time still ends it', async (_, answer) => {
  const { transfer, arrival, ends } = await begin()
  await pass(2)
  arrival.answer = answer
  void transfer.check()
  await pass(9)
  rootNavigator.pop()
  expect(ends()).toEqual([])
  arrival.answer = () => walletAnswer(open)
  await pass(25)
  expect(ends()).toMatchObject([{ error_code: 0, error_message: expect.stringMatching(/^Thời hạn/) }])
})

test.each([
  ['says that it is sent', (transfer: TransferPayment) => transfer.check()],
  ['gives up', (transfer: TransferPayment) => transfer.cancel()],
])('money that the service hears of only after the buyer %s pays the order', async (_, act) => {
  const { transfer, arrival, ends } = await begin()
  await pass(2)
  arrival.answer = () => walletAnswer({ ...open, returnURL: '?error_code=1' })
  void act(transfer)
  await pass(1)
  arrival.answer = () => walletAnswer(paid)
  await pass(3)
  expect(ends()).toMatchObject([{ error_code: 1 }])
})

test("who comes back from the bank's application twice reads once that the money isn't there", async () => {
  const { ends } = await begin({
    opened: async () => ({ isVNPay: 1, vnPay: { andrDeeplink: 'bank://pay' } }),
  })
  await pass(2)
  for (const isInFront of [false, true, false, true]) {
    appInFront.update(isInFront)
    await pass(11)
  }
  expect(rootNavigator.state).toHaveLength(2)
  rootNavigator.pop()
  await pass(1)
  expect(rootNavigator.state).toHaveLength(1)
  expect(ends()).toEqual([])
})

test("the bank's application doesn't open for a payment that the buyer is leaving", async () => {
  const inBank = { isVNPay: 1, vnPay: { andrDeeplink: 'bank://pay' } }
  const { transfer, host, arrival, ends } = await begin({ opened: () => pause(3000).then(() => inBank) })
  await pass(1)
  arrival.answer = () => pause(4000).then(() => walletAnswer(open)) as never
  void transfer.cancel()
  await pass(22)
  expect(ends()).toMatchObject([{ error_code: 2 }])
  expect(host.callsOf('actionOpenBankWithScheme')).toEqual([])
})

test.each([
  ['opens by itself', false, 1],
  ['isn’t opened unasked when the module was loaded anew', true, 0],
])("the bank's application %s", async (_, isOpenedAgain, count) => {
  const inBank = { isVNPay: 1, vnPay: { andrDeeplink: 'bank://pay' } }
  const { transfer, host } = await begin({ opened: async () => inBank, isOpenedAgain })
  await pass(2)
  expect(host.callsOf('actionOpenBankWithScheme')).toHaveLength(count)
  transfer.openBank()
  await pass(1)
  expect(host.callsOf('actionOpenBankWithScheme').at(-1)).toEqual([{ scheme: 'bank://pay' }])
})

test('giving up is told as undecided while nobody knows whether the money came', async () => {
  const { transfer, arrival, ends } = await begin()
  await pass(2)
  arrival.answer = () => HttpResponse.error()
  void transfer.cancel()
  await pass(1)
  expect(ends()).toMatchObject([{ error_code: 480 }])
})
