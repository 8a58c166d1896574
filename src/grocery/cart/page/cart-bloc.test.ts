/*
 * Drives a `CartBloc` against a small fake service that remembers quantities, and checks the rows,
 * the requests and what other parts are told. Most tests load the cart first, then change it by an
 * event or from another page. The saved cart, the ticked products and the products bought together
 * are shared by the whole program, so they are reset around each test.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { productsBuyTogether } from '@/grocery/base/cart/buy-together'
import { syncCart } from '@/grocery/base/cart/cart-topics'
import { clearProductsSelected, savedCart } from '@/grocery/base/cart/saved-cart'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { selectedNewBuyerProduct } from '@/grocery/base/goods/new-buyer-promotion'
import { preferences } from '@/platform/storage/preferences'
import { CartBloc } from './cart-bloc'

type Line = readonly [id: string, quantity: number, more?: object]

/** A service that keeps the cart, by the keys of its answer. */
function serveCart(sections: Record<string, readonly Line[]>) {
  // Kept apart from the sections, so that a posted quantity shows in the next answer. An id listed
  // in two sections has one quantity for both.
  const quantities = new Map(
    Object.values(sections).flatMap((lines) => lines.map(([id, quantity]) => [id, quantity])),
  )
  const { requests } = answerWith(
    http.get('*/api/v1/cart', () => {
      // A product at quantity 0 is left out, but its section's key stays with a list that may be
      // empty.
      const lists = Object.entries(sections).map(([key, lines]) => [
        key,
        lines
          .filter(([id]) => (quantities.get(id) ?? 0) > 0)
          .map(([id, , more]) => ({
            product_id: id,
            product_hash: `h${id}`,
            quantity_in_cart: quantities.get(id),
            quantity: 9,
            final_price: 1000,
            ...more,
          })),
      ])
      return ogAnswer({ ...Object.fromEntries(lists), total_items: 99 })
    }),
    http.post('*/api/v1/cart', async ({ request }) => {
      const { item } = (await request.json()) as { item: { product_id: string; quantity: number } }
      quantities.set(item.product_id, item.quantity)
      return ogAnswer({ ...item, hash: `h${item.product_id}` })
    }),
    http.all('*', () => HttpResponse.error()),
  )
  // Counts changes to the cart alone; other requests, which the service answers with a network
  // error, are left out.
  return { posts: () => requests.filter(({ method, url }) => method === 'POST' && url.endsWith('/cart')) }
}

let cart: CartBloc
beforeEach(() => {
  preferences.clear()
  // Must come before the bloc is built, so that it starts from an empty cart.
  savedCart.update({ products: new Map(), selected: new Map() })
  cart = new CartBloc()
})
afterEach(() => {
  cart.dispose()
  clearProductsSelected()
  productsBuyTogether.update(new Map())
})

/**
 * Titles appear by their type and products by their id, so one list shows both order and grouping.
 */
const rows = () =>
  cart.state.products.map(({ itemType, id }) => (itemType.startsWith('title') ? itemType : id))
/**
 * Takes the first row with the id, which matters when a product stands in two sections.
 */
const productOf = (id: string) => {
  const row = cart.state.products.find((product) => product.id === id)
  if (!row) throw new Error(`There is no ${id}`)
  return row
}
/**
 * Removing is an update to quantity 0.
 */
const remove = (id: string) => cart.add({ kind: 'UpdateQuantityEvent', product: productOf(id), quantity: 0 })

test('a section goes with its last product, and no other does', async () => {
  serveCart({
    unavailable_products_fridge: [
      ['cold', 1],
      ['ice', 1],
    ],
    available_products: [['ordinary', 1]],
    unavailable_products: [['gone', 1]],
  })
  await cart.add({ kind: 'FetchCartEvent' })
  const left = ['titleNormal', 'ordinary', 'titleDisable', 'gone']
  expect(rows()).toEqual(['titleColdStorage', 'cold', 'ice', ...left])
  await remove('cold')
  expect(rows()).toEqual(['titleColdStorage', 'ice', ...left])
  await remove('ice')
  // Once the cold section is gone, 'ordinary' stays but 'titleNormal' goes too, while the sold-out
  // section keeps its title.
  expect(rows()).toEqual(['ordinary', 'titleDisable', 'gone'])
  await remove('gone')
  expect(rows()).toEqual(['ordinary'])
})

