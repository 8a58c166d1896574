/*
 * Runs the order page in a browser against a fake host and mocked services, and checks both what
 * the buyer sees and what was sent. Each test goes through `openOrder`, which sets up the fakes,
 * restarts the navigator and opens the page. It hands back the host, the order and a filter over
 * the recorded requests. The order object is shared with the mocked answers, so a test that
 * changes it changes what the next load shows. Checks that something did not happen come after a
 * visible sign that the step is over.
 */
import { HttpResponse, http } from 'msw'
import checkoutAnswers from 'sandbox/answers/grocery/checkout'
import coreAnswers, { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import orderAnswers, { detailOf } from 'sandbox/answers/grocery/order-detail'
import type { Order } from 'sandbox/answers/grocery/order-store'
import { addUnpaidOrder } from 'sandbox/answers/grocery/sample-orders'
import stations from 'sandbox/answers/grocery/station'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { loadPages } from 'sandbox/testing/load-pages'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation, stationCode } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
// Loaded with the test's file, the pages take no time of the first test.
import './cancel/order-cancel-page'
import './order-detail-page'

// The top-level await ends before the first test starts, so loading the station search doesn't eat
// into a test's waiting time.
await loadPages('searchStation')

// Session and chosen station live in modules and outlast a test, so they are put back before each
// one. The station test relies on HN0042 being the buyer's own station at the start.
beforeEach(() => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
})

interface Options {
  /**
   * Left out, a new unpaid order is added. Tests that need another state pass in an order they
   * have altered beforehand.
   */
  order?: Order
  /** What the order's service says instead. */
  changes?: JsonObject
  /**
   * Handlers that go before the usual ones, for a single service that should fail or refuse.
   */
  answers?: Parameters<typeof answerWith>
}

/**
 * Opens the page and returns once the order number is visible, so the first `/order/detail/`
 * request has been answered by then. That is why tests that expect one reload count two such
 * requests. The opening itself isn't awaited; the visible number is the sign to go on.
 */
