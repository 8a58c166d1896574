import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { sampleCheckout } from 'sandbox/testing/sample-checkout'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { fail, ok } from '@/platform/result/result'
import { type Checkout, confirm } from '../frame/checkout'
import { openOrders } from './open-orders'

beforeAll(async () => {
  router.addSubRouter({ pageFor: ({ url }) => <p>{url}</p> })
  await Promise.all([
    import('./confirm/confirm-page'),
    import('./result/result-page'),
    import('@/common/payment/payment-source-screen'),
  ])
})

// Who leaves a result is loaded anew, which must not reach into the next test.
afterEach(async () => {
  vi.useRealTimers()
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

const refused = (code: string, message: string) =>
  HttpResponse.json({ error: { status: 0, message, error_code: code } })
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/** A buyer with a linked wallet in the utilities; `wallet` answers what they do there. */
async function open(wallet: () => unknown = () => ({ error_code: '1' })) {
  redeemPayment.clear()
  for (const order of openOrders.open()) order.settle()
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: wallet },
  })
  rootNavigator.restart(<p>Tiện ích</p>, { address: 'https://zorvo.example/tien-ich/' })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const closeDialog = () => page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
const answers = [...buyer, ...payments, ...redeem, ...catalogue]

test('a refused order, then a slow one: one order, one way to the wallet, and its result', async () => {
  const host = await open()
  let finishOrder = () => {}
  const { requests, add } = answerWith(...answers)
  const sent = (path: string) => requests.filter(({ url }) => url.endsWith(path))
  add(http.post('*/pay_process', () => refused('100', 'Nguồn tiền này không dùng được.'), { once: true }))
  void confirm(sampleCheckout())
  await button('Thanh toán').click()
  await button('Đã hiểu').click()
  await page.getByRole('button', { name: 'Ví Tirsel' }).click()
  await expect.element(button('Thanh toán')).toBeEnabled()

  add(
    http.post('*/pay_process', async () => {
      await new Promise<void>((resolve) => {
        finishOrder = resolve
      })
      return good({ order_id: 'DG7', transferData: { TransactionId: 'T7' } })
    }),
  )
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(sent('pay_process')).toHaveLength(2))
  const prices = sent('get_fees').length
  const force = { force: true }
  await userEvent.click(page.getByText('Thay đổi'), force)
  await userEvent.click(page.getByText('Chọn/nhập mã'), force)
  await userEvent.click(button('Thanh toán'), force)
  expect(rootNavigator.state).toHaveLength(2)

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const results = [
    () => good({ status: 'inprogress', maxReloadCount: 3, reloadInterval: 5 }),
    () => HttpResponse.error(),
    () => good({ status: 'success', title: 'Đã có vé', maxReloadCount: 0, showBottomSheet: true }),
  ]
  add(http.post('*/payment/v3/checkouts/order', () => (results.shift() ?? HttpResponse.error)()))
  let findGifts = () => {}
  const giftsFound = new Promise<void>((resolve) => {
    findGifts = resolve
  })
  add(http.get('*/statistics/v1/gifts', () => giftsFound))
  finishOrder()
  await vi.waitFor(() => expect(host.callsOf('actionGoToTirsel')).toHaveLength(1))
  for (const left of [2, 1, 0]) {
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(results).toHaveLength(left)
    })
    if (left > 0) await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  }
  await expect.element(page.getByRole('heading', { name: 'Đã có vé' })).toBeVisible()
  void rootNavigator.push(<p>Trợ giúp</p>)
  await expect.element(page.getByText('Trợ giúp')).toBeVisible()
  findGifts()
  await vi.advanceTimersByTimeAsync(5000)
  expect(page.getByText('Quà tặng cho bạn').query()).toBeNull()
  rootNavigator.pop()
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1000)
    expect(page.getByText('Quà tặng cho bạn').query()).not.toBeNull()
  })
  expect(host.callsOf('actionGoToTirsel')).toMatchObject([{ 0: { params: { TransactionId: 'T7' } } }])
  expect([sent('pay_process').length, sent('get_fees').length]).toEqual([2, prices])

  // What was understood then opens nothing now.
  rootNavigator.restart(<p>Tiện ích</p>)
  void confirm(sampleCheckout())
  await expect.element(button('Thanh toán')).toBeEnabled()
  expect(rootNavigator.state).toHaveLength(2)
})

test('a wallet that doesn’t open leads to the order', async () => {
  await open(() => {
    throw new Error('No wallet')
  })
  answerWith(...answers)
  void confirm(sampleCheckout())
  await button('Thanh toán').click()
  await button('Kiểm tra').click()
  await expect.element(page.getByText('Đã nhận thanh toán')).toBeVisible()
})

