/*
 * Plays the purchase of train tickets in a browser against faked answers, from the list of trains
 * to the held seats. The first test follows seats through a refusal, a hold and their release when
 * the buyer goes back; the second opens an order whose hold is over. Both begin with start, which
 * resets what the tests share and records the requests, so that a test can compare what was asked
 * to be held with what was given back.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import trains, { heldTickets } from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { roundTrip } from 'sandbox/testing/train-trip'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { readList, readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { openPage } from '../base/utility-pages'
import { pageFor } from '../entry'
import { Train } from './train'

// Loads the pages before the first test, so that loading these modules doesn't use up the time in
// which a test waits for an element.
beforeAll(async () => {
  router.addSubRouter({ pageFor })
  await Promise.all([
    import('./train-service'),
    import('./search/train-home-page'),
    import('./search/train-list-page'),
    import('./seats/seats-page'),
    import('./seats/overview-page'),
  ])
})

/**
 * Exact matching matters for plain names only. Trains are found by a pattern, as their labels go
 * on with the times.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const heading = (text: string) => page.getByRole('banner').getByText(text)

/**
 * The held tickets live in a module that the tests share, so they are cleared here along with the
 * navigator's pages.
 */
async function start() {
  fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  const sent = answerWith(...buyer, ...redeem, ...help, ...catalogue, ...trains)
  heldTickets.clear()
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  /** The tickets that were asked to be held, or given up. */
  const tickets = (path: string, key: string) =>
    sent.requests
      .filter(({ url }) => url.endsWith(path))
      .flatMap(({ body }) => readList(body).map((seat) => readMap(seat)[key]))
  // The requests are filtered at each call, so tickets also finds those sent after start has
  // returned.
  return { ...sent, tickets }
}

test('a train is given up for another: all that was held goes back, and the other begins without seats', async () => {
  const { add, tickets } = await start()
  void openPage('trainList', { search: roundTrip })
  // The double tap may open the next list only once: later, one step back from that list has to
  // reach this one again.
  await button(/^Tàu SE5/).dblClick()
  await button(/^Tàu SE4/).click()

  // The seats of the sleeper don't come at first.
  await button('Ghế 4, Chỗ trống').click()
  await button('Tầng 2').click()
  await button('Ghế 56, Chỗ trống').click()
  // Only the first request fails; the retry gets the usual answer.
  add(http.post('*/train/1.0/seat', () => HttpResponse.error(), { once: true }))
  await button('Toa 3').click()
  await button('Thử lại').click()
  await button('Giường 2, Chỗ trống').click()

  // Of the three, the first can be held; the second has just been sold.
  add(
    http.post(
      '*/ticket/add_multiple',
      async ({ request }) => {
        // Seats are sent in the order in which they were chosen: 4, 56, then bed 2. The answer
        // says nothing of the third.
        const [first, second] = readList(await request.json()).map((seat) => readMap(seat).seatTicketId)
        // The tickets come inside a refusal, where holdSeats still reads them: status 2 marks the
        // second as refused, and its description becomes the message.
        return HttpResponse.json({
          error: { status: 0 },
          data: [
            { TicketId: first, Status: 1, Description: 'Giữ chỗ thành công' },
            { TicketId: second, Status: 2, Description: 'Chỗ 56 toa 1 đã có người mua' },
          ],
        })
      },
      { once: true },
    ),
  )
  await button('Tiếp tục').click()
  await expect.element(page.getByText('Chỗ 56 toa 1 đã có người mua')).toBeVisible()
  await button('OK').click()
  // Wagon 1 with seat 4 and wagon 3 with bed 2, run together as text: only the refused seat 56 is
  // gone from the choice.
  await expect.element(page.getByRole('region', { name: 'Chỗ đã chọn' })).toHaveTextContent(/^Toa 14Toa 32/)
  await button('Giường 6, Chỗ trống').click()
  await button('Tiếp tục').click()

  await expect.element(heading('Chọn chỗ chiều về')).toBeVisible()
  // The hold lasts ten minutes and has just begun; the pattern leaves up to ten seconds for a slow
  // run.
  await expect.element(page.getByRole('timer')).toHaveTextContent(/^(10:00|09:5\d)$/)
  expect(heldTickets.size).toBe(3)
  await button('Ghế 1, Chỗ trống').click()
  // Going back from the seats of the way back gives up those held for the way there.
  expect(rootNavigator.back()).toBe(true)
  await expect.element(heading('Chọn chỗ chiều đi')).toBeVisible()
  await expect.element(button('Ghế 4, Chỗ trống')).toBeVisible()
  expect(heldTickets.size).toBe(0)
  // Both attempts are in here, so seats kept from the first appear twice, and the second entry is
  // seat 56.
  const held = tickets('add_multiple', 'seatTicketId')
  const refused = held[1]
  // Sets ignore the repeated tickets. The refused one was never held, so it must not be given
  // back.
  expect(new Set(tickets('delete_multiple', 'ticketId'))).toEqual(
    new Set(held.filter((ticket) => ticket !== refused)),
  )

  rootNavigator.back()
  await expect.element(heading('Chọn chuyến tàu về')).toBeVisible()
  rootNavigator.back()
  await button(/^Tàu SE7/).click()
  await button(/^Tàu SE4/).click()
  await expect.element(button('Ghế 4, Chỗ trống')).toBeVisible()
  // The seats chosen on the first train must not reappear on the other.
  await expect.element(page.getByRole('region', { name: 'Chỗ đã chọn' })).not.toBeInTheDocument()
})

test('seats whose time has run out lead to a new search, however the message is closed', async () => {
  await start()
  const leg = { train: Train.make({ code: 'SE5' }), bookingCode: 'DI-1', seats: [] }
  // One millisecond past its end is enough, as a hold counts only while the present is before it.
  void openPage('trainOverview', {
    order: { search: roundTrip, departure: leg, heldUntil: Date.now() - 1 },
  })
  await expect.element(page.getByText(/^Thời gian đặt chỗ đã hết/)).toBeVisible()
  // Closes the message by going back instead of by its button, which has to lead to the search as
  // well.
  rootNavigator.back()
  await button('Tìm chuyến tàu').click()
  // All three complaints together show that the form starts empty, without the trip of the lost
  // order.
  for (const missing of ['ga đi', 'ga đến', 'ngày đi']) {
    await expect.element(page.getByText(`Vui lòng chọn ${missing}`)).toBeVisible()
  }
  await expect.element(page.getByText('Thông tin chuyến tàu đã chọn')).not.toBeInTheDocument()
})
