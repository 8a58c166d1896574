/*
 * Walks through a bus booking in a browser, with the sandbox answering the requests. The first
 * test goes from a link to a refused payment and back to the list of trips, the second from a
 * ready order to its ticket. Both begin with open, which resets the shared user and navigator and
 * returns add, for answers of the test's own, and sent, for the request bodies so far. The
 * expected sums follow from the sandbox's seats and surcharges.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import bookings, { goods } from 'sandbox/answers/utilities/bus-bookings'
import buses from 'sandbox/answers/utilities/buses'
import calendar from 'sandbox/answers/utilities/calendar'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { busOrder } from 'sandbox/testing/bus-order'
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { confirm } from '../../base/frame/checkout'
import { pageFor } from '../../entry'
import { busCheckout } from './bus-checkout'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  // Imported ahead, so that loading the pages' code doesn't use up the time in which a test waits
  // for an element.
  await Promise.all([
    import('../bus-service'),
    import('../search/bus-home-page'),
    import('../search/bus-trips-page'),
    import('./seats-page'),
    import('./points-page'),
    import('./contact-page'),
    import('../../base/paying/confirm/confirm-page'),
    import('../../base/paying/result/result-page'),
  ])
})

/**
 * exact matters for names given as text, which must then match in full; a regular expression is
 * applied as it is.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/** Of the page on top, whatever its text says of the login. */
const goOn = () =>
  button(/tiếp tục$/i)
    .last()
    .click()
/**
 * Status 1 marks success in the envelope; the refusals further down carry status 0.
 */
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/** A buyer with a linked wallet opens a link of the buses. */
async function open(query: string) {
  fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
  })
  // The user outlives a single test, so each opening puts it back to the state before loading.
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const common = [...buyer, ...redeem, ...help, ...catalogue, ...calendar]
  const service = answerWith(...common, ...buses, ...bookings, ...payments)
  const url = `https://zorvo.example/tien-ich/ve-xe?${query}`
  rootNavigator.restart(pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Filters at each call, so it gives the bodies sent up to then, in the order of the requests.
  const sent = (path: string) =>
    service.requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)
  return { ...service, sent }
}

test('seats, points and a contact make an order; a trip that is sold out leads back to the list', async () => {
  // Counted from the current day, so the link keeps asking for a trip that lies ahead.
  const day = CalendarDay.today().plus(3).format('dd/MM/yyyy')
  const { add, sent } = await open(`diemdi=29_;_HCM&diemden=1290&ngaydi=${day}&nhaxe=101`)
  await button(/^Xe Mây Trắng, /)
    .first()
    .click()
  // Going on without a seat has to stop at a dialog, before any is chosen.
  await goOn()
  await expect.element(page.getByText('Bạn chưa chọn ghế')).toBeVisible()
  await button('Đã hiểu').click()
  await button('Ghế A1, 150.000đ').click()
  await page.getByRole('tab', { name: 'Tầng 2' }).click()
  await button('Ghế B1, 200.000đ').click()
  await expect.element(page.getByText('350.000đ')).toBeVisible()
  await goOn()

  await page.getByRole('radio', { name: /Đón tận nơi/ }).click()
  await page.getByPlaceholder('Nhập địa chỉ').fill('nguyễn')
  await button('85 Nguyễn Huệ, Quận 1').click()
  await goOn()
  await page.getByRole('radio', { name: /Khách sạn/ }).click()
  await goOn()

  await expect.element(page.getByLabelText('Email nhận vé')).toBeVisible()
  // The empty form is refused first; the saved passenger then fills in what was missing.
  await goOn()
  await expect.element(page.getByText('Email không hợp lệ')).toBeVisible()
  await button(/^TRAN THI MAI/).click()
  await goOn()

  await expect.element(button('Thanh toán')).toBeEnabled()
  // The seats cost 150.000 + 200.000 = 350.000. The supplier's part is 10.000 for the service and
  // 20.000 of pickup for each of two seats, so 50.000, and the total is 400.000. The detail names
  // the pickup for one seat.
  expect(sent('/get_fees')[0]).toMatchObject({
    totalAmount: 400_000,
    supplierFee: 50_000,
    detailSupplierFee: { busService: 10_000, pickupFee: 20_000, dropoffFee: 0 },
  })
  const refusals = [
    { status: 0, error_code: '51', message: 'Ngân hàng đang bận.' },
    { status: 0, error_code: '4', message: 'Chuyến xe đã hết chỗ.' },
  ]
  // Each try takes the next refusal off the list. The first leaves a button to try again; the
  // second, with code '4', doesn't.
  add(http.post('*/pay_process', () => HttpResponse.json({ error: refusals.shift() })))
  await button('Thanh toán').click()
  await expect.element(page.getByText('Ngân hàng đang bận.')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(page.getByText('Chuyến xe đã hết chỗ.')).toBeVisible()
  expect(button('Thử lại').query()).toBeNull()
  const booking = { unchargedFee: 60_000, pickup: '85 Nguyễn Huệ, Quận 1', contactPassengerIndex: 0 }
  // Both tries carry the same booking. The 60.000 paid on board is told here and is no part of the
  // 400.000 above.
  expect(sent('/pay_process')).toMatchObject([booking, booking])
  // Held before the click, so that toBe proves the return to the very same entry rather than to a
  // new list. The single search request bears this out.
  const list = rootNavigator.state.find(({ name }) => name === 'busTrips')
  await button('Chọn chuyến khác').click()
  await vi.waitFor(() => expect(rootNavigator.top).toBe(list))
  expect(sent('/bus/search')).toHaveLength(1)
})

test('the status of a paid order stands at once, and its ticket follows', async () => {
  const { add } = await open('')
  // The payment handler fills this in from the booking it receives, and the order handler returns
  // it, so the result page shows the seats that were really sent.
  let metadata = {}
  // One is taken for each request of the order, so the number left tells how many requests have
  // been made.
  const results = [
    { status: 'inprogress', maxReloadCount: 3, reloadInterval: 5 },
    { status: 'success', title: 'Đã có vé', maxReloadCount: 0 },
  ]
  add(
    http.post('*/pay_process', async ({ request }) => {
      const body = (await request.json()) as JsonObject
      metadata = readMap(goods(request.url, body).metadata)
      return good({ order_id: 'DG7', transferData: { TransactionId: 'T7' } })
    }),
    http.post('*/payment/v3/checkouts/order', () =>
      good({ _id: 'DG7', category: 'bus-ticket', metadata, ...results.shift() }),
    ),
  )
  // Starts at the confirm page with a ready order. It isn't awaited, as the test has to go on and
  // use that page.
  void confirm(busCheckout(busOrder))
  await expect.element(button('Thanh toán')).toBeEnabled()
  // Faked once the confirm page is ready, and limited to timeouts; the real ones come back even if
  // the test fails.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  // Each try moves the fake clock on by a second until the asked number of results is left, so the
  // wait between reloads takes little real time.
  const later = (left: number) =>
    vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(results).toHaveLength(left)
    })
  await button('Thanh toán').click()
  await later(1)
  await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  await expect.element(page.getByText('A1, B1')).toBeVisible()
  // The seats are known while the order is in progress, but this text has to wait for success.
  expect(page.getByText('Trước 24 giờ').query()).toBeNull()
  // The second result is fetched by the page's own reload, without a tap.
  await later(0)
  await expect.element(page.getByRole('heading', { name: 'Đã có vé' })).toBeVisible()
  await expect.element(page.getByText(/^Mã đặt chỗ: VX/)).toBeVisible()
  await expect.element(page.getByText('Trước 24 giờ')).toBeVisible()
})