async function openOrder({ order = addUnpaidOrder(), changes, answers = [] }: Options = {}) {
  const host = fakeHost({
    '/geolocator': {
      isLocationServiceEnabled: true,
      checkPermission: 2,
      getCurrentPosition: { latitude: 21.0337, longitude: 105.8195 },
    },
    '/channel/og': { actionChooseGrelbyStation: null, getCurrentAddress: {} },
    '/permissions': { check: 'granted' },
  })
  // Handlers run from special to general, because msw takes the first one that matches. `changes`
  // are laid over the order's answer at the top level only, so a key such as `order_feedback`
  // replaces the whole value. `detailOf(order)` runs on each request and so sees later changes to
  // the order.
  const services = answerWith(
    ...answers,
    ...(changes ? [http.get('*/order/detail/*', () => ogAnswer({ ...detailOf(order), ...changes }))] : []),
    ...orderAnswers,
    ...coreAnswers,
    ...checkoutAnswers,
    ...stations,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  // A page beneath the order gives the back button somewhere to return to; the cancel test closes
  // the order page that way.
  rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogOrderDetail', { orderNumber: order.number })
  await expect.element(page.getByText(order.number, { exact: true })).toBeVisible()
  const requestsTo = (path: string) => services.requests.filter(({ url }) => url.includes(path))
  return { host, order, requestsTo }
}

/**
 * With a string the whole name must match, so a button with a countdown in its name needs either
 * the exact time or a pattern.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

/**
 * Leaves any question that follows unanswered, so that the test can choose between yes and no.
 * `last()` settles it when several buttons bear the station's name.
 */
async function chooseStation(name: string) {
  await button('Thay đổi điểm nhận hàng').click()
  await button(name).last().click()
}

test('a new station becomes the buyer’s own only once its question is answered with yes', async () => {
  const { host, requestsTo } = await openOrder()
  const told = () => host.callsOf('actionChooseGrelbyStation')
  await chooseStation('Siêu thị mini Thái Hà')
  await button('Giữ điểm cũ').click()
  // One request from opening the page and one made after the old station was kept.
  await expect.poll(() => requestsTo('/order/detail/')).toHaveLength(2)
  expect(told()).toEqual([])
  expect(stationCode()).toBe('HN0042')

  await chooseStation('Siêu thị mini Thái Hà')
  await button('Vẫn đổi').click()
  await expect.element(page.getByText('Đổi điểm nhận hàng thành công.')).toBeVisible()
  await expect.poll(told).toEqual([[{ grelby_station_info: expect.objectContaining({ code: 'HN0088' }) }]])
  // Three requests for two tries. Each try first goes out with `confirm_update: false` and brings
  // back the question; the no ends the first try there, and the yes sends the same station again
  // with `true`. As `toMatchObject` also compares the length of arrays, a fourth request would
  // fail the test.
  expect(requestsTo('/order/update/').map(({ body }) => body)).toMatchObject([
    { station_code: 'HN0088', confirm_update: false },
    { station_code: 'HN0088', confirm_update: false },
    { station_code: 'HN0088', confirm_update: true },
  ])
})

test('a refused station changes nothing, and the buyer hears why', async () => {
  const { host } = await openOrder()
  await chooseStation('Sách và Hoa')
  await expect.element(page.getByText(/không có tủ mát/)).toBeVisible()
  // Checked after the reason is visible, when the refusal has been handled; any earlier, an empty
  // list would prove nothing.
  expect(host.callsOf('actionChooseGrelbyStation')).toEqual([])
})

// `HttpResponse.error()` is a failed connection, not a refusal, so the page can't know whether the
// station was changed. It has to load the order a second time, and must not send the update again.
test('a new station whose answer got lost is looked up', async () => {
  const { requestsTo } = await openOrder({
    answers: [http.post('*/order/update/*', () => HttpResponse.error())],
  })
  await chooseStation('Sách và Hoa')
  await expect.element(page.getByText('Có chút lỗi nhỏ')).toBeVisible()
  await expect.poll(() => requestsTo('/order/detail/')).toHaveLength(2)
  expect(requestsTo('/order/update/')).toHaveLength(1)
})

test('a cancelled order is loaded anew, and the home when the page closes', async () => {
  const { requestsTo } = await openOrder()
  const reloadHome = vi.fn()
  const stop = pubSub.reloadHome.listen(reloadHome)
  // The real clock runs in this test, so the five minutes may already show as 04 and some seconds.
  await button(/^Hủy đơn \(0[45] : \d\d\)$/).click()
  // The two buttons differ in where the tone mark sits: `Hủy đơn` stands on the order page, `Huỷ
  // đơn` on the cancel page. Keep the spellings apart, or the wrong button is looked for.
  const send = button(/^Huỷ đơn/)
  // Five characters, below the ten that the message asks for, so the button stays disabled and
  // nothing is sent.
  await page.getByRole('textbox').fill('Đổi ý')
  await expect.element(page.getByText('Vui lòng nhập ít nhất 10 ký tự bạn nhé.')).toBeVisible()
  await expect.element(send).toBeDisabled()
  // Long enough to be sent, but the mocked service turns this reason down. The cancel page stays
  // open with its button working, and the next reason goes through.
  await page.getByRole('textbox').fill('Tôi không cho phép chờ lâu')
  await send.click()
  await expect.element(page.getByText('Đơn hàng đã được giao cho tài xế.')).toBeVisible()
  await page.getByRole('textbox').fill('Tôi đặt nhầm hàng')
  await send.click()

  await expect.element(page.getByText('Hủy thành công đơn hàng')).toBeVisible()
  await expect.element(page.getByText('Đơn hàng đã bị hủy.')).toBeVisible()
  expect(requestsTo('/order/detail/')).toHaveLength(2)
  // The order page has loaded itself anew by now, but the home is told only after the back button
  // closes the page.
  expect(reloadHome).not.toHaveBeenCalled()
  await expect.element(page.getByRole('heading', { name: 'Hủy đơn hàng' })).not.toBeInTheDocument()
  await button('Quay lại').click()
  await expect.poll(() => reloadHome.mock.calls).toHaveLength(1)
  // `pubSub` is shared by all tests, so the listener is taken off again.
  stop()
})

test('a cancellation whose answer got lost is looked up as the buyer turns back', async () => {
  const { order } = await openOrder({
    answers: [
      http.post('*/order/cancel', () => {
        // The order is cancelled before the connection fails, as if only the answer were lost.
        // Turning back must therefore load the order again to show that it is cancelled.
        order.isCancelled = true
        return HttpResponse.error()
      }),
    ],
  })
  await button(/^Hủy đơn/).click()
  await page.getByRole('textbox').fill('Tôi đặt nhầm hàng')
  await button(/^Huỷ đơn/).click()
  await expect.element(page.getByText('Server Failure')).toBeVisible()
  await button('Trở lại').click()
  await expect.element(page.getByText('Đơn hàng đã bị hủy.')).toBeVisible()
})

test('every clock loses exactly the time that the module slept', async () => {
  const start = Date.now()
  // Only `Date` is faked, and it stands still until it is set; the timers keep running. A
  // countdown that merely counted its ticks would show the wrong time after a jump, while one that
  // reads the clock is right.
  vi.useFakeTimers({ toFake: ['Date'], now: start })
  await openOrder()
  await expect.element(page.getByText('Thanh toán trong 00 : 01 : 30')).toBeVisible()
  await button('Hủy đơn (05 : 00)').click()
  // From 300 seconds, 20 gone leave 280, which is 04 : 40, and 40 gone leave 260, which is 04 :
  // 20. Back on the order page the time to pay has lost the same 40 seconds, from 90 down to 50.
  for (const [seconds, left] of [
    [20, '04 : 40'],
    [40, '04 : 20'],
  ] as const) {
    vi.setSystemTime(start + seconds * 1000)
    await expect.element(button(`Huỷ đơn (${left})`)).toBeVisible()
  }
  await button('Trở lại').click()
  await expect.element(button('Hủy đơn (04 : 20)')).toBeVisible()
  await expect.element(page.getByText('Thanh toán trong 00 : 00 : 50')).toBeVisible()
  await expect.element(button('Thanh toán')).toBeVisible()

  await button('Hủy đơn (04 : 20)').click()
  await expect.element(button('Huỷ đơn (04 : 20)')).toBeVisible()
  // Exactly the end of the five minutes, and long past the 90 seconds for paying, which is why the
  // pay button is gone further down.
  vi.setSystemTime(start + 300_000)
  await page.getByRole('dialog', { name: 'Đã hết thời gian hủy đơn' }).getByRole('button').click()
  await button('Hủy đơn (00 : 00)').click()
  await expect.element(page.getByText(/không thể hủy nữa/)).toBeVisible()
  await expect.element(button('Thanh toán')).not.toBeInTheDocument()
  // Running out of time closes the cancel page but leaves the order page open.
  expect(rootNavigator.top?.name).toBe('ogOrderDetail')
})

test('an action that is refused is told, and the order still stands', async () => {
  const order = Object.assign(addUnpaidOrder(), { isPaid: true, cancellableUntil: 0 })
  await openOrder({ order, answers: [http.post('*/order/confirm-received', () => ogRefusal(''))] })
  await button('Đã nhận hàng').click()
  await expect.element(page.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible()
  // A refused action is told in a message; the content isn't replaced by the view for a failed
  // load.
  await expect.element(page.getByText(order.number, { exact: true })).toBeVisible()
})

test('who has received an order is asked for a rating once, and sees the order as received', async () => {
  addPages('ogOrderRating')
  const order = Object.assign(addUnpaidOrder(), { isPaid: true, cancellableUntil: 0 })
  await openOrder({ order })
  await button('Đã nhận hàng').click()
  const sheet = page.getByRole('dialog', { name: 'Đánh giá đơn hàng' })
  await sheet.getByRole('button', { name: 'Đóng' }).click()
  await expect.element(page.getByText('Chúc bạn ngon miệng!')).toBeVisible()
  // A second sheet would come by itself, so a fixed wait is needed: the check for its absence
  // would pass at once if made too early.
  await new Promise((resolve) => setTimeout(resolve, 3500))
  await expect.element(sheet).not.toBeInTheDocument()
})

test('a new receiver is sent unless the name is a brand’s, and a package tells where its days are changed', async () => {
  const { requestsTo } = await openOrder({ changes: { package_message: { message: 'Đổi ngày trong gói.' } } })
  const write = async (name: string) => {
    await button('Thay đổi người nhận').click()
    await page.getByRole('textbox', { name: 'Tên người nhận' }).fill(name)
    await button('Xong').click()
    await expect.element(button('Xong')).not.toBeInTheDocument()
  }
  await write('Cửa hàng Zorvo')
  await expect.element(page.getByText('Họ tên không được bao gồm tên thương hiệu.')).toBeVisible()
  await write('Trần Văn Long')
  await expect.element(page.getByText(/^Trần Văn Long - /)).toBeVisible()
  // Two names were written but one request went out, so the brand's name was stopped before
  // sending.
  expect(requestsTo('/order/update/').map(({ body }) => body)).toMatchObject([
    { receive_name: 'Trần Văn Long' },
  ])

  // The package's message comes in place of the list of days, as `changeDay` looks at it first.
  await button(/Nhận hàng ngày mai/).click()
  await expect.element(page.getByText('Đổi ngày trong gói.')).toBeVisible()
})

test('a complaint begins with what the server tells to do', async () => {
  const feedback = { title: 'Khiếu nại', description: 'Gọi <a href="tel:0240000000">tổng đài</a> bạn nhé.' }
  // Without `is_redirect` the complaint opens a sheet with the server's HTML, and a tap on its
  // link goes to the host's `launch`.
  const { host } = await openOrder({ changes: { order_feedback: feedback } })
  await button('Gửi khiếu nại').click()
  const sheet = page.getByRole('dialog', { name: 'Khiếu nại' })
  await sheet.getByText('tổng đài').click()
  await expect.poll(() => host.callsOf('launch')).toEqual([[{ url: 'tel:0240000000' }]])
  await sheet.getByRole('button', { name: 'Đã hiểu' }).click()
  await expect.element(sheet).not.toBeInTheDocument()
})

test('the app takes a complaint', async () => {
  const { host } = await openOrder({
    changes: {
      order_feedback: { title: 'Khiếu nại', is_redirect: true },
      order_button: { button_feedback: { value: 'zorvo://complaint' } },
    },
  })
  // With `is_redirect` set, the same button opens the deep link that came with `button_feedback`,
  // handed to the host.
  await button('Gửi khiếu nại').click()
  await expect.poll(() => host.callsOf('actionShowDeepLink')).toEqual([[{ deeplink: 'zorvo://complaint' }]])
})
