/*
 * Plays whole payments through the checkout, with a host app and a service that are simulated.
 * Most tests control when an answer arrives: they hold it back, let the buyer move on, and then
 * release it. Others start from records of an order left unfinished, as if the module had been
 * ended and opened again. What counts is what the buyer sees, together with the requests and host
 * calls that were recorded, since an order placed or paid twice may show only there.
 */
import { HttpResponse, http } from 'msw'
import { fails, openCheckout } from 'sandbox/testing/open-checkout'
import { expect, onTestFinished, test, vi } from 'vitest'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { rootNavigator } from '@/platform/navigation/navigator'
import { checkout } from './base/checkout-session'
import { noteResult, ordersOfGoods, renewOrder } from './base/open-orders'
import { beginPayment } from './base/open-payments'
import { Payment } from './base/payment'
import { openCheckout as openAnew } from './entry'
import { openResult } from './result-entry'

const wallet = Payment.make({ method: 'ecom_payment', cardType: 'wallet' })

/** Opens a checkout, and pays there. */
async function payBy(payment: Payment, ...options: Parameters<typeof openCheckout>) {
  // The total must be visible before the payment is set, so that the first loading is over.
  // Setting it through the session spares each test the way through the payment page.
  const opened = await openCheckout(...options)
  await expect.element(opened.screen.getByText('Tổng thanh toán')).toBeVisible()
  await checkout.reload({ payment })
  await opened.tap('Thanh toán')
  return opened
}

/** The phone has ended the module while another application was taking the payment of an order. */
function leavePaying(launch: CheckoutInfo, orderNumber: string) {
  // Leaves three traces behind: the goods that were opened, their order, and a payment under way
  // with the id TX-1. News from the host has to carry that id to count for this order.
  session.checkout.update(launch)
  renewOrder(orderNumber)
  beginPayment({ orderNumber, id: 'TX-1', isOnPage: false })
}

/**
 * The codes with which the result was asked for, in order. In the tests below '0' is sent while no
 * payment is known, and '1' after news of success.
 */
const codesOf = ({ requests }: Awaited<ReturnType<typeof openCheckout>>) =>
  requests
    .filter(({ url }) => url.includes('/checkout/success/'))
    .map(({ url }) => new URL(url).searchParams.get('code'))

test('a new card pays by instalments: saved elsewhere, used once, and its number seen by nobody', async () => {
  const { screen, tap, sent, requests } = await openCheckout()
  await tap(/^Thanh toán khi nhận hàng/)
  await tap(/^Trả góp 0%/)
  await tap('Chọn ngân hàng khác')
  await tap('Chọn')
  await tap(/^3 tháng/)
  await tap(/^Ngân hàng phát hành thẻ/)
  await tap('Ngân hàng Hồng Hà')
  await tap(/^Kỳ hạn thanh toán/)
  await tap('Mỗi tháng từ 25.000đ')
  await screen.getByRole('textbox', { name: 'Tên chủ thẻ' }).fill('MAI')
  await screen.getByLabelText('Số thẻ').fill('5454545454545454')
  await screen.getByLabelText('Ngày hết hạn').fill('1240')
  await screen.getByPlaceholder('CVV').fill('123')
  await tap('Xác nhận')
  await tap('Tiếp tục')
  await expect.element(screen.getByText('Kỳ hạn 12 tháng')).toBeVisible()
  expect(sent('/create-token')).toHaveLength(2)
  expect(sent('/info').at(-1)).toMatchObject({
    current_payment_method: { card_id: '5454', bank_id: '8', installment_period: '12' },
  })
  // Gathers the places where the number could be left behind: the requests, the session, the local
  // storage and the history entry.
  const told = JSON.stringify([requests, checkout.state, { ...localStorage }, history.state])
  // Spaces go first, so that a number written in groups is found too. Eight digits are looked for,
  // because the card_id expected above has four of the same digits and may stay.
  expect(told.replaceAll(' ', '')).not.toContain('54545454')
})

test('an order is paid once; news that come late are told as well', async () => {
  // Does nothing until the wallet is opened; then it becomes the resolver of that call's promise.
  // So the test decides when the wallet answers.
  let answer = (_: object) => {}
  const goToTirsel = () => new Promise((resolve) => (answer = resolve))
  const opened = await payBy(wallet, {}, { host: { '/channel/router': { actionGoToTirsel: goToTirsel } } })
  const { host, screen, tap, sent } = opened
  // The buyer looks at the result while the wallet is still silent, which shows the order as
  // unpaid.
  await tap('Xem kết quả')
  await expect.element(screen.getByText('Đơn hàng chưa được thanh toán')).toBeVisible()
  answer({ error_code: '1', transaction_id: 'TX-1' })
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
  // The late news makes the result be asked for again, now as a success.
  expect(codesOf(opened)).toEqual(['0', '1'])
  // One order and one opening of the wallet, in spite of the two looks at the result.
  expect([sent('/save-order').length, host.callsOf('actionGoToTirsel').length]).toEqual([1, 1])
})

