/*
 * Drives the ticket through the real navigator in a browser, with the service's answers faked,
 * from an opened order to asking for a service, buying luggage and coming back after a payment.
 * Each test starts with openOrder, which resets the user and the navigator and returns the fake
 * service. Through that a test adds handlers of its own and reads the requests sent. The order
 * page is the only one on the stack at first, so a stack of length 1 means that the buyer is on
 * the ticket.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import flights from 'sandbox/answers/utilities/flight'
import orders from 'sandbox/answers/utilities/orders'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { pageFor } from '../../entry'
import type { FlightOrder } from '../flight-order'
import { lastPaidFlight } from '../flight-order-requests'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  // Importing the pages up front keeps the time of their loading out of the waits within the
  // tests.
  await Promise.all([
    import('../../base/paying/confirm/confirm-page'),
    import('../booking/payment-page'),
    import('../flight-service'),
    import('./ticket-page'),
    import('./ways-page'),
    import('./more-luggage-page'),
  ])
})

const button = (name: string | RegExp) => page.getByRole('button', { name })

/** Opens the order of a ticket for two, one of whom has a bag. */
async function openOrder() {
  const service = answerWith(...buyer, ...help, ...redeem, ...catalogue, ...flights, ...orders, ...payments)
  fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/preferences': { setBool: null },
  })
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const url = 'https://profile.zorvo.example/don-hang-tien-ich/OH20'
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The booking code shows that the ticket has arrived; tests may look for its buttons from here
  // on.
  await expect.element(page.getByText('Mã đặt chỗ: KX7P2M')).toBeVisible()
  return service
}

test('a service that can’t be asked for says so, one that is refused says why, and a free one leads on', async () => {
  const { requests, add } = await openOrder()
  // One answer for each tap on the refund button, used up in this order: no connection, an empty
  // answer, a refusal with a reason, and a permission that leads to a written request.
  const checks = [
    () => HttpResponse.error(),
    // Says nothing at all.
    () => [],
    () => ({ valid: false, warning: { title: ' ', content: 'Vé này không hoàn được.' } }),
    () => ({ valid: true, manual: true }),
  ]
  add(
    http.post('*/check_reschedule', () => {
      // A network error is a Response already and must go out as it is; the other answers get the
      // envelope with status 1 around them.
      const answer = checks.shift()?.()
      return answer instanceof Response ? answer : HttpResponse.json({ error: { status: 1 }, data: answer })
    }),
  )
  const refund = button('Hoàn vé')
  await refund.click()
  await expect.element(page.getByRole('alert')).toBeVisible()
  await refund.click()
  // Two answers left means that the second check was sent. The spinner must be gone as well before
  // the stack is counted, or the test would pass simply because the answer was still on its way.
  await vi.waitFor(() => expect(checks).toHaveLength(2))
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument()
  expect(rootNavigator.state).toHaveLength(1)
  await refund.click()
  // The title in the answer is a mere space, so the dialog is expected under the general title.
  await expect.element(page.getByRole('dialog', { name: 'Thông báo' })).toBeVisible()
  await button('Đã hiểu').click()
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
  await refund.click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('bookingRequest'))
  expect(requests.filter(({ url }) => url.endsWith('check_reschedule')).at(-1)?.body).toEqual({
    reservationId: 'F1',
    serviceId: 5,
    category: 'air-ticket',
  })
})

test('a bag for the one who has none is paid alone, and after its time the buyer is back on the ticket', async () => {
  const { requests, add } = await openOrder()
  await button('Mua thêm hành lý').click()
  await button('Thay đổi hành lý').first().click()
  await expect.element(button('Bà TRAN MAI')).toHaveTextContent('20kg (200.000đ)')
  // The 20kg shown for one passenger were bought before and are no new pick, so there is nothing
  // to pay yet.
  await expect.element(button('Tiếp tục')).toBeDisabled()
  await button('Ông LE VAN NAM').click()
  await button('30kg').click()
  await expect.element(button('Ông LE VAN NAM')).toHaveTextContent('30kg (300.000đ)')

  // The fares are held for ten seconds more.
  vi.useFakeTimers({
    toFake: ['Date', 'setTimeout', 'clearTimeout'],
    now: Date.now() + 15 * 60_000 - 10_000,
  })
  // Registered at once, so that a failure further down doesn't leave the fake clock to the next
  // test.
  onTestFinished(() => void vi.useRealTimers())
  await button('Tiếp tục').click()
  await expect.element(button(/^Thanh toán$/)).toBeEnabled()
  const sent = (path: string) => requests.filter(({ url }) => url.endsWith(path)).at(-1)?.body
  // Only the new bag counts: 300,000, not 500,000 with the 200,000 of the bag already bought.
  expect(sent('get_fees')).toMatchObject({
    productIds: ['air-baggage'],
    totalAmount: 300_000,
    productInfo: { FlightID: expect.stringContaining('HAN.DAD') },
  })
  // Payment is made to fail without an answer, so its result stays unknown and the buyer can step
  // back while the fares are still held.
  add(http.post('*/rqm/v4/orders/pay_process', () => HttpResponse.error()))
  await button(/^Thanh toán$/).click()
  await expect.element(page.getByText('Chưa rõ kết quả đặt hàng')).toBeVisible()
  expect(sent('pay_process')).toMatchObject({
    TotalAmount: 300_000 + 2200,
    itineraryId: 'I1',
    productInfo: { ssrs: [{ ID: 'bag30', Amount: 300_000, passengerId: 'P2' }] },
  })
  rootNavigator.pop()

  // Moves the faked date and timers together past the ten seconds that were left, which ends the
  // hold.
  await vi.advanceTimersByTimeAsync(10_000)
  const message = page.getByText('Phiên mua hành lý này đã hết hạn')
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(10)
    // Exactly one message is expected, even though more than one page of the purchase may be open.
    expect(message.all()).toHaveLength(1)
  })
  // Real time returns before the message is closed, as the steps after it are waited for in the
  // ordinary way.
  vi.useRealTimers()
  await button('Đã hiểu').click()
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
  await expect.element(page.getByText('Mã đặt chỗ: KX7P2M')).toBeVisible()
})

test('who has bought something for a ticket and comes back finds it as it is now', async () => {
  const { add } = await openOrder()
  // From now on the service tells of a new code, so the code on view reveals whether the ticket
  // was fetched again.
  add(
    http.get('*/booking_history/F1', () =>
      HttpResponse.json({
        error: { status: 1 },
        data: { _id: 'F1', PNR: 'NEW123', bookingStatus: 'success' },
      }),
    ),
  )
  // Pushing a page and popping it makes the ticket page resume, which is when it decides about a
  // reload.
  const lookElsewhere = async () => {
    void rootNavigator.push('elsewhere')
    await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(2))
    rootNavigator.pop()
  }
  // With no payment for this ticket the old code must remain; this is the counterpart to the
  // second detour.
  await lookElsewhere()
  await expect.element(page.getByText('Mã đặt chỗ: KX7P2M')).toBeVisible()
  // lastPaidFlight is shared by the whole module and outlives the test, so it is emptied
  // afterwards.
  onTestFinished(() => lastPaidFlight.update(undefined))
  // The order is cut down to the ticket id, which the page compares with its own on return.
  lastPaidFlight.update({
    orderId: 'DG1',
    order: { change: { ticket: { id: 'F1' } } } as FlightOrder,
    fee: undefined,
  })
  await lookElsewhere()
  await expect.element(page.getByText('Mã đặt chỗ: NEW123')).toBeVisible()
})
