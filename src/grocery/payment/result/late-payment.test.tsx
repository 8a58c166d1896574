import { openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { whileAwaited } from '@/grocery/base/orders/awaited-payment'
import { rootNavigator } from '@/platform/navigation/navigator'
import startPayment from '../start'

// Each row gives a channel, its method, the answer and the title that the result page must then
// show.
test.each([
  ['/channel/zalopay', 'paymentZaloPay', { zpPaymentStatus: 'success' }, 'Đặt hàng thành công'],
  ['/channel/zalopay', 'paymentZaloPay', { zpPaymentStatus: 'failed' }, 'Thanh toán chưa thành công'],
  ['/channel/router', 'actionGoToTirsel', { error_code: '1' }, 'Đặt hàng thành công'],
])('%s answers %s after the module was loaded anew: %o', async (channel, method, answer, title) => {
  const { host, requests } = await openPaymentScreen()
  const { orderNumber, paymentId } = await orderGoods()
  // The phone ends the module while the buyer pays, so this never comes back.
  void whileAwaited({ orderNumber, paymentId, isRepayment: false }, new Promise(() => {}))

  // This answer's token is neither empty nor the payment's own, so endOfLatePayment gives nothing
  // for it and the next answer has to decide. In the failed row, taking this one would show the
  // title of a success.
  host.answerLate('/channel/zalopay', 'paymentZaloPay', {
    zpTranstoken: 'another',
    zpPaymentStatus: 'success',
  })
  host.answerLate(channel, method, answer)
  startPayment()
  await topPage('ogCheckoutResult')
  await expect.element(page.getByText(title)).toBeVisible()
  await expect.element(page.getByText(orderNumber).first()).toBeVisible()
  expect(requests.filter(({ url }) => url.includes('/checkout/success/'))).toHaveLength(1)

  // The result was shown, so the payment is forgotten: the same answer after another start must
  // leave the buyer on the cart.
  rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
  startPayment()
  host.answerLate(channel, method, answer)
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(rootNavigator.top?.name).toBe('CartPage')
})
