/*
 * Walks through a round trip in a real browser, from a shared link to the passengers page and back
 * again. Service answers are simulated, and the page after the list is replaced by a small one
 * that prints the chosen flight numbers. On the way it forces two searches to finish in the wrong
 * order. The steps build on one another: each starts from the page and the chosen flight that the
 * one before left behind.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import calendar from 'sandbox/answers/utilities/calendar'
import catalogue from 'sandbox/answers/utilities/catalogue'
import flights from 'sandbox/answers/utilities/flight'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { pageEntries } from '../../base/utility-pages'
import { pageFor } from '../../entry'
import type { FlightOrder } from '../flight-order'

beforeAll(async () => {
  await Promise.all([import('../flight-service'), import('./flight-home-page'), import('./flight-list-page')])
  pageEntries.set('flightPassengers', { load: async () => ({ default: PassengersPage as never }) })
})

/** Tells which flights it was opened with. */
const PassengersPage = ({ order }: { order: FlightOrder }) => (
  <p>
    Hành khách của {order.departureFlight?.number} và {order.returnFlight?.number}
  </p>
)

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * Looks inside the list of flights only, since a chosen flight's code is also shown in the region
 * for the way out.
 */
const flight = (code: string) =>
  page.getByRole('list', { name: 'Chuyến bay' }).getByRole('button', { name: code })
/**
 * Counted from today, so the searched days lie ahead whenever the test runs.
 */
const day = CalendarDay.today().plus(10)
const text = (day: CalendarDay) => day.format('dd/MM/yyyy')

test('a link’s round trip: a flight there that is gone is chosen anew, and a return flight can be picked twice', async () => {
  fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  const { add } = answerWith(...buyer, ...redeem, ...help, ...catalogue, ...calendar, ...flights)
  const query = `diemdi=HAN&diemden=DAD&ngaydi=${text(day)}&ngayve=${text(day.plus(4))}`
  const url = `https://zorvo.example/tien-ich/ve-may-bay?${query}`
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Choosing the flight there moves on to the return flights; the region above them must then name
  // it.
  await flight('VN200').click()
  await expect.element(page.getByRole('region', { name: 'Chiều đi' })).toHaveTextContent('VN200')

  // Requests are held open here: each one stores its own send function, so the test decides when
  // and in which order they are answered.
  const answers: ((response: Response | undefined) => void)[] = []
  add(
    http.post(
      '*/flight/4.0/airs/search',
      () => new Promise<Response | undefined>((send) => answers.push(send)),
    ),
  )
  // Gives the pairs 0 and 5, then 1 and 6. Waiting for the request before the next tap makes sure
  // that the first stored answer belongs to the earlier tap.
  for (const [place, later] of [5, 6].entries()) {
    await button(day.plus(later).format('dd/MM')).click()
    await vi.waitFor(() => expect(answers).toHaveLength(place + 1))
  }
  const [first, second] = answers
  const departureFlights = [{ FlightNo: '7', TotalAmount: 900_000 }]
  // The later search is answered first, and with flight 7 alone. VN200 is no longer among the
  // flights, so the buyer has a message to agree to.
  second?.(HttpResponse.json({ error: { status: 1 }, data: { departureFlights } }))
  await button('Đồng ý').click()
  // The overtaken search fails only now. Its failure must neither bring the message back nor take
  // flight 7 off the list.
  first?.(new HttpResponse(null, { status: 503 }))
  await expect.element(page.getByText('Chiều đi có thể đã hết chỗ')).not.toBeInTheDocument()
  await expect.element(flight('7')).toBeVisible()

  // Puts the ordinary answers back; otherwise the next search would wait on a held request.
  add(...flights)
  await button(day.plus(1).format('dd/MM')).click()
  await flight('VN200').click()
  // The second round proves that coming back from the passengers page leaves the same return
  // flight open to another tap.
  for (const _ of ['first', 'again']) {
    await flight('VN203').click()
    await expect.element(page.getByText('Hành khách của 200 và 203')).toBeVisible()
    rootNavigator.pop()
    await expect.element(page.getByText('Hành khách của')).not.toBeInTheDocument()
  }

  // The arrow leads back to the flights there; from them it leaves the list.
  await button('Quay lại').last().click()
  await expect.element(flight('VJ201')).toBeVisible()
  await button('Quay lại').last().click()
  await expect.element(button('Tìm vé rẻ')).toBeVisible()
  // One page left means that the list was really removed, not covered by another search page.
  expect(rootNavigator.state).toHaveLength(1)
})
