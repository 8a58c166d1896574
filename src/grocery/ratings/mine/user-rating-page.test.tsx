/*
 * Drives the ratings page in a browser, with a fake host for the login and mocked answers for the
 * server. Each test opens the page through the same helper, then changes the mocked data, the
 * session or the app's visibility and watches what follows. Requests are counted by their address,
 * which shows when a list was loaded anew and when it was left alone.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { appInFront } from '@/platform/navigation/use-route'

// The pages that the tested one leads to.
addPages('ogHomeV2', 'ogOrderRating')

/**
 * An order as the server sends it, in snake case and with its count as a string; 3 products show
 * as "+2".
 */
const order = (order_number: string) => ({
  order_number,
  product_display: { product_name: `Hàng ${order_number}` },
  total_product: '3',
})

/**
 * Opens the page above another one. Without arguments the buyer is signed in and both lists
 * answer.
 */
async function open({
  accessToken = 'token',
  login = false,
  answers = [],
}: {
  accessToken?: string
  /**
   * Whether the host's login succeeds and yields a new token.
   */
  login?: boolean
  /**
   * Handlers tried before the default ones, as the first match answers.
   */
  answers?: readonly RequestHandler[]
} = {}) {
  session.user.update(UserInfo.make({ accessToken }))
  fakeHost({
    '/channel/og': {
      actionLoginEvent: login,
      actionGetUserInfo: login ? { access_token: 'new' } : '',
    },
  })
  // Read anew at each request, so a test can change what the server knows by writing to it.
  const waiting = { orders: ['1', '2'], skip: 0 }
  const services = answerWith(
    ...answers,
    http.get('*/rating/order/await-rating', () =>
      ogAnswer({
        rating_orders: waiting.orders.map(order),
        total: waiting.orders.length,
        skip: waiting.skip,
      }),
    ),
    http.get('*/rating/order/rating-history', () =>
      ogAnswer({ empty_rating: { title: 'Chưa có', action: [{ label: 'Đi chợ' }] } }),
    ),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Not awaited, because the promise settles with the page's result, which comes when it is
  // closed.
  void openPage('ogUserRatingPage')
  const asked = (list: string) => services.requests.filter(({ url }) => url.includes(list)).length
  return { ...services, waiting, asked }
}

const tab = (name: string) => page.getByRole('tab', { name, exact: true })
const card = (number: string) => page.getByRole('article', { name: `Đơn hàng ${number}` })
const top = () => rootNavigator.top?.name

test('an order that was rated leaves the list, and the history is loaded anew', async () => {
  const { waiting, asked } = await open()
  await expect.element(tab('Chờ đánh giá (2)')).toBeVisible()
  await expect.element(card('1')).toHaveTextContent('+2')

  await card('1').getByRole('button', { name: 'Tạm ổn' }).click()
  await expect.poll(top).toBe('ogOrderRating')
  // Closed without a result, the rating page counts as left unrated.
  rootNavigator.pop()
  await new Promise((resolve) => setTimeout(resolve, 700))
  expect([asked('await-rating'), asked('rating-history')]).toEqual([1, 1])

  const whole = card('1').getByRole('button', { name: 'Đánh giá đơn hàng 1' })
  // The button spans the whole card with the stars over its lower part; 60 pixels down the click
  // still lands above them.
  await whole.click({ position: { x: 200, y: 60 } })
  await expect.poll(top).toBe('ogOrderRating')
  // Set before the page closes, so that the coming refresh finds one order less.
  waiting.orders = ['2']
  // A result of any truthy value tells that the order was rated.
  rootNavigator.pop('did_taped_close')
  // The number comes from the server's total, so it falls with the refresh, a second after
  // closing; hence the longer timeout.
  await expect.element(tab('Chờ đánh giá (1)'), { timeout: 3000 }).toBeVisible()
  await expect.element(card('1')).not.toBeInTheDocument()
  expect(asked('rating-history')).toBe(2)

  await tab('Lịch sử đánh giá').click()
  await page.getByRole('button', { name: 'Đi chợ' }).click()
  await expect.poll(top).toBe('ogHomeV2')
})

test('what failed is told in the server’s words and can be tried again', async () => {
  // Answers one request; the retry then falls through to the default handler.
  const busy = http.get('*/rating/order/await-rating', () => ogRefusal('Hệ thống bận'), { once: true })
  const { add, asked } = await open({ answers: [busy] })
  await expect.element(page.getByRole('heading', { name: 'Hệ thống bận' })).toBeVisible()
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(card('2')).toBeVisible()

  add(http.get('*/rating/order/await-rating', () => ogRefusal('Hệ thống bận'), { once: true }))
  // Leaving and coming back makes the page refresh. This third request is refused, yet the orders
  // already shown must stay.
  appInFront.update(false)
  appInFront.update(true)
  await expect.poll(() => asked('await-rating')).toBe(3)
  await expect.element(card('2')).toBeVisible()

  // A buyer without a token who comes back is sent home instead.
  session.user.update(UserInfo.make())
  appInFront.update(false)
  appInFront.update(true)
  await expect.poll(top).toBe('ogHomeV2')
})

test.each([
  [true, 'ogUserRatingPage'],
  [false, 'ogHomeV2'],
])('who isn’t signed in is asked to; after the answer %s stands %s', async (login, name) => {
  const { asked } = await open({ accessToken: '', login })
  // Signed in, the page's name is on top from the start and proves nothing, so a request for the
  // list is awaited instead.
  await expect.poll(() => (login ? asked('await-rating') : top())).toBe(login ? 1 : name)
  expect(top()).toBe(name)
})
