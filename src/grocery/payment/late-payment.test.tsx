import { openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { awaitedOrders } from '@/grocery/base/orders/awaited-payments'
import { rootNavigator } from '@/platform/navigation/navigator'
import startPayment from './start'

type Told = (paymentId: string) => [channel: string, method: string, answer: object]
const zaloPay =
  (zpPaymentStatus: string): Told =>
  (zpTranstoken) => ['/channel/zalopay', 'paymentZaloPay', { zpTranstoken, zpPaymentStatus }]
const wallet =
  (error_code: string): Told =>
  (transaction_id) => ['/channel/router', 'actionGoToTirsel', { transaction_id, error_code }]

test.each([
  ['ZaloPay', zaloPay('success'), 'code=200&', 'Đặt hàng thành công'],
  ['ZaloPay', zaloPay('failed'), 'code=-1&', 'Thanh toán chưa thành công'],
  ['The e-wallet', wallet('1'), 'code=200&', 'Đặt hàng thành công'],
  ['The e-wallet', wallet('2'), 'code=2&', 'Thanh toán chưa thành công'],
])(
  '%s answers after the module was loaded anew: only what names the payment counts',
  async (_, told, code, title) => {
    const { host, requests } = await openPaymentScreen()
    const { orderNumber, paymentId } = await orderGoods()
    // The phone ends the module while the buyer pays, so this never comes back.
    void awaitedOrders.during({ orderNumber, paymentId, isRepayment: false }, () => new Promise(() => {}))

    for (const another of ['another', '']) host.answerLate(...told(another))
    startPayment()
    const results = () =>
      requests.filter(({ url }) => url.includes('/checkout/success/')).map(({ url }) => url)
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(results()).toEqual([])
    host.answerLate(...told(paymentId))
    await topPage('ogCheckoutResult')
    await expect.element(page.getByText(title)).toBeVisible()
    expect(results()).toEqual([expect.stringContaining(`${orderNumber}?${code}`)])

    rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
    startPayment()
    host.answerLate(...told(paymentId))
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(rootNavigator.top?.name).toBe('CartPage')
  },
)
