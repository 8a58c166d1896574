import { sampleCheckout } from 'sandbox/testing/sample-checkout'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { PaymentMethod } from '@/common/payment/payment-method'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { appInFront } from '@/platform/navigation/use-route'
import { fail, ok } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import type { Checkout } from '../../frame/checkout'
import { tellLostOrder } from '../late-payment'
import { openOrders, settleOrder } from '../open-orders'
import { payOrder } from './pay-order'
import { Payment } from './payment'

const signIn = (userId: string) => session.user.update(UserInfo.make({ userId, accessToken: userId }))
const order = { orderId: 'DG1', transferData: { transactionId: 'T1' } }
const category = { ...sampleCheckout().category, id: 'none' }
const titles = () => rootNavigator.state.flatMap(({ options }) => options.label ?? [])

beforeEach(() => {
  signIn('mai')
  for (const open of openOrders.open()) open.settle()
})

/** The button "Thanh toán" on a page of its own; `wallet` is what the e-wallet answers. */
function payButton(checkout: Partial<Checkout>, wallet: unknown = { error_code: '1' }) {
  fakeHost({
    '/channel/router': { actionGoToTirsel: () => (typeof wallet === 'function' ? wallet() : wallet) },
  })
  const payment = new Payment(
    sampleCheckout({ category, pay: async () => ok({ ...order } as never), ...checkout }),
  )
  const method = PaymentMethod.momoa2a({}, undefined, { title: 'Ví' })
  payment.update((state) => ({
    ...state,
    method: { ...method, type: 'Atm' },
    quoting: 'loaded',
    isCheckingMethod: false,
  }))
  const page = new Route('Xác nhận')
  rootNavigator.arrange([new Route('Tiện ích', { address: 'https://zorvo.example/tien-ich' }), page])
  return () => payOrder(payment, page)
}
const pay = (...order: Parameters<typeof payButton>) => payButton(...order)()

const lost = async () => fail({ kind: 'timeout' as const })
const refused = async () => fail({ kind: 'refused' as const, code: '', message: 'Hết hàng', answer: {} })
const unclear = 'Chưa rõ kết quả đặt hàng'

test.each<[string, Parameters<typeof pay>, string[], Partial<Checkout>, boolean]>([
  ['no answer came', [{ pay: lost }], [unclear], {}, true],
  ['no answer came, and the next is for somebody else', [{ pay: lost }], [unclear], { goods: 'b' }, false],
  ['it was refused', [{ pay: refused }], ['Thông báo'], {}, false],
  ['it was paid, and its result not seen', [{}], [], {}, true],
  ['the wallet told nothing', [{}, {}], ['Chưa nhận được kết quả'], {}, true],
  ['the buyer turned back in the wallet', [{}, { error_code: '2' }], [], {}, false],
  ['the wallet said that it failed, whose result wasn’t seen', [{}, { error_code: '0' }], [], {}, false],
])('the same again, after %s', async (_, first, told, next, isAsked) => {
  const paid = pay(...first)
  if (told.length > 0) {
    await vi.waitFor(() => expect(titles()).toEqual(told))
    rootNavigator.pop()
  }
  await paid
  const send = vi.fn(refused)
  void pay({ ...next, pay: send })
  await vi.waitFor(() => expect(titles()).toEqual([isAsked ? 'Thanh toán lại?' : 'Thông báo']))
  expect(send).toHaveBeenCalledTimes(isAsked ? 0 : 1)
})

test('who has seen the result, or wanted another order all the same, isn’t asked again', async () => {
  await pay({})
  settleOrder({ id: 'DG1' })
  void pay({ pay: lost })
  await vi.waitFor(() => expect(titles()).toEqual([unclear]))

  const wanted = pay({ pay: async () => ok({ ...order, orderId: 'DG2' } as never) })
  rootNavigator.pop('left')
  await wanted
  settleOrder({ id: 'DG2' })
  expect(openOrders.open()).toEqual([])
})

