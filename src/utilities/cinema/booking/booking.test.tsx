/*
 * Runs the booking of cinema tickets in a browser, from the choice of tickets through the seats to
 * a paid order, with host and service both faked. A common opening brings each test to the ticket
 * choice for a showing tomorrow; from there the tests tap as a buyer would. They cover a ticket
 * without a price, gestures on the seat map, and an order that is refused once and then paid.
 * Handlers added within a test go before the common answers, and a handler meant for one use gives
 * way to them afterwards.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import cinemaOrders, { soldSeats } from 'sandbox/answers/utilities/cinema-orders'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { showingTomorrow } from 'sandbox/testing/cinema-order'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { drag, line, touch } from '@/common/ui/scroll/finger'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { openPage } from '../../base/utility-pages'

beforeAll(async () => {
  // Any address that leads out of these pages is shown as plain text, so leaving them needs no
  // real page.
  router.addSubRouter({ pageFor: ({ url }) => <p>{url}</p> })
  // These modules are loaded lazily in use; fetching them first keeps the time out of the waits in
  // the tests.
  await Promise.all([
    import('./ticket-choice-page'),
    import('./seats-page'),
    import('../cinema-service'),
    import('../../base/paying/confirm/confirm-page'),
    import('../../base/paying/result/result-page'),
  ])
})

// Who leaves a result is loaded anew, which must not reach into the next test.
afterEach(async () => {
  // The pages go first, then the user is loaded anew and awaited, so that the next test starts
  // with nothing under way.
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const row = (name: string) => page.getByRole('listitem', { name, exact: true })

/** A buyer with a linked wallet, before the tickets for a showing. */
async function open() {
  const host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/permissions': { check: 'granted' },
    '/local_notifications': { initialize: true, schedule: null },
    event: { addEvent: 'event-1', isEventExisted: false },
  })
  const service = answerWith(...buyer, ...redeem, ...help, ...catalogue, ...cinemaOrders, ...payments)
  // The sold seats live in the module of the answers and outlast a test, so what one test has
  // bought must be cleared for the next.
  soldSeats.clear()
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The page is opened only after the navigator is rendered, and the wait for a row makes sure
  // that the tickets have come before a test goes on.
  void openPage('cinemaTicketChoice', { order: showingTomorrow })
  await expect.element(row('Vé người lớn')).toBeVisible()
  return { ...service, host }
}

test('a ticket without a price can’t be had, and two of the next are proposed', async () => {
  const { add } = await open()
  // The first ticket has no price, so its add button must be disabled, and the proposed two fall
  // to the second.
  const data = [{ typeName: 'Vé trẻ em' }, { typeName: 'Vé sinh viên', typePrice: 50_000 }]
  add(http.post('*/tickets/ticket_type', () => HttpResponse.json({ error: { status: 1 }, data })))
  // Opened once more, because the page from the common opening was answered before the new handler
  // was there.
  void openPage('cinemaTicketChoice', { order: showingTomorrow })
  await expect.element(row('Vé sinh viên').getByLabelText('Số lượng')).toHaveTextContent('2')
  await expect.element(row('Vé trẻ em').getByRole('button', { name: 'Thêm' })).toBeDisabled()
})

test('a drag and a double tap across free seats leave the choice as it is', async () => {
  await open()
  await button('Tiếp tục').click()
  await button('Ghế B5').click()
  await button('Ghế B6').click()
  await expect.element(page.getByText('B5, B6')).toBeVisible()

  // Measured anew at each call, since the seat moves and grows with the zoom.
  const seatBox = () => button('Ghế C5').element().getBoundingClientRect()
  const { x, y, width: size } = seatBox()
  // Ten pixels in from the corner of the seat, so that the touch surely lands on it and the place
  // of the corner can be foretold after zooming.
  const seat = { x: x + 10, y: y + 10 }
  await drag(line(seat, { x: seat.x + 60, y: seat.y + 40 }))
  /** A busy machine may part the two taps too long. */
  const doubleTap = async (place: typeof seat, width: number) => {
    // The width before any tap tells a map that hasn't reacted from one that is already zooming.
    const before = seatBox().width
    await vi.waitFor(
      async () => {
        // The taps are repeated only while the width has changed by less than a pixel. Otherwise a
        // retry during the zoom would tap again and turn it back.
        if (Math.abs(seatBox().width - before) < 1)
          for (const _ of [1, 2]) {
            await touch('touchStart', place)
            await touch('touchEnd')
          }
        // Throws until the zoom has come to its end, which makes waitFor try again every 200 ms,
        // for 15 seconds at most.
        expect(seatBox().width).toBeCloseTo(width)
      },
      { timeout: 15_000, interval: 200 },
    )
  }
  // What lies under the finger is five times as large, and still there.
  await doubleTap(seat, 5 * size)
  const { left, top } = seatBox()
  // The finger was 10 pixels from the corner; five times as large, that makes 50, so the corner
  // lies 50 to the left and above. A precision of -1 allows a deviation of less than 5 pixels.
  expect([left, top]).toEqual([seat.x - 50, seat.y - 50].map((pixels) => expect.closeTo(pixels, -1)))
  // A second double tap at the same place brings the map back to its first size.
  await doubleTap(seat, size)
  // Nor does a place without a seat cost one.
  await doubleTap({ x: 187, y: seat.y - 110 }, 5 * size)
  // Neither the drag nor any of the taps has added or removed a seat.
  await expect.element(page.getByText('B5, B6')).toBeVisible()
})

