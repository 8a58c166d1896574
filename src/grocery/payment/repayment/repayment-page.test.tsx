import { HttpResponse, http } from 'msw'
import { resultOf } from 'sandbox/answers/grocery/checkout-result'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import orderDetail from 'sandbox/answers/grocery/order-detail'
import { orderOf } from 'sandbox/answers/grocery/order-store'
import { button, openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage, pageEntries } from '@/grocery/base/grocery-pages'
import { awaitedOrders } from '@/grocery/base/orders/awaited-payments'
import { resumePayment } from '@/grocery/base/orders/pay-order'
import { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { rootNavigator } from '@/platform/navigation/navigator'

const toWallet = (payment: string) => ({ wallet: [[{ params: { TransactionId: payment } }]], zaloPay: [] })
const toZaloPay = (payment: string) => ({ wallet: [], zaloPay: [[{ transaction_token: payment }]] })
const paidByWallet = { '/channel/router': { actionGoToTirsel: { error_code: '1' } } }
const toNobody = () => ({ wallet: [], zaloPay: [] })

test.each([
  { method: 'Ví Tirsel', handsOver: toWallet, code: 200 },
  { method: 'Thẻ •••• 4242', handsOver: toWallet, code: 200 },
  { method: 'SEN', handsOver: toWallet, code: 200, sent: { payment_type: 260, bank_id: 2 } },
  { method: 'ZaloPay', handsOver: toZaloPay, code: 200 },
  { method: 'Tiền mặt khi nhận hàng', handsOver: toNobody, code: 200 },
  // The bank refuses it.
  { method: 'Thẻ •••• 0002', handsOver: toNobody, code: -1 },
])('an unpaid order is paid with $method', async ({ method, handsOver, code, sent = {} }) => {
  const { host, requests, bodies } = await openPaymentScreen({
    host: {
      '/channel/router': { actionGoToTirsel: { error_code: '1' } },
      '/channel/zalopay': { paymentZaloPay: { zpPaymentStatus: 'SUCCESS' } },
      '/channel/og': { actionCheckAppInstalled: ['example.bank2'] },
    },
  })
  const { orderNumber } = await orderGoods()
  void openPage('ogRepayment', { orderNumber })
  await button('Đổi phương thức thanh toán').click()
  await button(method).click()
  await topPage('ogRepayment')
  await button('Thanh toán').dblClick()
  await topPage('ogCheckoutResult')

  const handed = { wallet: host.callsOf('actionGoToTirsel'), zaloPay: host.callsOf('paymentZaloPay') }
  expect(handed).toMatchObject(handsOver(`payment-${orderNumber}`))
  expect(bodies('repayment/save-order')).toMatchObject([{ current_payment_method: sent }])
  expect(requests.find(({ url }) => url.includes('/checkout/success/'))?.url).toContain(`code=${code}&`)
})

test('a payment that was called off in ZaloPay, and made all the same, is told, whatever becomes of the next one', async () => {
  const answers: ((_: object) => void)[] = []
  const paymentZaloPay = () => new Promise((resolve) => answers.push(resolve))
  const { results } = await openPaymentScreen({ host: { '/channel/zalopay': { paymentZaloPay } } })
  const { orderNumber } = await orderGoods()
  void openPage('ogRepayment', { orderNumber })
  await button('Đổi phương thức thanh toán').click()
  await button('ZaloPay').click()
  await topPage('ogRepayment')
  await button('Thanh toán').click()
  await button('Hủy thanh toán').click()
  await button('Thanh toán lại').click()
  // ZaloPay hasn't said that nothing was paid.
  const question = page.getByRole('dialog', { name: 'Bạn có thể đã thanh toán' })
  await question.getByRole('button', { name: 'Thanh toán lại' }).click()
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  expect(results()).toEqual(['2', '2'])
  answers[0]?.({ zpPaymentStatus: 'SUCCESS' })
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
  answers[1]?.({ zpPaymentStatus: 'failed' })
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(results()).toEqual(['2', '2', '200'])
})

test('while the shop doesn’t know of what the wallet has taken, it is asked again, and nobody pays again without a question', async () => {
  const ends = ['1', '2', '1']
  const actionGoToTirsel = () => {
    // The e-wallet's view may do so.
    localStorage.clear()
    return { error_code: ends.shift() }
  }
  const { host, add, results } = await openPaymentScreen({
    host: { '/channel/router': { actionGoToTirsel } },
  })
  const { orderNumber } = await orderGoods()
  const order = orderOf(orderNumber)
  let isKnown = false
  add(http.get('*/checkout/success/*', () => (order && !isKnown ? ogAnswer(resultOf(order)) : undefined)))
  void openPage('ogRepayment', { orderNumber })
  await expect.element(button('Thanh toán')).toBeVisible()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await button('Thanh toán').click()
  for (const asked of [1, 2]) {
    await expect.poll(results).toHaveLength(asked)
    await vi.advanceTimersByTimeAsync(5000)
  }
  vi.useRealTimers()
  await expect.element(page.getByText('Thanh toán chưa thành công')).toBeVisible()
  expect(results()).toEqual(['200', '200', '200'])

  await button('Thanh toán lại').click()
  const question = page.getByRole('dialog', { name: 'Bạn có thể đã thanh toán' })
  await question.getByRole('button', { name: 'Để sau' }).click()
  await button('Thanh toán lại').click()
  await expect.element(question).toBeVisible()
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(1)
  // Called off this time: the first payment may still have been made.
  await question.getByRole('button', { name: 'Thanh toán lại' }).click()
  await expect.poll(() => results().at(-1)).toBe('2')
  await expect.element(question).not.toBeInTheDocument()
  await button('Thanh toán lại').last().click()
  await expect.element(question).toBeVisible()
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(2)
  isKnown = true
  await question.getByRole('button', { name: 'Thanh toán lại' }).click()
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(3)
})

test('who signs in while a payment is asked about hears nothing of it, and the shop nothing of them', async () => {
  const signIn = (userId: string) => session.user.update(UserInfo.make({ userId, accessToken: userId }))
  signIn('mai')
  const { results } = await openPaymentScreen({
    host: { '/channel/router': { actionGoToTirsel: { error_code: '480' } } },
  })
  void openPage('ogRepayment', await orderGoods())
  await expect.element(button('Thanh toán')).toBeVisible()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await button('Thanh toán').click()
  await expect.poll(results).toEqual(['480'])
  signIn('lan')
  await vi.advanceTimersByTimeAsync(8000)
  vi.useRealTimers()
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  expect(results()).toEqual(['480'])
  expect(rootNavigator.top?.name).toBe('ogRepayment')
})

test.each([
  ['keeps silent on a payment', {}],
  ['doesn’t know the end of a payment itself', { end: { code: 480, message: '', isUndecided: true } }],
])('as long as the wallet %s, nobody begins another one without a question', async (_, known) => {
  const { host } = await openPaymentScreen({ host: paidByWallet })
  const { orderNumber } = await orderGoods()
  awaitedOrders.begin({ orderNumber, paymentId: 'payment-1', isRepayment: false, ...known })
  void openPage('ogRepayment', { orderNumber })
  await button('Thanh toán').click()
  await expect.element(page.getByText(/^Ví chưa báo kết quả lần thanh toán trước/)).toBeVisible()
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
})

test('who has paid and couldn’t get the result gets it in place of another payment', async () => {
  const { host, add, results } = await openPaymentScreen({ host: paidByWallet })
  const { orderNumber } = await orderGoods()
  add(http.get('*/checkout/success/*', () => HttpResponse.error(), { once: true }))
  void openPage('ogRepayment', { orderNumber })
  await button('Thanh toán').click()
  await button('Về trang chủ').click()
  await topPage('ogHomeV2')
  void openPage('ogRepayment', { orderNumber })
  await button('Thanh toán').click()
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
  expect(results()).toEqual(['200', '200'])
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(1)
})

test('who turns back from a result whose file is gone isn’t left with the old page, and hears of the order later', async () => {
  await openPaymentScreen({ host: paidByWallet })
  const { orderNumber } = await orderGoods()
  const entry = pageEntries.get('ogCheckoutResult')
  if (!entry) throw new Error('The grocery has no result page')
  onTestFinished(() => void pageEntries.set('ogCheckoutResult', entry))
  pageEntries.set('ogCheckoutResult', { load: () => Promise.reject(new Error('404')) })
  void openPage('ogRepayment', { orderNumber })
  await button('Thanh toán').click()
  await button('Quay lại').last().click()
  await topPage('ogHomeV2')

  pageEntries.set('ogCheckoutResult', entry)
  const [paid] = awaitedOrders.open()
  if (paid) void resumePayment(paid)
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
  expect(awaitedOrders.open()).toEqual([])
})

test('the result of a payment is shown though the e-wallet’s view has cleared the storage they share', async () => {
  const actionGoToTirsel = () => {
    localStorage.clear()
    return { error_code: '1' }
  }
  await openPaymentScreen({ host: { '/channel/router': { actionGoToTirsel } } })
  void openPage('ogRepayment', await orderGoods())
  await button('Thanh toán').click()
  await topPage('ogCheckoutResult')
})

test('without network the page asks for another try, also with a method that was just chosen', async () => {
  const { add } = await openPaymentScreen()
  const { orderNumber } = await orderGoods()
  add(http.post('*/checkout/repayment/info', () => HttpResponse.error(), { once: true }))
  const currentPaymentMethod = PaymentMethodEntity.make({ paymentType: 6, paymentMethod: 21 })
  void openPage('ogRepayment', { orderNumber, currentPaymentMethod })
  await expect.element(page.getByText('Không lấy được thông tin mua hàng')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(page.getByText('ZaloPay')).toBeVisible()
})

test('an order that was closed meanwhile isn’t paid', async () => {
  const { host } = await openPaymentScreen()
  const { orderNumber } = await orderGoods()
  void openPage('ogRepayment', { orderNumber })
  await expect.element(button('Thanh toán')).toBeVisible()
  Object.assign(orderOf(orderNumber) ?? {}, { isPaid: true })
  await button('Thanh toán').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Đơn hàng đã đóng.')
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
})

test.each([
  ['and pays again, pays once', true],
  ['isn’t taken to the wallet', false],
])('who turns back while a payment begins, %s', async (_, isPaidAgain) => {
  const { host, add, bodies } = await openPaymentScreen({
    host: { '/channel/router': { actionGoToTirsel: { error_code: '1' } } },
  })
  const { orderNumber } = await orderGoods()
  let answer = () => {}
  const held = new Promise<void>((resolve) => {
    answer = resolve
  })
  add(http.post('*/repayment/save-order', () => held))
  void openPage('ogRepayment', { orderNumber })
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(bodies('repayment/save-order')).toHaveLength(1))
  rootNavigator.pop()
  if (isPaidAgain) {
    void openPage('ogRepayment', { orderNumber })
    await button('Thanh toán').click()
  }
  answer()
  if (isPaidAgain) await topPage('ogCheckoutResult')
  else await new Promise((resolve) => setTimeout(resolve, 300))
  expect(bodies('repayment/save-order')).toHaveLength(1)
  expect(host.callsOf('actionGoToTirsel')).toHaveLength(isPaidAgain ? 1 : 0)
})

test.each([
  ['paid', { isPaid: true }, 'Hàng đang được chuẩn bị cho bạn.'],
  ['not paid', {}, /^Thanh toán trong/],
  ['cancelled', { isCancelled: true }, 'Đơn hàng đã bị hủy.'],
])('when the answer to a payment gets lost, the order itself tells that it is %s', async (_, order, told) => {
  const { add, requests } = await openPaymentScreen({ answers: orderDetail })
  const { orderNumber } = await orderGoods()
  void openPage('ogRepayment', { orderNumber })
  await expect.element(button('Thanh toán')).toBeVisible()
  add(
    http.post('*/repayment/save-order', () => {
      Object.assign(orderOf(orderNumber) ?? {}, order)
      return HttpResponse.error()
    }),
  )
  await button('Thanh toán').click()
  await topPage('ogOrderDetail')
  await expect.element(page.getByText(told)).toBeVisible()
  const sent = (path: string) => requests.filter(({ url }) => url.includes(path)).length
  // To ask for a result would be to say how the payment ended.
  expect([sent('repayment/save-order'), sent('/checkout/success/')]).toEqual([1, 0])
})
