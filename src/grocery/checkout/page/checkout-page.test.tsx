/*
 * Drives the checkout in a real browser, from the cart to the result, against the sandbox's
 * answers and a fake host. A test opens the page with openCheckout, taps its Vietnamese labels,
 * then checks both what is visible and which requests went out. Faults are handlers added before
 * or during a test, and held promises let it decide when an answer comes. Cart, navigator and
 * preferences outlive a test, so they are set anew before the page opens.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import cartAnswers from 'sandbox/answers/grocery/cart'
import checkoutAnswers from 'sandbox/answers/grocery/checkout'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import orderDetail from 'sandbox/answers/grocery/order-detail'
import { orders } from 'sandbox/answers/grocery/order-store'
import orderAnswers from 'sandbox/answers/grocery/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import { PaymentInfo, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { appInFront } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import type { CheckoutArguments } from './checkout-arguments'

/**
 * What the wallet answers the page. Unless a test replaces it before paying, the payment succeeds
 * at once.
 */
const walletAnswer = vi.fn()
const zaloPayAnswer = vi.fn()
/**
 * Made anew for each test, so that eventsAt reads only the events of that test.
 */
let host: ReturnType<typeof fakeHost>

beforeEach(() => {
  // The reset also drops counted calls and a promise that an earlier test left open.
  walletAnswer.mockReset().mockReturnValue({ error_code: '1' })
  // The buyer doesn't come back.
  zaloPayAnswer.mockReset().mockReturnValue(new Promise(() => {}))
  host = fakeHost({
    '/channel/router': { actionGoToTirsel: walletAnswer },
    '/channel/zalopay': { paymentZaloPay: zaloPayAnswer },
  })
  // A hint not yet seen would lie over the page and make the pay button inert. The test about
  // hints sets its own back to false.
  for (const seen of [
    'show_guidance_usage_glimro',
    'show_guidance_note',
    'd2d_tooltip',
    'edit_quantity_tooltip',
  ])
    preferences.set(seen, true)
})