// The last column is how often the wallet may open: not at all for a buyer who has left, and once
// for one who couldn't.
test.each([
  ['has left', { actionShowDeepLinkAndClose: null }, 0],
  ['is still here, as the app knows no way out', {}, 1],
])('an order that comes when the buyer %s', async (_, way, count) => {
  let answer = () => {}
  const placed = new Promise<void>((resolve) => (answer = resolve))
  const order = { increment_id: '7100000079', payment_type: 'wallet' }
  // The order is held back until answer() is called, so the buyer can turn away while it is still
  // being saved.
  const saving = http.post('*/save-order', () => placed.then(() => HttpResponse.json(order)))
  const host = { '/channel/checkout': way, '/channel/router': { actionGoToTirsel: { error_code: '1' } } }
  const opened = await payBy(wallet, {}, { host, answers: [saving] })
  await opened.tap('Quay lại')
  await opened.tap('Xem đơn hàng')
  await expect.poll(() => opened.host.callsOf('actionShowDeepLinkAndClose')).toHaveLength(1)
  // Its answer has come before this one.
  await opened.host.call('/root', 'onReset')
  answer()
  // Loading has to end first. Otherwise the expected count of 0 would be met before the order had
  // even arrived, and would prove nothing.
  await expect.poll(() => checkout.state.isLoading).toBe(false)
  await expect.poll(() => opened.host.callsOf('actionGoToTirsel')).toHaveLength(count)
})

test.each([
  ['while it is waited for', '7100000077', false],
  ['after the result was looked at', '7100000078', true],
])(
  'a payment that has outlived the module ends in its result: told %s',
  async (_, orderNumber, isImpatient) => {
    const launch = CheckoutInfo.make({ shopId: '5001', productHashes: ['b'] })
    // The records must exist before the checkout opens, since they decide that it starts with the
    // checking of the payment.
    leavePaying(launch, orderNumber)
    const opened = await openCheckout(launch)
    await expect.element(opened.screen.getByText('Đang kiểm tra thanh toán')).toBeVisible()
    if (isImpatient) {
      await opened.tap('Xem kết quả')
      await expect.element(opened.screen.getByText('Đơn hàng chưa được thanh toán')).toBeVisible()
    }
    const answer = (told: object) => opened.host.answerLate('/channel/router', 'actionGoToTirsel', told)
    // News of another transaction comes first, to show that it is passed over and doesn't end the
    // waiting.
    answer({ error_code: '1', transaction_id: 'TX-of-another-order' })
    answer({ error_code: '1', transaction_id: 'TX-1' })
    await expect.element(opened.screen.getByText('Đặt hàng thành công')).toBeVisible()
    // Who waits causes one request, with '1'; who looked early has caused one with '0' before it.
    // No '/info' request means that the checkout itself was never loaded.
    expect([codesOf(opened), opened.sent('/info')]).toEqual([isImpatient ? ['0', '1'] : ['1'], []])
    expect(opened.requests.filter(({ url }) => url.includes('TX-of-another-order'))).toEqual([])
    // Who has seen it may want the same goods once more, or come back to their order.
    rootNavigator.restart(await openAnew())
    await expect.element(opened.screen.getByText('Đặt thêm một đơn hàng?')).toBeVisible()
    await opened.tap('Xem đơn đã đặt')
    await expect.element(opened.screen.getByText('Đặt hàng thành công')).toBeVisible()
    await opened.tap('Tiếp tục mua sắm')
    // Going on shopping from the result forgets the order, so the same goods no longer lead to the
    // question.
    expect(ordersOfGoods()).toEqual([])
  },
)

// Tries three ways in: a repayment, a link to the order being paid, and a link to another order.
// The last one has no payment under way, so its result is shown without any checking.
test('an order that was being paid isn’t offered for payment again, however the app opens it', async () => {
  leavePaying(CheckoutInfo.make({ shopId: '5001', productHashes: ['d'] }), '7100000081')
  const { screen } = await openCheckout({ shopId: '', isRepayment: true, incrementId: '7100000081' })
  await expect.element(screen.getByText('Đang kiểm tra thanh toán')).toBeVisible()
  rootNavigator.restart(await openResult({ deepLink: 'https://zorvo.example/?order=7100000081' }))
  await expect.element(screen.getByText('Đang kiểm tra thanh toán')).toBeVisible()
  rootNavigator.restart(await openResult({ deepLink: 'https://zorvo.example/?order=7100000082' }))
  await expect.element(screen.getByText('Đơn hàng chưa được thanh toán')).toBeVisible()
})