test('a product that can be bought and is sold out as well keeps its two rows apart', async () => {
  serveCart({ available_products: [['A', 2]], unavailable_products: [['A', 2, { product_hash: 'old' }]] })
  await cart.add({ kind: 'FetchCartEvent' })
  await cart.add({ kind: 'SelectItemEvent', product: productOf('A'), isChecked: true })
  // Both product rows have the id 'A', yet the tick lands on the one with the hash 'hA' and leaves
  // 'old' alone.
  expect(cart.state.products.map(({ itemType, hash, isChecked }) => [itemType, hash, isChecked])).toEqual([
    ['enable', 'hA', true],
    ['titleDisable', 'Tiêu đề', false],
    ['disable', 'old', false],
  ])
})

test('other lists hear what the cart holds, and what it no longer holds', async () => {
  const told: unknown[] = []
  const stop = syncCart.listen((changes) =>
    told.push(changes?.map(({ id, quantityInCart }) => [id, quantityInCart])),
  )
  const line = { cartType: '', finalPrice: 1, prices: [], isFridgeProduct: false }
  // The saved cart still holds 5 of a product that the service no longer lists.
  savedCart.update({
    products: new Map([['old', { ...line, id: 'old', hash: '', quantityInCart: 5 }]]),
    selected: new Map(),
  })
  serveCart({ available_products: [['A', 2]] })
  await cart.add({ kind: 'FetchCartEvent' })
  stop()
  // A single message carries both: the vanished product with 0, and the loaded one with its
  // quantity.
  expect(told).toEqual([
    [
      ['old', 0],
      ['A', 2],
    ],
  ])
})

test('rows follow other pages, which may also bring new ones', async () => {
  const { posts } = serveCart({ available_products: [['A', 1]] })
  await cart.add({ kind: 'FetchCartEvent' })
  const line = { cartType: '', finalPrice: 1000, prices: [], isFridgeProduct: false, isPreOrder: false }
  await updateQuantity({ ...line, id: 'A', hash: 'hA', quantityInCart: 3, pageId: 'og_home' })
  expect(productOf('A').quantityInCart).toBe(3)
  // The one request is that of `updateQuantity` itself; the bloc changes its row without sending
  // another.
  expect(posts()).toHaveLength(1)
  const { loads } = cart.state
  // 'A' already has its row, so this return to the page brings no new load, as the unchanged
  // `loads` below shows.
  cart.resume()
  await updateQuantity({ ...line, id: 'B', hash: 'hB', quantityInCart: 1, pageId: 'og_home' })
  // 'B' has no row yet. Its arrival changes nothing by itself; the cart is loaded again when the
  // page resumes.
  expect([rows(), cart.state.loads]).toEqual([['A'], loads])
  cart.resume()
  await vi.waitFor(() => expect(cart.state.loads).toBe(loads + 1))
})

test('the only ticked product for new buyers gets their price without a question', async () => {
  const forNewBuyers = { cart_type: 'first_shopper_type' }
  const { posts } = serveCart({
    available_products: [
      ['A', 1, forNewBuyers],
      ['B', 1, forNewBuyers],
    ],
  })
  await cart.add({ kind: 'FetchCartEvent' })
  // Two products qualify and neither is ticked, so none has the price yet.
  expect(selectedNewBuyerProduct()).toBe('')
  await cart.add({ kind: 'SelectItemEvent', product: productOf('B'), isChecked: true })
  // The request may go out after the event has completed, hence the wait.
  await vi.waitFor(() => expect(posts()).toHaveLength(1))
  expect(selectedNewBuyerProduct()).toBe('B')
  expect(posts()[0]?.body).toMatchObject({ item: { product_id: 'B', is_apply_priority_promotion: true } })
})

test('messages take turns, none waits twice, and an urgent one comes at once', () => {
  vi.useFakeTimers()
  const { snackBars } = cart
  const shown: (string | undefined)[] = []
  snackBars.subscribe((notice) => shown.push(notice?.message))
  // 'hai' is offered again while it is still waiting, and must appear once.
  for (const message of ['một', 'hai', 'ba', 'hai']) snackBars.show({ type: 'info', message })
  vi.advanceTimersByTime(2000)
  snackBars.show({ type: 'error', message: 'gấp' }, { isForce: true })
  // The clock stands at 2000 + 2999 = 4999 ms, and the urgent message has not yet given way to
  // 'hai'.
  vi.advanceTimersByTime(2999)
  expect(shown).toEqual(['một', 'gấp'])
  vi.advanceTimersByTime(10_000)
  // The filter drops the `undefined` states in which no message stands. 'một', cut short by the
  // urgent one, does not come back.
  expect(shown.filter(Boolean)).toEqual(['một', 'gấp', 'hai', 'ba'])
  expect(snackBars.state).toBe(undefined)
  vi.useRealTimers()
})
