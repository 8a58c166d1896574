/*
 * Runs the shop page in a real browser against mocked services and checks what the buyer sees
 * together with what was asked for. Handlers given first to answerWith override the sandbox's
 * usual answers for a single test. The tests poll, since pages load as the scroller moves and
 * requests go out some time after a tap.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/shop'
import lists from 'sandbox/answers/events/shop-lists'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller, pullDown } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

// The page modules are imported up front, so that loading them doesn't use up the waiting time of
// the first test.
beforeAll(() => Promise.all([import('../page/shop-page'), import('./products/shop-products-page')]))

const cart = http.get('*/cart/total', () => HttpResponse.json({ data: { cart_total: 0 } }))
const shelf = page.getByRole('region', { name: 'Tất cả sản phẩm' })
const names = () => [...shelf.element().querySelectorAll('h3')].map(({ textContent }) => textContent)
const sorting = (name: RegExp) => shelf.getByRole('button', { name })
/**
 * A scroll by script fires no wheel event, so one is sent by hand. It returns nothing, which lets
 * a poll write scrollOn() ?? value to scroll and then read.
 */
const scrollOn = () => {
  pageScroller().scrollBy(0, 4000)
  pageScroller().dispatchEvent(new WheelEvent('wheel', { deltaY: 40, bubbles: true }))
}

test('a page that failed comes as the buyer scrolls on; a refresh keeps what they have chosen', async () => {
  // Infinity less one is still Infinity, so the second page goes on failing until a number is set
  // below.
  let failures = Number.POSITIVE_INFINITY
  const { requests } = answerWith(
    http.get('*/product/filter', ({ request }) => {
      const isSecond = new URL(request.url).searchParams.get('page') === '2'
      // The count falls only for the second page, as && stops before it for others. Returning
      // undefined passes the request on to the next handler that matches.
      return isSecond && failures-- > 0 ? new HttpResponse('<html>', { status: 502 }) : undefined
    }),
    cart,
    ...lists,
    ...answers,
  )
  const asked = () =>
    requests.filter(({ url }) => url.includes('/product/filter')).map(({ url }) => new URL(url).searchParams)

  await openEventPage('/shop/777?source=merchant_id')
  await expect.element(shelf).toBeInTheDocument()
  const retry = shelf.getByRole('button', { name: 'Thử lại' })
  await expect.poll(() => scrollOn() ?? retry.query()).toBeTruthy()
  // After the refresh the second page fails once more and then succeeds. Nobody taps the retry
  // button, so scrolling alone has to ask again.
  failures = 1
  pageScroller().scrollTo(0, 0)
  pullDown()
  await expect.poll(() => asked().filter((query) => query.get('page') === '1').length).toBe(2)
  await expect.poll(() => scrollOn() ?? names().length).toBe(47)
  // As many different names as names: no page was added twice.
  expect(new Set(names()).size).toBe(47)

  // The first tap chooses the price, which begins with the lowest; its label then says so, and the
  // second tap turns it.
  await sorting(/^Giá/).click()
  await sorting(/^Giá tăng dần/).click()
  await shelf.getByRole('switch').click()
  await expect.poll(() => asked().at(-1)?.get('sale')).toBe('1')
  const before = asked().length
  pageScroller().scrollTo(0, 0)
  pullDown()
  // Exactly one more request: only the chosen list is loaded anew, not those of the sortings seen
  // before.
  await expect.poll(() => asked().length).toBe(before + 1)
  expect(Object.fromEntries(asked().at(-1) ?? [])).toMatchObject({ order: 'desc', sale: '1', page: '1' })
  await expect.element(sorting(/^Giá giảm dần/)).toHaveAttribute('aria-pressed', 'true')
  await expect.element(shelf.getByRole('switch')).toBeChecked()
})

// The first shop has no menu items at all; the second has a tab, but one of its blocks gets an
// empty list and the other comes without content.
test.each([
  ['without tabs', [], 'Không có sản phẩm nào.'],
  [
    'whose blocks are empty',
    [{ type: 'menu_item_home', layout: [{ type: 'top_products', url: '/nothing' }, { type: 'video' }] }],
    'Chưa có gì để hiển thị.',
  ],
])('a shop %s says so', async (_, items, text) => {
  answerWith(
    http.get('*/nothing', () => HttpResponse.json({ status: { code: 0 }, result: { data: [] } })),
    http.get('*/shop/info/menu', () => HttpResponse.json({ status: 1, data: { data: { items } } })),
    cart,
    ...answers,
  )
  await openEventPage('/shop/777?source=merchant_id')
  await expect.element(page.getByText(text)).toBeVisible()
})

test('another search doesn’t wait for the one that hangs', async () => {
  // The promise never settles, so the first search stays open for the rest of the test.
  const { requests } = answerWith(
    http.get('*/search-in-shop', ({ request }) =>
      request.url.includes('treo') ? new Promise<never>(() => {}) : undefined,
    ),
    cart,
    ...lists,
    ...answers,
  )
  await openEventPage('/shop/777?source=merchant_id')
  await page.getByRole('button', { name: 'Tìm trong Shop' }).click()
  await userEvent.keyboard('treo{Enter}')
  // The next search must not start before this one has really gone out, or nothing would be
  // hanging.
  await expect.poll(() => requests.some(({ url }) => url.includes('q=treo'))).toBe(true)
  await page.getByRole('searchbox').fill('đồng & hồ')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Không có kết quả cho từ khóa này')).toBeVisible()
  // A fieldset has the role of a group, so this is the sort bar, which a search without results
  // doesn't get.
  await expect.element(page.getByRole('group', { name: 'Sắp xếp' })).not.toBeInTheDocument()
  await page.getByRole('searchbox').fill('đồng hồ')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('button', { name: /^Đồng hồ thông minh/ }).last()).toBeVisible()
  const query = new URL(requests.findLast(({ url }) => url.includes('search-in-shop'))?.url ?? '')
    .searchParams
  expect(Object.fromEntries(query)).toMatchObject({ q: 'đồng hồ', seller_admin_id: '777', page: '1' })
})