test('an order that may have been paid is paid again only after a yes, however the app opens it', async () => {
  const orderNumber = '7100000083'
  leavePaying(CheckoutInfo.make({ shopId: '5001', productHashes: ['e'] }), orderNumber)
  // This is the difference from the test before: once the result has been shown, the order can be
  // opened for payment again instead of being checked.
  noteResult(orderNumber, 'shown')
  const repayment = { shopId: '', isRepayment: true, incrementId: orderNumber }
  const { screen, host, tap, sent } = await openCheckout(repayment, {
    host: { '/channel/router': { actionGoToTirsel: { error_code: '1' } } },
  })
  await tap('Thanh toán')
  await expect.element(screen.getByText('Thanh toán lại đơn hàng?')).toBeVisible()
  // Going back answers the question with no. The next tap on the pay button must ask again, and by
  // then nothing has been sent.
  rootNavigator.back()
  await tap('Thanh toán')
  expect([sent('/repay'), host.callsOf('actionGoToTirsel')]).toEqual([[], []])
  await tap('Thanh toán lại')
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
  // Just one repayment is sent, although the pay button was tapped twice.
  expect(sent('/repay')).toHaveLength(1)
  // The e-wallet needn't ask the same.
  expect(host.callsOf('actionGoToTirsel')).toEqual([
    [{ params: expect.objectContaining({ is_repayment: true }) }],
  ])
})

test('goods whose order’s result can’t be had can be ordered once more, after a question', async () => {
  // Each request for the result fails, so the buyer can only go home without having learnt how the
  // order ended.
  const lost = http.get('*/checkout/success/*', () => new HttpResponse(null, { status: 502 }))
  const { screen, host, tap } = await openCheckout({ productHashes: ['f'] }, { answers: [lost] })
  await tap('Đặt mua')
  await tap('Quay về trang chủ')
  // Stands for the app opening the same goods again; the order noted for them brings up the
  // question.
  rootNavigator.restart(await openAnew())
  await expect.element(screen.getByText('Đặt thêm một đơn hàng?')).toBeVisible()
  // Who turns back wants neither the order nor another one.
  rootNavigator.back()
  await expect.poll(() => host.callsOf('actionCloseScreen')).toHaveLength(1)
  rootNavigator.restart(await openAnew())
  await tap('Đặt đơn mới')
  await expect.element(screen.getByRole('button', { name: 'Đặt mua' })).toBeEnabled()
  // Choosing a new order drops the note of the old one.
  expect(ordersOfGoods()).toEqual([])
})

test('a result that was on the screen comes back when the web view loads its page once more', async () => {
  const { screen, tap } = await openCheckout({ productHashes: ['g'] })
  await tap('Đặt mua')
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
  // Makes the browser report a reload. That is what tells this opening from the ones in other
  // tests, where an order of the same goods leads to the question about another order.
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([
    { type: 'reload' } as PerformanceNavigationTiming,
  ])
  rootNavigator.restart(await openAnew())
  // The result is checked again before it is shown, rather than redrawn from memory.
  await expect.element(screen.getByText('Đang kiểm tra thanh toán')).toBeVisible()
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
})

test('a payment of which nobody tells any more ends in what the service knows', async () => {
  const launch = CheckoutInfo.make({ shopId: '5001', productHashes: ['c'] })
  leavePaying(launch, '7100000080')
  // Faked before the checkout opens, so that its waiting starts on the fake clock. Only the
  // timeouts are replaced; dates and the rest stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Restores the clock even when the test fails before it gets to do so itself.
  onTestFinished(() => void vi.useRealTimers())
  const { screen } = await openCheckout(launch)
  await expect.element(screen.getByText('Đang kiểm tra thanh toán')).toBeVisible()
  // Ten seconds pass at once, without any news from the host, and the waiting gives up.
  await vi.advanceTimersByTimeAsync(10_000)
  // The last expectation polls, and so should run on real time again.
  vi.useRealTimers()
  await expect.element(screen.getByText('Đơn hàng chưa được thanh toán')).toBeVisible()
})

test('who has called a payment off in ZaloPay hears when it was made all the same', async () => {
  let answer = (_: object) => {}
  const paymentZaloPay = () => new Promise((resolve) => (answer = resolve))
  const payment = Payment.make({ method: 'zalopay_payment' })
  const opened = await payBy(payment, {}, { host: { '/channel/zalopay': { paymentZaloPay } } })
  await opened.tap('Hủy thanh toán')
  // Calling the payment off asks for the result with '0'. Waiting for that request makes sure that
  // the news below really comes afterwards.
  await expect.poll(() => codesOf(opened)).toEqual(['0'])
  answer({ zpPaymentStatus: 'success', errorCode: '1' })
  await expect.element(opened.screen.getByText('Đặt hàng thành công')).toBeVisible()
})

