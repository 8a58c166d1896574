/*
 * Walks from the list of bookings to a single ticket in a real browser, against sandbox answers.
 * It covers the retry after a failed request, the order of the ways, and which passengers get a
 * document button.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import trainOrders from 'sandbox/answers/utilities/train-orders'
import trains from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { openPage } from '../../base/utility-pages'

test('the bookings come at the second try, the way there first, and a way leads to its tickets', async () => {
  // The host answers with a signed-in user, from whom the request for bookings gets its token.
  fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  const { add } = answerWith(...buyer, ...help, ...trains, ...trainOrders)
  // Fails one request only, so the retry below reaches the ordinary answer.
  add(http.post('*/booking_history', () => HttpResponse.error(), { once: true }))
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  void openPage('trainTickets')
  // The button can be found only after the first request has failed.
  await page.getByRole('button', { name: 'Thử lại' }).click()

  const booking = page.getByRole('article').filter({ hasText: 'Đặt vé thành công' })
  // The pattern holds only if SE7, the way there, stands before SE4.
  await expect.element(booking).toHaveTextContent(/SE7.*SE4/)
  await booking.getByRole('button', { name: /^Tàu SE4/ }).click()
  // The card is a region named by its heading, which on this page is the trip.
  const ticket = page.getByRole('region', { name: 'Huế - Hà Nội' })
  await expect.element(ticket).toHaveTextContent(/19:20.*TRAN MAI \(001190012345\).*Ngồi mềm điều hòa/)
  // Only one of the two has been issued.
  expect(ticket.getByRole('button', { name: 'Chi tiết vé tàu' }).elements()).toHaveLength(1)
})
