/*
 * Opens the sheet through the real navigator against faked services and follows what the buyer
 * sees and what is requested. It covers buying from a strip, the shared error with its retry, and
 * paths that try to leave the grocery's address. The cart, its faked quantities and the navigator
 * are shared by the tests and are reset before each one.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/grocery/cart'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { quantitiesInCart } from 'sandbox/answers/grocery/goods'
import suggestions from 'sandbox/answers/grocery/suggestions'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { savedCart } from '../cart/saved-cart'
import { groceryAddresses } from '../core/grocery-addresses'

/**
 * Opens the sheet for the given paths and answers with ways to look at its requests and its
 * strips.
 */
async function show(paths: readonly string[], ...answers: Parameters<typeof answerWith>) {
  // The first handler that answers wins, so a test's own answers stand before the common ones. The
  // two at the end make every other request fail.
  const service = answerWith(
    ...answers,
    ...suggestions,
    ...cart,
    http.get('*', () => HttpResponse.error()),
    http.post('*', () => HttpResponse.error()),
  )
  const screen = await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Not awaited, as the tests go on while the sheet is open.
  void openPage('SuggestionProductsSheet', { paths, pageId: 'og_listing', sourcePageId: 'og_home' })
  // Leaves out requests for picture resources, and reads the list anew at each call.
  const asked = () => service.requests.filter(({ url }) => !url.includes('zv_resource'))
  return { screen, asked, strips: screen.getByRole('dialog').getByRole('list') }
}

beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
  rootNavigator.restart(<p>Sản phẩm</p>)
})

test('products are bought from a strip; one without products is left out', async () => {
  const { screen, asked, strips } = await show(
    ['/product/cross-sell?dish=lau', '/product/none'],
    http.get('*/product/none', () => ogAnswer({ list: [] })),
  )
  await expect.element(screen.getByText('nấu lẩu')).toBeVisible()
  // Two paths were given, but the empty one draws no list.
  expect(strips.elements()).toHaveLength(1)
  const card = screen.getByRole('article').first()
  await card.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  // Without an exact match, 'Thêm' would also match 'Thêm vào giỏ'.
  await card.getByRole('button', { name: 'Thêm', exact: true }).click()
  await expect.element(card.getByRole('status')).toHaveTextContent('2')
  const bought = () => asked().filter(({ url, method }) => method === 'POST' && url.endsWith('/cart'))
  // Looks at the last request to the cart and waits for it, because the shown quantity may change
  // before the cart is sent.
  await vi.waitFor(() => expect(bought().at(-1)).toMatchObject({ body: { item: { quantity: 2 } } }))
  // One strip has products, so the path without any must not bring up the error.
  await expect.element(screen.getByRole('button', { name: 'Thử lại' })).not.toBeInTheDocument()
})

test('when no strip can be loaded, one error stands for all, and everything is tried again', async () => {
  // The buyer is told at once, and not once there is a network.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  onTestFinished(() => online.mockRestore())
  // While false, the handler answers undefined and the request falls through to the common
  // suggestions.
  let isBroken = true
  const { screen, strips } = await show(
    ['/product/cross-sell', '/product/cross-sell?dish=lau'],
    http.get('*/product/cross-sell', () => (isBroken ? HttpResponse.error() : undefined)),
  )
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // Both paths fail, yet the button must be there once and not once per strip.
  expect(retry.elements()).toHaveLength(1)
  isBroken = false
  await retry.click()
  // Two lists prove that the one tap loaded both paths again.
  await vi.waitFor(() => expect(strips.elements()).toHaveLength(2))
})

// Each path would lead to another host or climb out of its folder if it were resolved as an
// ordinary link.
test.each([
  '//other.example/list?a=1',
  'https://other.example/list?a=1',
  '/a/../../list?a=1',
  '@other.example/list?a=1',
])('%s is asked for at the grocery’s own address', async (path) => {
  const { asked } = await show([path])
  // waitUntil hands back the first truthy value, here the list of requests once it has one.
  const [request] = await vi.waitUntil(() => asked().length > 0 && asked())
  expect(new URL(request?.url ?? '').origin).toBe(new URL(groceryAddresses.OG_SITE_URL()).origin)
  // The path's own query is kept, and the & shows that further parameters follow it.
  expect(request?.url).toContain('a=1&')
})