/** Opens the page for two products: 135.000đ of rice and 129.000đ of meat. */
async function openCheckout(args: CheckoutArguments = {}, ...faults: RequestHandler[]) {
  quantitiesInCart.clear()
  // The cart counts by product_id, but the page is opened with product_hash, so both are taken
  // from the same good. A name that finds nothing is left out.
  const productHashes = ['Gạo thơm', 'Thăn bò'].flatMap((name) => {
    const [good] = findGoods(name)
    if (good) quantitiesInCart.set(good.product_id, 1)
    return good ? [String(good.product_hash)] : []
  })
  // The faults come first because msw lets the first matching handler answer.
  const answers = answerWith(
    ...faults,
    ...cartAnswers,
    ...checkoutAnswers,
    ...orderAnswers,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  // The cart page lies below, so that the checkout has something to close onto.
  rootNavigator.restart(<p>Giỏ hàng</p>, { name: 'CartPage' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Not awaited: the promise settles only when the page closes, with what it hands back. The args
  // come last, so a test can replace the products or the station.
  const closed = openPage('ogCheckout', { productHashes, reqStationCode: 'HN0042', ...args })
  // Filters at each call, so it counts whatever has been sent up to then.
  const sent = (path: string) => answers.requests.filter(({ url }) => url.includes(path))
  return { ...answers, closed, sent, urls: (path: string) => sent(path).map(({ url }) => url) }
}

/**
 * Exact, since "Thanh toán" would otherwise match "Hủy thanh toán" too.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Retries until the amount is there, so it also serves as the wait for the server's answer.
 */
const total = (amount: string) =>
  expect.element(page.getByTestId('grand_total_label')).toHaveTextContent(amount)
const topPage = (name: string) => expect.poll(() => rootNavigator.top?.name).toBe(name)

/** The payment's own pages, as they close. */
async function chooseVoucher(voucherCode: string) {
  await topPage('VoucherPage')
  const voucherInfo = VoucherInfo.make({ promotionVoucher: { voucherCode } })
  // The voucher travels through the cache, and the pop carries nothing.
  checkoutCache.update((cache) => ({ ...cache, checkoutInfo: { voucherInfo } }))
  rootNavigator.pop()
}
async function chooseMethod(method: Partial<PaymentMethodEntity>) {
  // The button bears the name of the present method, so this works only while the wallet is
  // chosen.
  await button('Ví Tirsel').click()
  await topPage('ogPaymentMethod')
  const currentPaymentMethod = PaymentMethodEntity.make({ ...method, isSelected: true })
  // Unlike the voucher, the method is the result of the pop.
  rootNavigator.pop(PaymentInfo.make({ currentPaymentMethod }))
}
const zaloPay = { paymentType: 6, paymentMethod: 21 }

test('from the cart to a paid order: every choice lasts until the order, which is saved once', async () => {
  const { sent, urls } = await openCheckout({ ref: 'og_cart' })
  await total('264.000đ')
  // Delivery adds 15.000đ: 264.000 + 15.000 = 279.000.
  await button('Giao tận nơi').click()
  await total('279.000đ')
  // Points take off 125.000đ, which is still below half of the goods, 132.000đ.
  await page.getByRole('switch', { name: 'Dùng tối đa Glimro' }).click()
  await total('154.000đ')
  await button('Chọn/nhập mã').click()
  await chooseVoucher('TUOI20')
  // Half of what the goods cost now is the most that points can pay.
  await total('137.000đ')
  // With the voucher the goods cost 264.000 − 20.000 = 244.000đ, so points pay at most 122.000đ:
  // 244.000 + 15.000 − 122.000 = 137.000. The second click must not make a second order; the
  // bloc's saveOrder answers nothing while it is busy or once an order is made.
  await button('Thanh toán').dblClick()
  await topPage('ogCheckoutResult')

  expect(sent('save-order')).toHaveLength(1)
  expect(sent('save-order')[0]?.body).toMatchObject({
    req_glimro_amount: 122_000,
    is_auto_rewards: true,
    current_voucher: { promotion_voucher: { voucher_code: 'TUOI20' } },
    req_list_carrier: { d2d: { is_selected: true } },
  })
  expect(walletAnswer).toHaveBeenCalledOnce()
  expect(urls('success')).toEqual([expect.stringContaining('code=200')])
  const names = (await eventsAt(host)).map(([, name]) => name)
  expect(names).toEqual(expect.arrayContaining(['og_view_check_out', 'og_checkout_confirmation', 'purchase']))
})

test('while the points are explained, nothing behind can be reached; then the buyer sees who gets the order', async () => {
  await page.viewport(320, 568)
  // Has to be set before the page opens, because the bloc picks its tooltip in the constructor.
  preferences.set('show_guidance_usage_glimro', false)
  await openCheckout()
  const hint = page.getByRole('dialog', { name: 'Hướng dẫn' })
  await expect.element(hint).toBeVisible()
  const isBehind = () => button('Thanh toán').element().closest('[inert]') !== null
  expect(isBehind()).toBe(true)
  await userEvent.keyboard('{Tab}')
  // Expects null, not undefined, so something must have the focus, and it must lie outside the
  // inert part.
  expect(document.activeElement?.closest('[inert]')).toBeNull()
  await userEvent.keyboard('{Escape}')
  await expect.element(hint).not.toBeInTheDocument()
  expect(isBehind()).toBe(false)
  await expect.element(page.getByText('Thông tin nhận hàng')).toBeInViewport()
})

test('ZaloPay is opened again, then given up: the order stays, unpaid', async () => {
  const { sent, urls } = await openCheckout()
  await total('264.000đ')
  await chooseMethod(zaloPay)
  // Waits until the new method has come back from the server. While that request runs, saveOrder
  // would do nothing.
  await expect.element(button('ZaloPay')).toBeVisible()
  await button('Thanh toán').click()
  await button('Tiếp tục bằng ZaloPay').click()
  // Once from paying and once from the button; neither call ever gets an answer.
  await vi.waitFor(() => expect(zaloPayAnswer).toHaveBeenCalledTimes(2))
  rootNavigator.back()
  await button('Hủy thanh toán').click()
  await topPage('ogCheckoutResult')
  // No dialog or sheet of the payment is left on the stack.
  expect(rootNavigator.state.map(({ kind }) => kind)).toEqual(['page', 'page', 'page'])
  // The "&" matters: without it, code=200 would match as well.
  expect(urls('success')).toEqual([expect.stringContaining('code=2&')])
  expect(sent('save-order')).toHaveLength(1)
})

test('without network at the moment of saving, the buyer is told to look first', async () => {
  const { add, sent } = await openCheckout()
  await total('264.000đ')
  // From here on every request fails: the save, and the look-ups that follow it.
  add(http.all('*', () => HttpResponse.error()))
  // The order is looked for several times.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await button('Thanh toán').click()
  // Nine seconds in all. The async steps let a failed look-up settle and set the next timer before
  // the clock moves on.
  for (const seconds of [1, 2, 3, 3]) await vi.advanceTimersByTimeAsync(seconds * 1000)
  vi.useRealTimers()
  await expect.element(page.getByRole('dialog', { name: 'Chưa nhận được phản hồi' })).toBeVisible()
  // Requests that failed are counted too, so this shows that the order isn't sent again by itself.
  expect(sent('save-order')).toHaveLength(1)
})

/**
 * The note also steers the sandbox: the tests that use it add no failing handler of their own.
 */
const writeNote = async (note: string) => {
  await button('Thêm ghi chú').click()
  await page.getByRole('textbox').fill(note)
  await button('Lưu').click()
  await expect.element(page.getByText(note)).toBeVisible()
}

const cash = { paymentType: 1, paymentMethod: 1 }

test.each([
  ['is still to be paid', {}, /^Thanh toán trong/],
  ['is paid in cash', cash, 'Hàng đang được chuẩn bị cho bạn.'],
])('an order whose answer got lost is found, and tells itself that it %s', async (_, method, told) => {
  // The page of an order needs the order detail answers, which openCheckout doesn't include by
  // itself.
  const { sent, urls } = await openCheckout({}, ...orderDetail)
  await total('264.000đ')
  if ('paymentType' in method) await chooseMethod(method)
  await writeNote('mất mạng')
  await button('Thanh toán').click()
  await topPage('ogOrderDetail')
  await expect.element(page.getByText(told)).toBeVisible()
  expect(sent('save-order')).toHaveLength(1)
  // The buyer lands on the order itself, so no result is asked for and no wallet opens, even where
  // it is still to be paid.
  expect(urls('success')).toEqual([])
  expect(walletAnswer).not.toHaveBeenCalled()
})

test('who doesn’t know what became of an order is asked before the same goods are ordered again', async () => {
  const { add, sent } = await openCheckout()
  await total('264.000đ')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Fails once only, so the second save reaches the sandbox. The first never did, so looking for
  // the order finds nothing.
  add(http.post('*/save-order', () => HttpResponse.error(), { once: true }))
  await button('Thanh toán').click()
  for (const seconds of [1, 2, 3, 3]) await vi.advanceTimersByTimeAsync(seconds * 1000)
  vi.useRealTimers()
  await button('Đóng').last().click()
  await button('Thanh toán').click()
  await expect.element(page.getByRole('dialog', { name: 'Đặt hàng lại?' })).toBeVisible()
  // The question has to come before the second request, not after it.
  expect(sent('save-order')).toHaveLength(1)
  await button('Đặt lại').click()
  await topPage('ogCheckoutResult')
  expect(sent('save-order')).toHaveLength(2)
})

/** Something to be answered later. */
function held<T>() {
  // A placeholder only until the promise is made: its executor runs at once, so what is returned
  // is the real resolve.
  let answer: (value: T) => void = () => {}
  const promise = new Promise<T>((resolve) => {
    answer = resolve
  })
  return { promise, answer }
}

/** Taps "Thanh toán"; the order is saved with `saving.answer`. */
async function beginOrder() {
  const { add, sent } = await openCheckout()
  await total('264.000đ')
  const saving = held<undefined>()
  // In msw a handler that gives undefined passes the request on, so answering with undefined lets
  // the sandbox save the order as usual.
  add(http.post('*/save-order', () => saving.promise))
  await button('Thanh toán').click()
  // Makes sure that whatever the test does next falls into the time of saving.
  await expect.poll(() => sent('save-order')).toHaveLength(1)
  return { sent, saving }
}

test('an order is paid and shown although the app sends its route while it is being saved', async () => {
  const { sent, saving } = await beginOrder()
  // Going back is refused while the order is being saved.
  rootNavigator.back()
  expect(rootNavigator.top?.name).toBe('ogCheckout')
  // Stands for the app's route: no page matches, so none is spared by the condition.
  rootNavigator.popUntil(() => false)
  saving.answer(undefined)
  await topPage('ogCheckoutResult')
  expect([sent('save-order').length, walletAnswer.mock.calls.length]).toEqual([1, 1])
})

test('who has left the module while an order was saved gets no wallet over the app', async () => {
  const { saving } = await beginOrder()
  closing.send()
  saving.answer(undefined)
  // Waits for the saving to end. Checked earlier, the wallet would be uncalled in any case.
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  expect(walletAnswer).not.toHaveBeenCalled()
})

test('a wallet that keeps silent holds nobody: the cart is loaded anew, and the server is asked for the result', async () => {
  const { closed, urls } = await openCheckout()
  await total('264.000đ')
  const wallet = held<object>()
  walletAnswer.mockReturnValue(wallet.promise)
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(walletAnswer).toHaveBeenCalled())
  appInFront.update(false)
  await button('Quay lại').click()
  // The order exists although it isn't known to be paid, so whoever opened the page has to load
  // the cart anew.
  expect(await closed).toEqual({ backFromCheckout: true, reloadCart: true })
  expect(urls('success')).toEqual([])

  // Faked before the app comes to the front, so that the wait begun by that runs on the fake
  // clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  appInFront.update(true)
  vi.advanceTimersByTime(4000)
  vi.useRealTimers()
  await expect.element(page.getByText('Thanh toán chưa thành công')).toBeVisible()
  // The late answer still counts and turns the failure on the page into a success.
  wallet.answer({ error_code: '1' })
  await expect.element(page.getByText('Đặt hàng thành công')).toBeVisible()
})

test('who has seen in the shop’s words that an order is paid isn’t told again when the wallet answers', async () => {
  const { urls } = await openCheckout()
  await total('264.000đ')
  const wallet = held<object>()
  walletAnswer.mockReturnValue(wallet.promise)
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(walletAnswer).toHaveBeenCalled())
  // Marks the order as paid in the sandbox, while the wallet itself stays silent.
  Object.assign(orders[0] ?? {}, { isPaid: true })
  appInFront.update(false)
  appInFront.update(true)
  // The clock is real here, so the time limit has to be longer than the wait before the result is
  // asked for.
  await expect.element(page.getByText('Đặt hàng thành công'), { timeout: 8000 }).toBeVisible()
  wallet.answer({ error_code: '1' })
  // That nothing more is sent can't be polled for, so a second request gets some time to show up.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(urls('success')).toHaveLength(1)
})

test('a payment in ZaloPay counts although the app sends its route before ZaloPay answers', async () => {
  const { urls } = await openCheckout()
  await total('264.000đ')
  const payment = held<object>()
  zaloPayAnswer.mockReturnValue(payment.promise)
  await chooseMethod(zaloPay)
  await expect.element(button('ZaloPay')).toBeVisible()
  await button('Thanh toán').click()
  // The route must arrive while the payment is open, not before it has begun.
  await expect.element(button('Hủy thanh toán')).toBeVisible()
  rootNavigator.popUntil(() => false)
  payment.answer({ zpPaymentStatus: 'success' })
  await topPage('ogCheckoutResult')
  expect(urls('success')).toEqual([expect.stringContaining('code=200&')])
})

test('who hasn’t chosen a way to pay sees where', async () => {
  await openCheckout()
  await total('264.000đ')
  await button('Ví Tirsel').click()
  await topPage('ogPaymentMethod')
  rootNavigator.pop(PaymentInfo.make())
  // Only in the document, since it may be scrolled out of view.
  await expect.element(button('Chọn phương thức')).toBeInTheDocument()
  // Moves the payment section away, so that the page itself has to bring the warning into view.
  document.querySelector('.overflow-y-auto')?.scrollTo(0, 0)
  await button('Thanh toán').click()
  const warning = page.getByText('Bạn cần chọn phương thức thanh toán trước.')
  await expect.element(warning).toBeInViewport({ ratio: 1 })
})

test('what was sold out at the last moment leaves the order, which can be made then', async () => {
  const { sent } = await openCheckout()
  await writeNote('hết hàng')
  await button('Thanh toán').click()
  await button('Cập nhật đơn').click()
  // Shown by reloadWithoutSoldOut once the new checkout has been taken, so the next tap finds the
  // bloc free.
  await expect.element(page.getByText('Cập nhật thành công')).toBeVisible()
  await button('Thanh toán').click()
  await expect.element(page.getByRole('dialog', { name: 'Sản phẩm vừa hết hàng' })).toBeVisible()
  // A refused order doesn't count as made, so the second tap sends another. The note is still on
  // the checkout, so that one is refused as well.
  expect(sent('save-order')).toHaveLength(2)
})

test('a result that doesn’t come is asked for again, and no purchase is told before', async () => {
  const { add, sent } = await openCheckout()
  await total('264.000đ')
  add(http.get('*/checkout/success/*', () => HttpResponse.error(), { once: true }))
  await button('Thanh toán').click()
  await expect.element(page.getByText('Không lấy được kết quả thanh toán')).toBeVisible()
  // Reads the events anew at each call, before and after the retry.
  const purchases = async () => (await eventsAt(host)).filter(([, name]) => name === 'purchase')
  expect(await purchases()).toEqual([])
  await button('Thử lại').click()
  await topPage('ogCheckoutResult')
  // The list has to match in length, so there is exactly one purchase, worth 135.000 + 129.000.
  expect(await purchases()).toMatchObject([
    ['googleAnalytics', 'purchase', { value: 264_000, items: [{ quantity: 1 }, { quantity: 1 }] }],
  ])
  // The retry asks for the result only.
  expect(sent('save-order')).toHaveLength(1)
})

test('an order to buy again that can’t be looked up is looked up again, and a refusal closes the page', async () => {
  // Only the first look-up fails. The page didn't open with it, so the retry runs the whole
  // repurchase again.
  const fault = http.get('*/order/repurchase/*', () => HttpResponse.error(), { once: true })
  const { closed } = await openCheckout({ isRepurchase: true, orderNumber: '404' }, fault)
  await button('Thử lại').click()
  // The sandbox doesn't know the order.
  await button('Bỏ qua').click()
  // No order was tried, so the cart can stay as it is.
  expect(await closed).toEqual({ backFromCheckout: true, reloadCart: false })
})