test('as long as nobody knows whether an order is paid, the same isn’t ordered again unasked', async () => {
  await open(() => ({ error_code: '480' }))
  const { requests, add } = answerWith(...answers)
  add(http.post('*/payment/v3/checkouts/order', () => good({ status: 'fail', title: 'Chưa thanh toán' })))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  void confirm(sampleCheckout())
  await button('Thanh toán').click()
  await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  const isTold = () => openOrders.open().map(({ what }) => what.isTold === true)
  expect(isTold()).toEqual([false])
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1000)
    expect(page.getByText('Chưa thanh toán').query()).not.toBeNull()
  })
  // The buyer has seen it: the next module needn't tell them.
  expect(isTold()).toEqual([true])
  rootNavigator.pop()
  void confirm(sampleCheckout())
  await button('Thanh toán').click()
  await expect.element(page.getByText('Thanh toán lại?')).toBeVisible()
  expect(requests.filter(({ url }) => url.endsWith('pay_process'))).toHaveLength(1)
})

test('new prices are paid only when the buyer agrees to them', async () => {
  await open()
  answerWith(...answers)
  const pay: Checkout['pay'] = async ({ newPrices }) =>
    newPrices?.totalAmount === 270_000
      ? fail({ kind: 'refused', code: '', message: 'Đã đồng ý', answer: {} })
      : fail({
          kind: 'priceChanged',
          code: '02',
          message: 'Giá đã đổi',
          dataError: { totalAmount: 270_000 } as never,
        })
  void confirm(sampleCheckout({ pay }))
  await button('Thanh toán').click()
  await button('Đồng ý').click()
  await expect.element(page.getByText('Đã đồng ý')).toBeVisible()
})

test('a code that is held for other services doesn’t touch an order without codes; a refused one stops any other', async () => {
  await open()
  const { requests } = answerWith(...answers)
  redeemPayment.hold({ couponCode: 'HETLUOT' })
  const order = { orderId: 'DG1', orderStatus: 1 }
  void confirm(sampleCheckout({ takesCodes: false, pay: async () => ok(order as never) }))
  await button('Thanh toán').click()
  await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  expect(requests.filter(({ url }) => url.includes('redeem'))).toEqual([])
  expect(redeemPayment.state).toMatchObject({ id: 'HoldingCode', couponCode: 'HETLUOT' })

  rootNavigator.pop()
  void confirm(sampleCheckout())
  await expect.element(page.getByText(/đổi hoặc xoá mã để thanh toán/)).toBeVisible()
  await expect.element(button('Thanh toán')).toBeDisabled()
  await page.getByRole('button', { name: 'Xoá mã ưu đãi' }).click()
  await expect.element(button('Thanh toán')).toBeEnabled()
})

const held = () => ({
  until: Date.now() + 60_000,
  endMessage: 'Phiên đặt vé này đã hết hạn.',
  label: 'Chọn lại ghế',
  to: 'tien-ich',
})

test('a phone that has slept tells at once that the seats are no longer held', async () => {
  await open()
  answerWith(...answers)
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: Date.now() })
  void confirm(sampleCheckout({ hold: held() }))
  await expect.element(page.getByRole('timer')).toHaveTextContent('01:00')
  // Timers stand still meanwhile.
  vi.setSystemTime(Date.now() + 3_600_000)
  await vi.advanceTimersByTimeAsync(1000)
  await expect.element(page.getByText('Phiên đặt vé')).toBeVisible()
})

test('when the seats are no longer held, the buyer is led back, but first learns how their payment ended', async () => {
  await open()
  answerWith(...answers)
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: Date.now() })
  let finish = () => {}
  const pay: Checkout['pay'] = () =>
    new Promise((resolve) => {
      finish = () => resolve(fail({ kind: 'timeout' }))
    })
  void confirm(sampleCheckout({ pay, hold: held() }))
  await expect.element(page.getByRole('timer')).toHaveTextContent('01:00')
  await button('Thanh toán').click()
  await vi.advanceTimersByTimeAsync(61_000)
  expect(page.getByText('Phiên đặt vé').query()).toBeNull()
  finish()
  await expect.element(page.getByText('Chưa rõ kết quả đặt hàng')).toBeVisible()
  await vi.advanceTimersByTimeAsync(1000)
  await closeDialog()
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(10)
    expect(page.getByText('Phiên đặt vé').query()).not.toBeNull()
  })
  vi.useRealTimers()
  await button('Chọn lại ghế').click()
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
})
