/*
 * Plays the new buyer's two sheets in a browser against a faked server, and checks the answer a
 * sheet closes with, the saved cart and the requests sent. The server's quantities and the
 * client's saved cart are separate shared states: fetchCart carries the first over into the
 * second, so quantities have to be set before it runs. Both are emptied before each test, and
 * requests still under way are waited for afterwards.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/grocery/cart'
import { ogRefusal } from 'sandbox/answers/grocery/core'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { toCartProduct } from '../cart/cart-product-mappers'
import { fetchCart } from '../cart/fetch-cart'
import { showApplyPromotionBottomSheet, showSelectProductBottomSheet } from '../cart/new-buyer-sheets'
import { allQuantitiesSent } from '../cart/quantity-requests'
import { savedCart } from '../cart/saved-cart'
import { quantityInCart } from '../cart/saved-cart-totals'
import { groceryShared } from '../core/grocery-shared'
import { selectedNewBuyerProduct, selectNewBuyerProduct } from '../goods/new-buyer-promotion'
import { ProductEntity } from '../goods/product-entity'
import { toProductNewBuyer } from '../goods/product-new-buyer'

const [greens, iceCream] = ['Cải ngọt', 'Kem vani'].map((name) => ProductEntity.read(findGoods(name)[0]))
// Stops the file at once if the goods were renamed, and lets the tests below use both products
// without checking for undefined.
if (!greens || !iceCream) throw new Error('The goods for new buyers are gone')

/** The cart holds the greens, at the new buyer's price; the ice cream is to follow. */
async function show({ isPriceChosen }: { isPriceChosen: boolean }) {
  const service = answerWith(
    ...cart,
    http.post('*/reward-cart-new', () => HttpResponse.error()),
    http.get('*/zv_resource/*', () => HttpResponse.error()),
  )
  // Decides which way the sheets go: true moves the special price between products, false leaves
  // one product in the cart.
  groceryShared.configuration.update((now) => ({ ...now, isActive1kNew: isPriceChosen }))
  // The check at the top doesn't narrow the type inside a hoisted function, hence the ?. and the
  // fallback.
  quantitiesInCart.set(greens?.id ?? '', 1)
  await fetchCart()
  const screen = await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  return {
    screen,
    answerNow: service.add,
    // Exact, because 'Chọn sản phẩm' is also the beginning of the other sheet's button.
    button: (name: string) => screen.getByRole('button', { name, exact: true }),
    // Takes the bodies sent to addresses that end in cart or cart/multi. Fetching the cart has no
    // body, and flatMap drops the empty list put in its place.
    sent: () =>
      service.requests.filter(({ url }) => /cart(\/multi)?$/.test(url)).flatMap((r) => r.body ?? []),
  }
}

beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
  rootNavigator.restart(<p>Sản phẩm</p>)
})

// The next test has a cart of its own.
afterEach(allQuantitiesSent)

// Each row names the button, the product that has the special price afterwards, and what the
// request must say of the promotion. At the usual price the greens keep it.
test.each([
  ['Mua với giá sốc', iceCream.id, { is_apply_priority_promotion: true }],
  ['Mua với giá thường', greens.id, {}],
])('%s: a double tap buys one unit', async (name, chosen, promotion) => {
  const { button, sent } = await show({ isPriceChosen: true })
  const answer = showApplyPromotionBottomSheet(toProductNewBuyer(iceCream))
  await button(name).dblClick()
  expect(await answer).toMatchObject({ id: iceCream.id, quantityInCart: 1 })
  expect([selectedNewBuyerProduct(), quantityInCart(iceCream.id)]).toEqual([chosen, 1])
  // The sheet closes before the request has gone out, so the request is waited for.
  await vi.waitFor(() => expect(sent()).toHaveLength(1))
  const item = { product_id: iceCream.id, quantity: 1, hash: iceCream.productHash, ...promotion }
  expect(sent()).toEqual([{ item: expect.objectContaining(item) }])
})

// The pairs are the expected ids and quantities, in the order sent. Choosing the ice cream raises
// it from 0 to 1 and sets the greens to 0. Choosing the greens sends them alone, as the ice cream
// was never in the cart.
test.each([
  ['the new one', iceCream.name, [iceCream.id, 1], [greens.id, 0]],
  ['the one in the cart', greens.name, [greens.id, 1]],
])('only %s stays in the cart', async (_, name, ...kept) => {
  const { screen, button, sent } = await show({ isPriceChosen: false })
  const currentProduct = toCartProduct(toProductNewBuyer(iceCream))
  const answer = showSelectProductBottomSheet({ currentProduct })
  // Matched by a part of its name, since the radio's label also takes in the price.
  await screen.getByRole('radio', { name: new RegExp(name) }).click()
  await button('Chọn sản phẩm').click()
  expect((await answer)?.map(({ id, quantity }) => [id, quantity])).toEqual(kept)
  expect(kept.map(([id]) => [id, quantityInCart(String(id))])).toEqual(kept)
  // One request carries all the changed lines together.
  expect(sent()).toMatchObject([{ items: kept.map(([product_id, quantity]) => ({ product_id, quantity })) }])
})

test('without the cart the choice can be tried again', async () => {
  const { screen, button, answerNow } = await show({ isPriceChosen: false })
  // Fails a single time, so the retry gets the ordinary cart.
  answerNow(http.get('*/api/v1/cart', () => HttpResponse.error(), { once: true }))
  void showSelectProductBottomSheet({ isDismissible: false })
  await button('Thử lại').click()
  await expect.element(screen.getByRole('radio', { name: new RegExp(greens.name) })).toBeChecked()
  // The buyer has to choose.
  rootNavigator.back()
  // The back step had no effect: the sheet is still on top.
  expect(rootNavigator.top?.name).toBe('BottomSheetSelectProduct')
})

test('without the cart the sheet can be left, even one that asks for a choice', async () => {
  const { button, answerNow } = await show({ isPriceChosen: false })
  // Without once, each attempt fails, and closing is what remains.
  answerNow(http.get('*/api/v1/cart', () => HttpResponse.error()))
  const left = showSelectProductBottomSheet({ isDismissible: false })
  await expect.element(button('Thử lại')).toBeVisible()
  await button('Đóng').last().click()
  expect(await left).toBeUndefined()
})

test('a price that the server refuses stays where it was', async () => {
  const { screen, button, answerNow } = await show({ isPriceChosen: true })
  quantitiesInCart.set(iceCream.id, 1)
  // Fetched again because show ran before the ice cream was added, and this sheet takes its
  // products from the cart.
  await fetchCart()
  selectNewBuyerProduct(greens.id)
  answerNow(http.post('*/api/v1/cart', () => ogRefusal('Hết suất')))
  const answer = showSelectProductBottomSheet()
  await screen.getByRole('radio', { name: new RegExp(iceCream.name) }).click()
  await button('Chọn sản phẩm áp dụng ưu đãi').click()
  // The ice cream had the special price while the server was asked; the refusal gives it back to
  // the greens.
  expect([await answer, selectedNewBuyerProduct()]).toEqual([undefined, greens.id])
})
