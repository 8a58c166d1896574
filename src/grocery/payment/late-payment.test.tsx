/*
 * Checks what becomes of a payment or an order that was under way before the module was loaded
 * anew. The tests first place an order and write a record dated before this page load, then call
 * startPayment as a fresh start would, and feed late answers through the host. The outcome is read
 * from two sides: the page on top, and the requests to the result address, whose query carries the
 * code that was reported.
 */
import orderDetail from 'sandbox/answers/grocery/order-detail'
import { orders } from 'sandbox/answers/grocery/order-store'
import { openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { buyerPreferences } from '@/common/session/buyer'
import { type AwaitedOrder, awaitedOrders } from '@/grocery/base/orders/awaited-payments'
import { readList } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import startPayment from './start'

type Told = (paymentId: string) => [channel: string, method: string, answer: object]
/**
 * Both builders take the outcome first and the payment id later, because the id isn't known until
 * an order has been placed inside the test.
 */
const zaloPay =
  (zpPaymentStatus: string): Told =>
  (zpTranstoken) => ['/channel/zalopay', 'paymentZaloPay', { zpTranstoken, zpPaymentStatus }]
const wallet =
  (error_code: string): Told =>
  (transaction_id) => ['/channel/router', 'actionGoToTirsel', { transaction_id, error_code }]

/** An order whose payment was going on when the phone ended the module. */
async function payBefore(known: Partial<AwaitedOrder> = {}) {
  const opened = await openPaymentScreen({ answers: orderDetail })
  const { orderNumber, paymentId } = await orderGoods()
  // Only the next reading of the clock is replaced, so begin has to follow directly. One second
  // before the time origin makes the record older than this page load.
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  awaitedOrders.begin({ orderNumber, paymentId, isRepayment: false, ...known })
  // A function and not a list, so that requests made after this helper has returned are counted,
  // too.
  const results = () =>
    opened.requests.filter(({ url }) => url.includes('/checkout/success/')).map(({ url }) => url)
  return { ...opened, orderNumber, paymentId, results }
}

test.each([
  ['ZaloPay', zaloPay('success'), 'code=200&', 'Đặt hàng thành công'],
  ['ZaloPay', zaloPay('failed'), 'code=-1&', 'Thanh toán chưa thành công'],
  ['The e-wallet', wallet('1'), 'code=200&', 'Đặt hàng thành công'],
  ['The e-wallet', wallet('2'), 'code=2&', 'Thanh toán chưa thành công'],
])(
  '%s answers after the module was loaded anew: only what names the payment counts',
  async (_, told, code, title) => {
    const { host, orderNumber, paymentId, results } = await payBefore()
    // A foreign id and an empty one must both be ignored, although they carry the same outcome as
    // the real answer.
    for (const another of ['another', '']) host.answerLate(...told(another))
    startPayment()
    // Nothing visible marks that an answer was ignored, so the test gives a wrong reaction 50 ms
    // to show up.
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(results()).toEqual([])
    host.answerLate(...told(paymentId))
    await topPage('ogCheckoutResult')
    await expect.element(page.getByText(title)).toBeVisible()
    expect(results()).toEqual([expect.stringContaining(`${orderNumber}?${code}`)])

    // The same answer comes a second time after another start. The cart must stay on top, which
    // shows that a payment already dealt with isn't reported twice.
    rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
    startPayment()
    host.answerLate(...told(paymentId))
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(rootNavigator.top?.name).toBe('CartPage')
  },
)

test('where nobody tells how the payment ended, the order itself does; that it is paid counts later, too', async () => {
  const { host, paymentId, results } = await payBefore()
  startPayment()
  await topPage('ogOrderDetail')
  await expect.element(page.getByText(/^Thanh toán trong/)).toBeVisible()
  // To ask for a result would be to say how the payment ended.
  expect(results()).toEqual([])
  // The order page is already open here; a late success that names the payment must still lead to
  // the result.
  host.answerLate(...wallet('1')(paymentId))
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
})

test('a paid order whose result was still to come when the module ended is reported as paid', async () => {
  // The end is already in the record, so this test sends no answer from the host.
  const { results } = await payBefore({ end: { code: 200, message: '' } })
  startPayment()
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
  expect(results()).toEqual([expect.stringContaining('code=200&')])
})

test.each([
  ['a paid order', { code: 200, message: '' }],
  ['an order with an undecided payment', { code: 480, message: '', isUndecided: true }],
])('%s that the buyer has seen unpaid isn’t shown at each opening', async (_, end) => {
  // With code 200 only isShown differs from the test before, so that flag alone must hold back the
  // request.
  const { results } = await payBefore({ end, isShown: true })
  startPayment()
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(results()).toEqual([])
})

test('an order that was sent before the module was loaded anew is shown', async () => {
  await openPaymentScreen({ answers: orderDetail })
  const { orderNumber: number } = await orderGoods()
  const at = Math.trunc(performance.timeOrigin) - 1000
  // Each known number but the new one. The new order is therefore the only one that the record
  // can't have known, which is how it can be found although the record's own number is empty.
  const before = orders.map((order) => order.number).filter((other) => other !== number)
  buyerPreferences.set('grocery/orders', [{ id: '1', at, what: { goods: '1 7', number: '', before } }])
  startPayment()
  await topPage('ogOrderDetail')
  await expect.element(page.getByText('Đơn hàng của bạn đã được tạo.')).toBeVisible()
  await expect.element(page.getByText(number)).toBeVisible()
  // They have seen it now.
  await expect.poll(() => readList(buyerPreferences.json('grocery/orders'))).toEqual([])
})