test('seats that are gone are chosen anew; a paid order comes into the calendar once', async () => {
  const { requests, add, host } = await open()
  // The bodies of all requests whose address contains the path, in the order they were sent.
  const bodiesOf = (path: string) => requests.filter(({ url }) => url.includes(path)).map(({ body }) => body)
  await row('Vé ghế đôi (2 người)').getByRole('button', { name: 'Thêm' }).click()
  await row('Combo đôi').getByRole('button', { name: 'Thêm' }).click()

  // Goes from the ticket choice to the payment, so it has to start on that page both times. The
  // details of the fee are awaited before the email is filled in and the order paid.
  const chooseSeats = async (...wanted: readonly string[]) => {
    await button('Tiếp tục').click()
    for (const code of wanted) await button(`Ghế ${code}`).click()
    await button('Tiếp tục').click()
    await expect.element(button('Thanh toán')).toBeEnabled()
    await button('Chi tiết thanh toán').click()
    await expect.element(button('Chi tiết phí dịch vụ')).toBeVisible()
    await page.getByLabelText('Email nhận mã vé').fill('mai@thu.example')
    await button('Thanh toán').click()
  }
  const refusal = { error: { status: 0, message: 'Ghế C5 vừa có người đặt.', error_code: '2' } }
  // Refuses the first reservation alone; the second attempt reaches the ordinary answer.
  add(http.post('*/cinema/2.0/reservations/*', () => HttpResponse.json(refusal), { once: true }))
  await chooseSeats('C5', 'C6', 'H2')
  // Leads back to the ticket choice, where the quantities must still be those from before the
  // refusal.
  await button('Chọn lại ghế').click()
  await expect.element(row('Vé ghế đôi (2 người)').getByLabelText('Số lượng')).toHaveTextContent('1')
  await expect.element(row('Combo đôi').getByLabelText('Số lượng')).toHaveTextContent('1')

  let polls = 0
  add(
    http.post('*/payment/v3/checkouts/order', async ({ request }) =>
      HttpResponse.json({
        error: { status: 1 },
        data: {
          _id: readMap(await request.json()).orderId,
          status: 'success',
          reloadInterval: 1,
          maxReloadCount: 3 - ++polls,
          metadata,
        },
      }),
    ),
  )
  await chooseSeats('B5', 'B6', 'H3')
  await expect.element(page.getByText('PHIM1')).toBeVisible()
  // Waits for the last poll, as a second calendar entry could come from any answer after the
  // first.
  await vi.waitFor(() => expect(polls).toBe(3))
  // Exactly one entry, though three answers reported success. It ends 125 minutes after the start,
  // the length of the film in the metadata.
  expect(host.callsOf('addEvent')).toEqual([
    expect.objectContaining({
      title: showingTomorrow.film.name,
      from: start,
      to: start + 125 * 60_000,
      alert: 60,
    }),
  ])
  expect(host.callsOf('schedule')).toHaveLength(1)
  // One for each attempt: the refused order and the paid one.
  expect(bodiesOf('tickets/add')).toHaveLength(2)
  // The last reservation is the paid one. Tapping H3 alone has also taken H4, the other half of
  // the double seat, so four seats are sent for three taps. The sum comes to 451,200.
  expect(bodiesOf('cinema/2.0/reservations/').at(-1)).toMatchObject({
    customerEmail: 'mai@thu.example',
    sessionId: 7,
    bookingData: {
      userSessionId: 'giu-ve-1',
      seats: ['B5', 'B6', 'H3', 'H4'].map((code) => ({ code, status: 9999 })),
      concessions: [{ id: 2, quantity: 1 }],
    },
    // And the fee of the payment.
    totalAmount: 2 * 75_000 + 190_000 + 109_000 + 2200,
  })
})

/**
 * The time of the showing is read at UTC+7, so the expected start doesn't depend on the time zone
 * of the machine.
 */
const start = Date.parse(`${showingTomorrow.showing.time}+07:00`)
const metadata = {
  film: { filmName: 'Rồng lửa', filmNameVn: 'Rồng lửa', filmDuration: 125 },
  ticketCode: 'PHIM1',
}
