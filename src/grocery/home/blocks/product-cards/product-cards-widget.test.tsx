/*
 * Checks how product cards and the cart keep in step, in two scenes: one product shown in two
 * blocks at once, and a card restored from the cache of an earlier opening. Both open blocks built
 * by cards() against sandbox answers and press their buttons through tap(). The cart is shared
 * state outside the page, so it is emptied before each test.
 */
import cart from 'sandbox/answers/grocery/cart'
import { quantitiesInCart } from 'sandbox/answers/grocery/goods'
import homeBlocks from 'sandbox/answers/grocery/home-blocks'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Locator } from 'vitest/browser'
import { savedCart } from '@/grocery/cart/saved-cart'
import { openBlocks } from '../open-blocks'

// One holds the sandbox's quantities, the other the cart the app keeps; clearing only one would
// let them disagree from the start.
beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
})

const cards = (text_name: string, collection: string) => ({
  type: 'ProductCardsWidget',
  path: '/api/v2/product/collection/list',
  params: `collection=${collection}`,
  title: { text_name },
})

/** Faster than the driver's own clicks. */
async function tap(button: Locator) {
  await expect.element(button).toBeInTheDocument()
  const element = button.element()
  if (element instanceof HTMLElement) element.click()
  // Leaves the page a moment to react, since a step can change which buttons the card offers to
  // the next tap.
  await new Promise((resolve) => setTimeout(resolve, 10))
}

test('cards of two blocks agree on what the cart holds; each product is sent once', async () => {
  const { screen, requests } = await openBlocks([cards('Bán chạy', 'all'), cards('Giá tốt', 'cheap')], {
    answers: [...cart, ...homeBlocks],
  })
  const banana = screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  const carrot = screen.getByRole('article', { name: 'Cà rốt Đà Lạt gói 500g' })
  await tap(banana.first().getByRole('button', { name: 'Thêm vào giỏ' }))
  await tap(banana.first().getByRole('button', { name: 'Thêm' }))
  await tap(banana.last().getByRole('button', { name: 'Thêm' }))
  await tap(carrot.last().getByRole('button', { name: 'Thêm vào giỏ' }))
  // Two taps in the first block and one in the second make 3, and both cards must show it.
  await expect.element(banana.first().getByLabelText('Số lượng')).toHaveTextContent('3')
  await expect.element(banana.last().getByLabelText('Số lượng')).toHaveTextContent('3')

  const updates = () =>
    requests.flatMap(({ method, url, body }) => (method === 'POST' && url.endsWith('/cart') ? [body] : []))
  // The three banana taps end up as one request with the final 3, the carrot's as another with 1.
  await vi.waitFor(() => expect(updates()).toHaveLength(2), 2000)
  expect(updates()).toMatchObject([{ item: { product_id: '10112', quantity: 3 } }, { item: { quantity: 1 } }])
})

test('a card from the last opening takes over the present cart before the buyer adds to it', async () => {
  const line = { cartType: 'normal', finalPrice: 27_500, hash: '', prices: [], isFridgeProduct: false }
  const blocks = [cards('Bán chạy', 'all')]
  const options = { answers: [...cart, ...homeBlocks] }
  const { screen } = await openBlocks(blocks, options)
  const banana = screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  await expect.element(banana).toBeVisible()
  // The first opening is there only to fill the cache that the second one starts from.
  await screen.unmount()

  const again = await openBlocks(blocks, { ...options, isFromCache: true })
  const kept = again.screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  await expect.element(kept.getByRole('button', { name: 'Thêm vào giỏ' })).toBeVisible()
  // The cart changes after the cached card is on screen, so the card must pick up 3; the tap then
  // has to give 3 + 1 = 4, not count on from an empty cart.
  const products = new Map([['10112', { ...line, id: '10112', quantityInCart: 3 }]])
  savedCart.update((saved) => ({ ...saved, products }))
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('3')
  await tap(kept.getByRole('button', { name: 'Thêm' }))
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('4')
})
