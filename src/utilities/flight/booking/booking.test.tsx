/*
 * Drives the booking pages in a real browser against faked server answers and a fake host app.
 * `open` sets the shared session, navigation and config state, shows the passenger forms and
 * begins the adult's. Each test then clicks its way on and ends by looking at the recorded
 * requests and the shared blocs. One test goes from typing a name to a payment that is refused
 * once and then outlasts the hold; the other edits and adds saved passengers. Since that state
 * lives in modules, it is reset between tests.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import flights from 'sandbox/answers/utilities/flight'
import help from 'sandbox/answers/utilities/help'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { flightOrder } from 'sandbox/testing/flight-order'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { openPage } from '../../base/utility-pages'
import { flightConfig } from '../flight-config'
import type { FlightOrder } from '../flight-order'
import { keptPassengers } from '../kept-passengers'
import { type Changes, changePassenger } from './passenger-forms'

// Loaded up front, so that opening one of these pages within a test finds its module ready and
// doesn't wait for an import.
beforeAll(async () => {
  await Promise.all([
    import('../../base/paying/confirm/confirm-page'),
    import('../../base/paying/result/result-page'),
    import('./passengers-page'),
    import('./luggage-page'),
    import('./payment-page'),
    import('./saved/saved-passengers-page'),
    import('./saved/saved-passenger-page'),
  ])
})

// Who leaves a payment is loaded anew, which must not reach into the next test.
afterEach(async () => {
  // The first test ends with a faked clock. Real time comes back before the session is asked for
  // again, so that nothing awaited there hangs on a clock nobody moves.
  vi.useRealTimers()
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

/**
 * `exact` bears on names given as strings. A pattern such as `/^LE BINH/` still finds a row whose
 * name goes on after it.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * A section with an `aria-label` has the role of a region, so the title of a `FormCard` is its
 * name here.
 */
const card = (name: string) => page.getByRole('region', { name, exact: true })
const saved = (type: string) => card(type).getByRole('button', { name: 'Sổ khách hàng' })

/** The forms of an order, in which the adult's was begun, with a buyer whose wallet is linked. */
async function open(order: FlightOrder, typed: Changes) {
  // Both blocs outlive a test; without this, passengers or a buyer from an earlier one would show
  // up in the forms.
  keptPassengers.update(undefined)
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const service = answerWith(...buyer, ...redeem, ...catalogue, ...flights, ...help, ...payments)
  const host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
  })
  rootNavigator.restart(<p>Vé máy bay</p>, { address: 'https://zorvo.example/tien-ich/ve-may-bay' })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  flightConfig.update(order.config)
  void openPage('flightPassengers', { order })
  // The forms have to stand before the adult is changed from outside, which spares the tests
  // typing every field.
  await expect.element(saved('Người lớn')).toBeVisible()
  changePassenger(order, { label: 'Adult', index: 0 }, typed)
  return { ...service, host }
}

