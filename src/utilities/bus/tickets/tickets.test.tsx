/*
 * Walks from the list of tickets to a single one in a real browser, with the service answered by
 * mock handlers. It shows that a failed list can be loaded again, and that a ticket stays readable
 * while its services fail.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import bookings from 'sandbox/answers/utilities/bus-bookings'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { openPage } from '../../base/utility-pages'
import { fetchTicket } from './tickets-api'

// The pages are imported lazily; loading them here keeps that time out of the test's own waits.
beforeAll(() => Promise.all([import('./tickets-page'), import('./ticket-page')]))

test('tickets that couldn’t be loaded aren’t missing; one is shown though nothing can be asked for it yet', async () => {
  fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const { add, requests } = answerWith(...buyer, ...help, ...bookings)
  // The list fails once, and its next request reaches the ordinary answers. The services fail for
  // as long as the test runs.
  add(
    http.get('*/booking_history', () => HttpResponse.error(), { once: true }),
    http.get('*/available_services/:id', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Vé xe</p>)
  void openPage('busTickets')
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await retry.click()
  await page.getByRole('button', { name: 'Chi tiết vé VX7001' }).click()
  await expect.element(page.getByText('51B-123.45')).toBeVisible()
  // This retry is the one of the services, below a ticket that is already shown.
  await expect.element(retry).toBeInTheDocument()

  // What the history has for an order that never became a booking.
  expect(await fetchTicket('null')).toMatchObject({ ok: false })
  // The id is refused before anything is sent.
  expect(requests.some(({ url }) => url.endsWith('/null'))).toBe(false)
})