test('a combined payment that the buyer doesn’t agree to is taken back', async () => {
  const { tap, sent, screen } = await openCheckout()
  await tap(/^Thanh toán khi nhận hàng/)
  await tap(/^Thanh toán kết hợp/)
  // The new total shows that the combined payment has been taken on, so closing the dialog has
  // something to undo.
  await expect.element(screen.getByText('358.000đ')).toBeVisible()
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  // Polled, because the method changes back only some time after the dialog is closed.
  await expect.poll(() => checkout.state.payment?.method).toBe('cod_payment')
  expect(sent('/info')).toHaveLength(3)
  expect(rootNavigator.state).toHaveLength(2)
})

test('nor does it stay where nothing was chosen before', async () => {
  const { tap, screen } = await openCheckout()
  await tap(/^Thanh toán khi nhận hàng/)
  // Takes the payment away while the list of methods is already open, so there is no earlier
  // choice to return to.
  checkout.update((state) => ({ ...state, payment: undefined }))
  await tap(/^Thanh toán kết hợp/)
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  // Any other state will do, an empty one included; just the combined payment must not remain.
  await expect.poll(() => checkout.state.payment?.method).not.toBe('combined_payment')
})

test('nor does it stay while the service can’t be asked', async () => {
  const { tap, screen, add } = await openCheckout()
  await tap(/^Thanh toán khi nhận hàng/)
  await tap(/^Thanh toán kết hợp/)
  await expect.element(screen.getByText('358.000đ')).toBeVisible()
  // Added only now, so that choosing the combined payment succeeds and it is the way back that
  // fails.
  add(fails('info'))
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.element(screen.getByText('Chưa cập nhật được đơn hàng')).toBeVisible()
  // The failure opens a dialog of its own, which has to be closed as well. The session must then
  // hold the earlier payment, although the service never confirmed it.
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.poll(() => checkout.state.payment?.method).toBe('cod_payment')
})

test('cash needs a code: the service’s words say what is wrong, and the order is placed once', async () => {
  // Answers the first request for a code only; the next one is met by the sandbox's usual handler.
  const refusal = http.post('*/cod-otp', () => HttpResponse.json({ status: '0', message: 'Gửi quá nhiều' }), {
    once: true,
  })
  const { screen, tap, sent } = await openCheckout({ shopId: '5004' }, { answers: [refusal] })
  await tap('Đặt mua')
  await expect.element(screen.getByText('Gửi quá nhiều')).toBeVisible()
  await tap(/^Gởi lại mã xác thực/)
  // After a successful sending the button is blocked, so another code can't be asked for at once.
  await expect.element(screen.getByRole('button', { name: /^Gởi lại mã xác thực/ })).toBeDisabled()
  await screen.getByLabelText('Mã OTP').fill('1111')
  await tap('Xác nhận')
  await expect.element(screen.getByText('không đúng').last()).toBeVisible()
  await screen.getByLabelText('Mã OTP').fill('1234')
  await tap('Xác nhận')
  await expect.element(screen.getByText('Đặt hàng thành công')).toBeVisible()
  // The code travels with the order itself, so a wrong one costs a request of its own. Two
  // requests are therefore right, and only the second one places the order.
  expect(sent('/save-order').map(({ otp_code }) => otp_code)).toEqual(['1111', '1234'])
  expect(sent('/cod-otp')[0]).toEqual({ merchant_external_id: 9001, telephone: '0901234567' })
})

test('a refused code says why, and is gone with the sheet', async () => {
  const { screen, tap, sent } = await openCheckout()
  await tap(/^Mã ưu đãi/)
  await screen.getByPlaceholder('Nhập mã ưu đãi').fill('SAI')
  await tap('Dùng mã')
  // The page below says so, too.
  const sheet = screen.getByRole('dialog')
  // Looked for inside the sheet, since the same words on the page would make the match ambiguous.
  await expect.element(sheet.getByText('Mã SAI không tồn tại')).toBeVisible()
  await sheet.getByRole('button', { name: 'Đóng' }).first().click()
  // Closing the sheet must clear the error from the shared session too, or the page would go on
  // showing it.
  await expect.poll(() => checkout.state.errors).toEqual([])
  // The latest request names the refused code as the old one.
  expect(sent('/info').at(-1)).toHaveProperty('current_voucher.old_voucher_code', 'SAI')
})