test('an order whose number never came is known once the buyer has looked at it', () => {
  openOrders.begin({ categoryId: 'bus-ticket', goods: 'a', orderId: '', payment: '' })
  const look = (id: string, seconds: number) =>
    settleOrder({ id, categoryId: 'bus-ticket', madeAt: Date.now() + seconds * 1000, mayBePaid: true })
  look('before', -60)
  look('long after', 600)
  // Another order's number came with its own answer.
  openOrders.begin({ categoryId: 'bus-ticket', goods: 'b', orderId: 'DG7', payment: '' })
  look('DG7', 30)
  expect(openOrders.open()).toHaveLength(2)
  settleOrder({ id: 'DG7' })
  look('DG7', 30)
  expect(openOrders.open()).toHaveLength(1)
  look('DG8', 30)
  expect(openOrders.open()).toEqual([])
})

test('the second of two quick taps that leave the wallet makes no other order', async () => {
  const make = vi.fn(async () => ok({ ...order } as never))
  let second: Promise<void> | undefined
  const tap = payButton({ pay: make }, () => {
    second ??= pause(100).then(tap)
    return { error_code: '2' }
  })
  await tap()
  await second
  expect(make).toHaveBeenCalledTimes(1)
})

test('an order that costs nothing more needs no wallet', async () => {
  const wallet = vi.fn()
  await pay({ pay: async () => ok({ ...order, orderStatus: 1 } as never) }, wallet)
  expect(rootNavigator.top?.content).toMatchObject({ props: { args: { order: { orderId: 'DG1' } } } })
  expect(wallet).not.toHaveBeenCalled()
})

test.each([
  ['the page', () => rootNavigator.pop()],
  ['the module', () => closing.send()],
])('who leaves %s while the order is made finds no wallet over what they see', async (_, leave) => {
  const wallet = vi.fn()
  const made = async () => {
    leave()
    return ok({ ...order } as never)
  }
  await pay({ pay: made }, wallet)
  expect(wallet).not.toHaveBeenCalled()
  expect(openOrders.open()).toEqual([])
})

test('an order whose wallet kept silent isn’t told of again when the module is loaded anew', async () => {
  // The next module begins later than this order.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: performance.timeOrigin - 1000 })
  onTestFinished(() => void vi.useRealTimers())
  void pay({}, {})
  await vi.waitFor(() => expect(titles()).toHaveLength(1))
  expect(openOrders.leftOpen()).toMatchObject([{ what: { orderId: 'DG1' } }])
  rootNavigator.restart('Tiện ích')
  void tellLostOrder()
  await vi.advanceTimersByTimeAsync(5000)
  expect(titles()).toEqual([])
})

test('the result is shown though the e-wallet’s view has cleared the storage they share', async () => {
  await pay({}, () => {
    for (const open of openOrders.open()) open.settle()
    return { error_code: '1' }
  })
  expect(rootNavigator.top?.content).toMatchObject({ props: { args: { order: { orderId: 'DG1' } } } })
})

test.each([
  ['shows the order’s result', '1', ['Tiện ích', 'DG1'], 1],
  ['says that the buyer turned back: nothing is open any more', '2', ['Tiện ích', 'Xác nhận'], 0],
])('a wallet that speaks after its silence was told %s', async (_, error_code, pages, open) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  let answer = (_: unknown) => {}
  const wallet = new Promise((resolve) => {
    answer = resolve
  })
  const paid = pay({}, () => wallet)
  await vi.waitFor(() => expect(openOrders.open()).toMatchObject([{ what: { payment: 'T1' } }]))
  await vi.advanceTimersByTimeAsync(10)
  for (const isInFront of [false, true]) appInFront.update(isInFront)
  await vi.advanceTimersByTimeAsync(4000)
  await vi.waitFor(() => expect(titles()).toEqual(['Chưa nhận được kết quả']))
  rootNavigator.pop('left')
  await paid
  answer({ error_code })
  const shown = () =>
    rootNavigator.state.map(({ content }) =>
      typeof content === 'string' ? content : (content as never as Result).props.args.order.orderId,
    )
  await vi.waitFor(() => expect([shown(), openOrders.open().length]).toEqual([pages, open]))
})
interface Result {
  props: { args: { order: { orderId: string } } }
}

test('how an order ended is told to nobody but its buyer', async () => {
  await pay({}, () => {
    signIn('lan')
    rootNavigator.restart('Tiện ích của Lan')
    return { error_code: '1' }
  })
  expect(rootNavigator.state.map(({ content }) => content)).toEqual(['Tiện ích của Lan'])
})
