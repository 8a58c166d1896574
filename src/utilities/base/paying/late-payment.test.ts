import { beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { unclaimedAnswers } from '@/platform/host/host'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { showLateEnd, tellLostOrder } from './late-payment'
import { openOrders } from './open-orders'

const order = { categoryId: 'none', goods: 'seat-7', orderId: 'DG1', payment: 'T1' }
const shown = () => rootNavigator.top?.content

beforeEach(() => {
  rootNavigator.restart('Tiện ích', { address: 'https://zorvo.example/tien-ich/' })
  return () => {
    vi.useRealTimers()
    for (const open of openOrders.open()) open.settle()
  }
})

test('an order paid while the phone had ended the module is shown by the next one', async () => {
  const host = fakeHost()
  openOrders.begin({ ...order, payment: 'ZaloPay' })
  // The one that was sent last is another application's.
  openOrders.begin({ ...order, orderId: 'DG2' })
  const stop = unclaimedAnswers.listen((answer) => void showLateEnd(answer))
  host.answerLate('/channel/og', 'actionCheckAppInstalled', true)
  host.answerLate('/channel/zalopay', 'paymentZaloPay', { zpTranstoken: 'Z1' })
  // The result's files are loaded meanwhile.
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(2), { timeout: 10_000 })
  expect(shown()).toMatchObject({ props: { args: { order: { orderId: 'DG1', zToken: 'Z1' } } } })
  stop()
})

test.each([
  ['another payment’s end', { transaction_id: 'T2', error_code: '1' }, 1, false],
  ['a wallet that tells nothing', {}, 1, false],
  ['a buyer who turned back', { transaction_id: 'T1', error_code: '2' }, 0, false],
  ['an end that isn’t decided', { transaction_id: 'T1', error_code: '480' }, 1, true],
])('%s', async (_, value, open, isShown) => {
  openOrders.begin(order)
  const answer = { ok: true, value } as const
  await showLateEnd({ channel: '/channel/router', method: 'actionGoToTirsel', answer })
  expect([openOrders.open().length, shown() !== 'Tiện ích']).toEqual([open, isShown])
})

test.each([
  ['Chưa rõ kết quả đặt hàng', { ...order, orderId: '', payment: '' }],
  ['Chưa nhận được kết quả', order],
])('an order whose end went to the module of before is told of, once: %s', async (title, lost) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const label = () => rootNavigator.top?.options.label
  // This one's answer is still awaited here.
  openOrders.begin(lost)
  await tellLostOrder()
  expect(label()).toBeUndefined()
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  openOrders.begin(lost)
  const told = tellLostOrder()
  await vi.advanceTimersByTimeAsync(4000)
  expect(label()).toBe(title)
  rootNavigator.pop()
  await told
  await tellLostOrder()
  expect(label()).toBeUndefined()
  expect(openOrders.open()).toHaveLength(2)
})

test('an order whose result couldn’t be shown before the module was loaded anew is shown by the next one', async () => {
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  openOrders.begin({ ...order, payment: '' })
  await tellLostOrder()
  expect(shown()).toMatchObject({ props: { page: 'paymentResult', args: { order: { orderId: 'DG1' } } } })
})

test('an order that ends while its end is awaited is shown once', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  openOrders.begin(order)
  const told = tellLostOrder()
  const answer = { ok: true, value: { transaction_id: 'T1', error_code: '480' } } as const
  await showLateEnd({ channel: '/channel/router', method: 'actionGoToTirsel', answer })
  const result = rootNavigator.top
  await vi.advanceTimersByTimeAsync(4000)
  await told
  expect(rootNavigator.top).toBe(result)
})

test('who has left the module meanwhile finds no notice over what the app opens in it next', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  openOrders.begin(order)
  void tellLostOrder()
  await vi.advanceTimersByTimeAsync(1000)
  closing.send()
  rootNavigator.restart('Cửa hàng')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(rootNavigator.state.map(({ content }) => content)).toEqual(['Cửa hàng'])
})
