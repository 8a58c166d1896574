/*
 * Runs the cart's quantity updates against a small fake service, from the tap through the saved
 * cart and `syncQuantity` to the requests and back. Fake timers drive the taps, the pause before
 * sending and the service's delays, so the order of answers is fixed to the millisecond. The
 * service logs what it is sent and prices each unit at 9000, which tells its totals from those
 * worked out locally. The saved cart is shared by the tests and therefore emptied before each.
 */
import { delay, HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'
import { ok } from '@/platform/result/result'
import { startFeatures } from '../core/start-features'
import { ProductEntity } from '../goods/product-entity'
import { toUpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { changeQuantity } from '../listing/change-quantity'
import { ProductListingBloc } from '../listing/product-listing-bloc'
import { eventsAt } from '../tracking/events-at'
import { verifyProductsCheckout } from './cart-api'
import { cartNotices } from './cart-notices'
import { syncQuantity } from './cart-topics'
import { fetchCart } from './fetch-cart'
import { clearProductsSelected, savedCart } from './saved-cart'
import { getProductsSelectedFinalPrices, quantityInCart, totalItems } from './saved-cart-totals'
import { updateQuantity } from './update-quantity'

/**
 * By these tiers two units cost 10000 + 12000 = 22000, the total expected before the server has
 * answered.
 */
const tiers = {
  promotion_prices: [
    { price: '10000', buy_limit: '1' },
    { price: '12000', buy_limit: '3' },
  ],
}

const good = (id: string, more: object) =>
  ProductEntity.read({
    product_id: id,
    product_hash: `hash-${id}`,
    quantity: '9',
    tracking_internal: { source_info: `from=${id}` },
    ...more,
  })

const goods = {
  A: good('A', { final_price: '10000', is_support_cold_storage: '1', promotion_info: tiers }),
  B: good('B', { final_price: '5000', cart_type: 'pre_order' }),
  C: good('C', { final_price: '7000' }),
}

/**
 * Goes straight to `updateQuantity`, past the validation and tracking of a stepper, and hands back
 * its promise. `quantity` is the wanted total, not a step.
 */
const tap = (id: keyof typeof goods, quantity: number) =>
  updateQuantity(toUpdatedQuantityProduct(goods[id], quantity))

/** A service that keeps the cart; `refuses` names the product of which it has no more. */
function serveCart({ refuses = '', cartTakes = 20, network = { isDown: false } } = {}) {
  // The fake clock already runs here, so `at` counts the milliseconds that a test has advanced
  // since it called this function.
  const start = Date.now()
  const cart = new Map<string, number>()
  const sent: { at: number; item: { product_id: string; quantity: number } }[] = []
  // Has to come first: while the network is down it fails every request before another handler can
  // log it. With `undefined` the request falls through to the handlers below. `network` is read at
  // each request, so a test can switch it midway.
  answerWith(
    http.all('*', () => (network.isDown ? HttpResponse.error() : undefined)),
    http.post('*/cart/multi', async ({ request }) => {
      const { items } = (await request.json()) as { items: (typeof sent)[number]['item'][] }
      for (const item of items) {
        sent.push({ at: Date.now() - start, item })
        cart.set(item.product_id, item.quantity)
      }
      return ogAnswer({ items })
    }),
    http.post('*/cart', async ({ request }) => {
      const { item } = (await request.json()) as (typeof sent)[number]
      // Logged before the delay and before a refusal, so `sent` also holds quantities that the
      // cart never took.
      sent.push({ at: Date.now() - start, item })
      await delay(50)
      const { product_id, quantity } = item
      if (product_id === refuses) return ogRefusal('Sản phẩm đã hết hàng')
      cart.set(product_id, quantity)
      // Two units come to 18000 here, whatever the product's own price or tiers say.
      const total_amount = String(quantity * 9000)
      return ogAnswer({ product_id, hash: `hash-${product_id}`, quantity: String(quantity), total_amount })
    }),
    http.get('*/cart', async () => {
      const lines = [...cart].map(([product_id, quantity]) => ({
        product_id,
        product_hash: `hash-${product_id}`,
        quantity_in_cart: String(quantity),
        final_price: '9000',
      }))
      // The lines are gathered before this wait, so the answer shows the cart as it was when asked
      // for. Updates that arrive meanwhile are missing from it, which makes it outdated on
      // purpose.
      await delay(cartTakes)
      const total_items = lines.reduce((sum, line) => sum + Number(line.quantity_in_cart), 0)
      return ogAnswer({ available_products: lines, total_items })
    }),
    http.post('*/reward-cart-new', () => ogAnswer({ message_pop: '', rewards: [] })),
  )
  return sent
}

beforeEach(() => {
  vi.useFakeTimers()
  savedCart.update({ products: new Map(), selected: new Map() })
})
afterEach(() => {
  clearProductsSelected()
  vi.useRealTimers()
})

test('Each product is sent once the buyer turns to another or pauses, whole and with its last quantity', async () => {
  const host = fakeHost()
  const sent = serveCart()
  const heard: unknown[] = []
  const stop = syncQuantity.listen((change) => heard.push([change?.id, change?.quantityInCart]))
  // `quantityInCart` is what the list shows before the press, so pressing A with 0 and then with 1
  // asks for 1 and then 2.
  const press = (id: keyof typeof goods, quantityInCart = 0) => {
    const product = { ...goods[id], quantityInCart }
    const place = { pageId: 'og_home', sourcePageId: '' }
    void changeQuantity({ product, isIncrease: true, position: 4, place })
  }

  press('A')
  await vi.advanceTimersByTimeAsync(100)
  press('A', 1)
  await vi.advanceTimersByTimeAsync(100)
  press('B')
  await vi.advanceTimersByTimeAsync(100)
  press('C')
  await vi.advanceTimersByTimeAsync(1000)
  stop()

  const item = (id: string, quantity: number) => ({
    product_id: id,
    hash: `hash-${id}`,
    quantity,
    tracking_source: `from=${id}&source_position=4`,
  })
  // A is pressed at 0 and 100 and goes out at 200, when B is pressed; B goes out at 300 because of
  // C. Nothing follows C, so it leaves after a pause of 300, at 600.
  expect(sent).toEqual([
    { at: 200, item: item('A', 2) },
    { at: 300, item: item('B', 1) },
    { at: 600, item: item('C', 1) },
  ])
  const taps = [
    ['A', 1],
    ['A', 2],
    ['B', 1],
    ['C', 1],
  ]
  // Pages and tracking hear of both presses of A, although the server got only the last. The
  // answers add nothing, since `follow` tells of a quantity only if it differs from the wanted
  // one.
  expect(heard).toEqual(taps)
  const events = (await eventsAt(host)).filter(
    ([tracker, name]) => tracker === 'tolmi' && name === 'og_adjust',
  )
  expect(events.map(([, , { product_id, quantity }]) => [product_id, Number(quantity)])).toEqual(taps)
})

test('Totals follow the price tiers at once and the server afterwards; the selection is stored', async () => {
  serveCart()
  void tap('A', 2)
  void tap('B', 1)
  // No timer has moved yet: `updateQuantity` changes the saved cart before its first `await`, so
  // the totals are right as soon as the call returns.
  expect([totalItems(), getProductsSelectedFinalPrices()]).toEqual([3, 22_000 + 5000])
  await vi.advanceTimersByTimeAsync(1000)
  expect(getProductsSelectedFinalPrices()).toBe(18_000 + 9000)

  const stored = JSON.parse(buyerPreferences.text('NotLoginProductSelectedSavedInCart'))
  expect(Object.keys(stored)).toEqual(['A', 'B'])
  // Each entry is itself JSON text within the stored JSON, hence the second parse.
  // `is_item_fridge` stays true though the product type is 0, because `follow` overwrites only
  // what the answer tells and keeps the rest of the entry.
  expect(JSON.parse(stored.A)).toEqual({
    hash: 'hash-A',
    quantity: 2,
    total_price: 18_000,
    product_type: 0,
    category_id: null,
    is_pre_order: false,
    is_item_fridge: true,
    cart_type: '',
  })
})

test('A refused quantity is taken back everywhere; a cart that was fetched meanwhile undoes no tap', async () => {
  const sent = serveCart({ refuses: 'B', cartTakes: 200 })
  const told: unknown[] = []
  const stop = cartNotices.listen((notice) => told.push(notice))
  const shown = new Map<string, number>()
  const stopSync = syncQuantity.listen((change) => change && shown.set(change.id, change.quantityInCart))

  void tap('A', 1)
  void tap('A', 2)
  const refused = tap('B', 1)
  const cart = fetchCart()
  await vi.advanceTimersByTimeAsync(100)
  void tap('C', 1)
  await vi.advanceTimersByTimeAsync(200)
  // Only A's two units count: B was refused, and C hadn't reached the server when the lines were
  // gathered. The saved cart must still keep C's unit.
  expect(await cart).toMatchObject({ ok: true, value: { totalItems: 2 } })
  expect([quantityInCart('A'), quantityInCart('C')]).toEqual([2, 1])
  await vi.advanceTimersByTimeAsync(1000)
  stop()
  stopSync()

  expect(await refused).toMatchObject({ ok: false, failure: { kind: 'refused' } })
  expect(told).toEqual([{ type: 'error', message: 'Sản phẩm đã hết hàng' }])
  expect(sent).toHaveLength(3)
  // B ends at 0 because a refusal fetches the cart again, and `tellQuantity` reports 0 for a
  // product without a line.
  expect(Object.fromEntries(shown)).toEqual({ A: 2, B: 0, C: 1 })
  expect([totalItems(), getProductsSelectedFinalPrices()]).toEqual([3, 27_000])
})

test('An older answer, of the cart or of an update, undoes no tap', async () => {
  const sent = serveCart({ cartTakes: 400 })
  void tap('A', 1)
  const cart = fetchCart()
  await vi.advanceTimersByTimeAsync(100)
  // The cart was asked for when A was known; C comes while it is on its way, and A once more.
  void tap('C', 1)
  void tap('A', 2)
  // Now it is 410. A's second quantity left at 400, after its pause, and its answer is due at 450,
  // so the next tap overtakes it.
  await vi.advanceTimersByTimeAsync(310)
  void tap('A', 3)
  await vi.advanceTimersByTimeAsync(45)
  // At 455 both outdated answers are in: the cart with one unit of A, and the update to 2. Neither
  // may replace the 3 that was tapped last.
  expect(await cart).toMatchObject({ ok: true, value: { totalItems: 1 } })
  expect([quantityInCart('A'), quantityInCart('C')]).toEqual([3, 1])

  await vi.advanceTimersByTimeAsync(1000)
  expect(sent.map(({ item }) => [item.product_id, item.quantity])).toEqual([
    ['A', 1],
    ['C', 1],
    ['A', 2],
    ['A', 3],
  ])
  expect([quantityInCart('A'), getProductsSelectedFinalPrices()]).toEqual([3, 36_000])
})

test('What waits is sent when the buyer leaves the page', async () => {
  fakeHost({ '/connectivity': { check: 'wifi' } })
  await startFeatures()
  const sent = serveCart()
  void updateQuantity(toUpdatedQuantityProduct(goods.A, 1), { urlParams: 'utm=app' })
  void rootNavigator.push(null)
  // Far shorter than the pause of 300 after a last tap, so it is leaving the page that sends the
  // quantity.
  await vi.advanceTimersByTimeAsync(10)
  expect(sent).toMatchObject([{ item: { product_id: 'A', quantity: 1, url_params: 'utm=app' } }])
  await vi.advanceTimersByTimeAsync(100)
})

test('What doesn’t reach the server stays in the cart, and goes out as soon as it can', async () => {
  const network = { isDown: true }
  const sent = serveCart({ network })
  const told: unknown[] = []
  const stop = cartNotices.listen(({ type }) => told.push(type))
  // Both are tapped, but only A's promise is kept; tapping B sends A without a pause.
  const [late] = [tap('A', 3), tap('B', 1)]
  await vi.advanceTimersByTimeAsync(1000)
  expect(await late).toMatchObject({ ok: false, failure: { kind: 'unreachable' } })
  // One warning for each product, and both quantities stay: `takeBack` is skipped for a failure
  // that `isUnheard` recognises.
  expect([told, quantityInCart('A'), quantityInCart('B')]).toEqual([['warning', 'warning'], 3, 1])
  const verification = verifyProductsCheckout()
  await vi.advanceTimersByTimeAsync(100)
  expect(await verification).toMatchObject({ ok: false, failure: { kind: 'unreachable' } })
  // A newer quantity takes the place of the one that waits.
  void tap('B', 2)
  await vi.advanceTimersByTimeAsync(1000)
  expect(sent).toEqual([])
  // What the server answers of the product doesn't know of it either.
  const fetch = async () => ok({ products: [goods.A] })
  const list = new ProductListingBloc({ pageId: 'og_home', sourcePageId: '', fetch })
  await list.load()
  // The fetched product carries no quantity, yet the list shows the 3 units that are still unsent.
  expect(list.feeds).toMatchObject([{ product: { quantityInCart: 3 } }])

  network.isDown = false
  // Leaving the app and coming back is what makes the waiting quantities go out; B goes with 2,
  // and its earlier 1 is never sent.
  appInFront.update(false)
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(1000)
  stop()
  expect(sent.map(({ item }) => [item.product_id, item.quantity])).toEqual([
    ['A', 3],
    ['B', 2],
  ])
  expect([quantityInCart('A'), quantityInCart('B')]).toEqual([3, 2])
})

test('Nobody gets 1000 units', async () => {
  const sent = serveCart()
  session.user.update(UserInfo.make({ gender: '1' }))
  const message = 'Anh được mua tối đa 999 sản phẩm hôm nay do sắp hết hàng.'
  // 1000 is above the limit of 999, so the call returns before it touches the saved cart or sends
  // anything. No timer has to advance for it.
  expect(await tap('A', 1000)).toEqual({ ok: false, failure: { kind: 'localInput', message } })
  expect([sent, totalItems()]).toEqual([[], 0])
})
