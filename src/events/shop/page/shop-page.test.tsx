/*
 * Opens the shop page in a real browser against mocked answers and checks following, the voucher
 * offer, the retry, the search and the cart count. The answers have to be set up before the page
 * is opened. A test's own handlers come ahead of the shared ones, as msw takes the first that
 * matches. Tests that count requests read them from what answerWith returns.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/shop'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'

// Loads the page modules up front, so that the time this takes isn't spent within a single test.
beforeAll(() => Promise.all([import('./shop-page'), import('../tabs/products/shop-products-page')]))

/**
 * Without exact, "Theo dõi Shop" would also match the dialog's "Theo dõi Shop nha".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Takes a function so that each request reads the count of that moment; the last test changes it
 * between two requests.
 */
const cartHolds = (count: () => number) =>
  http.get('*/cart/total', () => HttpResponse.json({ data: { cart_total: count() } }))

test('a refused follow is told as such, and a lost voucher offer isn’t made twice', async () => {
  const { requests } = answerWith(
    http.post('*/mob/user/shop/*', () => HttpResponse.text('0')),
    cartHolds(() => 0),
    ...answers,
  )
  await openEventPage('/shop/lumo')
  // The second tap mustn't send another request, which the count of "/like" further down proves.
  await button('Theo dõi Shop nha').dblClick()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa theo dõi được Shop')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(button('Theo dõi Shop')).toHaveAttribute('aria-pressed', 'false')
  expect(requests.filter(({ url }) => url.endsWith('/like'))).toHaveLength(1)
  expect(requests.filter(({ url }) => url.includes('/shop/voucher/'))).toHaveLength(1)
})

test('a shop that couldn’t be loaded offers another try, and its voucher only then', async () => {
  // The failure is answered once only, so the retry falls through to the shared answers and gets
  // its menu.
  const { requests } = answerWith(
    http.get('*/shop/info/menu', () => new HttpResponse(null, { status: 500 }), { once: true }),
    cartHolds(() => 0),
    ...answers,
  )
  await openEventPage('/shop/lumo')
  // Waiting for this request gives the next check its meaning: before it, a missing dialog would
  // only show that no voucher had been asked for yet.
  await expect.poll(() => requests.some(({ url }) => url.includes('/shop/voucher/'))).toBe(true)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await button('Thử lại').click()
  await expect.element(button('Theo dõi Shop nha')).toBeVisible()
})

test('the search stays open while the browser scrolls, and closes when the buyer does', async () => {
  answerWith(
    cartHolds(() => 0),
    ...answers,
  )
  // This shop offers no voucher.
  await openEventPage('/shop/777?source=merchant_id')
  await button('Tìm trong Shop').click()
  const field = page.getByRole('textbox', { name: 'Tìm trong Shop' })
  await expect.element(field).toHaveFocus()
  await userEvent.keyboard('gốm')
  pageScroller().scrollTo(0, 30)
  await expect.element(field).toHaveValue('gốm')

  // A wheel event stands for the buyer's own scrolling. The scrollTo above sends none, which is
  // why the field outlived it.
  pageScroller().dispatchEvent(new WheelEvent('wheel', { deltaY: 40, bubbles: true }))
  await expect.element(field).not.toBeInTheDocument()
  await button('Tìm trong Shop').click()
  // Only the rest is typed: the "gốm" from before was kept when the field closed, so the search is
  // for "gốm sứ".
  await userEvent.keyboard(' sứ{Enter}')
  await expect.poll(() => rootNavigator.top?.name).toBe('shopProducts')
  await expect.element(page.getByRole('searchbox')).toHaveValue('gốm sứ')
})

test('the cart shows what the app has changed in it', async () => {
  let count = 3
  answerWith(
    cartHolds(() => count),
    ...answers,
  )
  const host = await openEventPage('/shop/lumo')
  await expect.element(page.getByLabelText('Giỏ hàng, 3 sản phẩm')).toBeInTheDocument()
  count = 12
  // The new count shows only after this call has made the page ask again. The label tells all 12,
  // while the badge stops at "9+".
  await host.call('/channel/checkout', 'updateCartShopHome')
  await expect.element(page.getByLabelText('Giỏ hàng, 12 sản phẩm')).toHaveTextContent('9+')
})