test('new prices are agreed to, and the hold ends while that is being paid: one order, as it was typed', async () => {
  const order = flightOrder()
  const { requests, add, host } = await open(order, {
    gender: 'Male',
    birthday: new CalendarDay(1990, 6, 5),
    phone: '0901234567',
    email: 'anh@thu.example',
  })
  // Typed as a Vietnamese keyboard does it: unfinished compositions first, then the final text.
  // The request below must hold `NGUYEN`, and `VAN ANH` for `văn  ánh`: capitals, no marks, one
  // space.
  const adult = card('Người lớn')
  await adult.getByLabelText('Họ (').click()
  for (const text of ['N', 'Nguyê', 'Nguyễn'])
    await cdp().send('Input.imeSetComposition', { text, selectionStart: 9, selectionEnd: 9 })
  await cdp().send('Input.insertText', { text: 'Nguyễn' })
  await adult.getByLabelText('Tên đệm').fill('văn  ánh')
  await adult.getByText('Người liên hệ').click()

  // Was saved as a child, and is 13 by now.
  await saved('Trẻ em').click()
  await button(/^LE BINH/).click()
  await expect.element(card('Trẻ em').getByLabelText('Tên đệm')).toHaveValue('BINH')
  await button('Tiếp tục').click()
  await expect.element(card('Trẻ em').getByText('Không hợp lệ')).toBeVisible()
  // Another saved child replaces the refused one, which is why the request ends up with `LE CHI`
  // and the id `p4`.
  await saved('Trẻ em').click()
  await button(/^LE CHI/).click()
  await button('Tiếp tục').click()
  await expect.element(card('Hành lý ký gửi').getByText('Bé gái LE CHI')).toBeVisible()

  // A minute is left.
  const now = (order.heldSince ?? 0) + 14 * 60_000
  // Only the date and timeouts are faked; other timers, such as intervals, run on. The clock
  // starts 14 minutes into the hold.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now })
  await button('Tiếp tục').last().click()
  // Counts anew at each call, so the handler below can tell the first payment from the second.
  const sent = () => requests.filter(({ url }) => url.endsWith('pay_process'))
  const newPrices = { totalAmount: 2_500_000, flightHash: 'f2', feeHash: 'h2', totalMarkup: 90_000 }
  // Does nothing until the second payment arrives and puts its own `resolve` here; that payment
  // then stays open until the test calls it.
  let finish = () => {}
  add(
    http.post('*/pay_process', async () => {
      // The first payment is refused with new prices, which the buyer has to agree to before the
      // second is sent.
      if (sent().length === 1)
        return HttpResponse.json({
          error: { status: 0, message: 'Giá vé đã đổi.' },
          error_code: '02',
          data: newPrices,
        })
      await new Promise<void>((resolve) => {
        finish = resolve
      })
      return HttpResponse.json({
        error: { status: 1 },
        data: { order_id: 'DG7', transferData: { TransactionId: 'T7' } },
      })
    }),
  )
  await button('Thanh toán').click()
  await expect.element(button('Đồng ý')).toBeVisible()
  await vi.advanceTimersByTimeAsync(1000)
  await button('Đồng ý').click()
  // The second payment may depend on faked timeouts, so every try moves the clock a little before
  // it counts.
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(100)
    expect(sent()).toHaveLength(2)
  })
  // From 14:00 the clock has gone on by over a second already; 61 more take it past 15:00, while
  // the second payment is still unanswered. The notice about the hold must not come up over it.
  await vi.advanceTimersByTimeAsync(61_000)
  expect(page.getByText('Phiên đặt vé').query()).toBeNull()
  finish()
  await vi.waitFor(() => expect(host.callsOf('actionGoToTirsel')).toHaveLength(1))
  await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  // Still two: neither the end of the hold nor the late answer led to a further payment.
  expect(sent()).toHaveLength(2)
  // The birthday is taken from the kept forms, so no fixed date has to be written here for the
  // child.
  const [child] = keptPassengers.state?.children ?? []
  // Fields not named here may differ, but the list of passengers must have just these two. Total
  // and `flightHash` are those of the refusal, not of the order as it was opened.
  expect(sent()[1]?.body).toMatchObject({
    TotalAmount: 2_500_000,
    flightHash: 'f2',
    ContactLastName: 'NGUYEN',
    ContactPhone: '0901234567',
    Passengers: [
      { LastName: 'NGUYEN', FirstName: 'VAN ANH', DOB: '1990-06-05', setAsContact: true },
      { LastName: 'LE', FirstName: 'CHI', DOB: String(child?.birthday), id: 'p4' },
    ],
  })
})

test('a saved passenger is changed, one is added after a refusal, and the forms follow', async () => {
  // The adult carries the id `p1`, which ties the form to a saved passenger; the new name can
  // reach it that way at the end.
  const { requests, add } = await open(flightOrder(), { id: 'p1', lastName: 'TRAN' })
  await saved('Người lớn').click()
  await button('Sửa TRAN MAI').click()
  await page.getByLabelText('Họ *').fill('Trịnh')
  await button('Lưu thông tin').click()
  await expect.element(button(/^TRINH MAI/)).toBeDisabled()

  // Used up by one request: the first attempt to add somebody is refused, and the next gets the
  // usual answer.
  add(
    http.put('*/users/passengers', () => HttpResponse.json({ error: { status: 0, message: 'Sổ đã đầy.' } }), {
      once: true,
    }),
  )
  await button('Thêm hành khách').click()
  await button('Lưu thông tin').click()
  await expect.element(page.getByText('Không hợp lệ').first()).toBeVisible()
  // `Họ *` is the label on the page of a saved passenger, while the booking form's begins with `Họ
  // (`, so the two aren't mixed up.
  await page.getByLabelText('Họ *').fill('LY')
  await page.getByLabelText('Tên đệm').last().fill('AN')
  await page.getByLabelText('Ngày sinh *').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Chọn' }).click()
  await button('Lưu thông tin').click()
  await expect.element(page.getByText('Sổ đã đầy.')).toBeVisible()
  await button('OK').click()
  await button('Lưu thông tin').click()
  await expect.element(button(/^LY AN/)).toBeVisible()
  // One for the change to `TRINH`, one refused and one accepted for `LY AN`. Saving the empty form
  // was stopped by its own checks and sent nothing.
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(3)

  await button('Quay lại').last().click()
  await expect.element(card('Người lớn').getByLabelText('Họ (')).toHaveValue('TRINH')
  expect(flightConfig.state?.recentPassengers).toHaveLength(5)
})
