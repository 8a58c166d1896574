/*
 * Runs the cart's modules against the sandbox's answers, from changing a quantity to the check,
 * the gifts and the merge. `put` goes through the client, while `quantitiesInCart` changes the
 * sandbox's cart without the client knowing. `rowsOfCart` fetches the cart again and shortens its
 * rows for comparison. The saved cart outlives a test, so each one ends with both sides emptied.
 */
import cartAnswers from 'sandbox/answers/grocery/cart'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { hostState } from 'sandbox/host-state'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { ProductEntity } from '../goods/product-entity'
import { toUpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { fetchCartActions, mergeCart, verifyProductsCheckout } from './cart-api'
import { cartNotices } from './cart-notices'
import { CartProduct } from './cart-product'
import { popupType } from './cart-records'
import { fetchCart } from './fetch-cart'
import { savedCart } from './saved-cart'
import { getAmountProductsSelected, totalFridgeItems, totalItems } from './saved-cart-totals'
import { listBuyAGetBSelected, savedRewards, showSnackBarRewards } from './saved-rewards'
import { updateQuantities, updateQuantity } from './update-quantity'

const product = (name: string) => ProductEntity.read(findGoods(name)[0])

/**
 * `quantity` is the new total, not an addition: 0 takes the product out. The rewards' notice is
 * off, because some tests compare the notices exactly.
 */
const put = (name: string, quantity: number) =>
  updateQuantity(toUpdatedQuantityProduct(product(name), quantity), {
    isAtOnce: true,
    isShowRewardsSnackBar: false,
  })

async function rowsOfCart() {
  const cart = await fetchCart()
  if (!cart.ok) throw new Error('The cart fails')
  // Titles have no units, so they shrink to their type. The limit of `split` drops all words after
  // the second, so a long product name becomes 'Chuối già'.
  return cart.value.products.map(({ itemType, name, quantityInCart, isChecked }) =>
    quantityInCart > 0 ? [itemType, name.split(' ', 2).join(' '), quantityInCart, isChecked] : itemType,
  )
}

beforeEach(() => {
  answerWith(...cartAnswers)
})
afterEach(async () => {
  quantitiesInCart.clear()
  // Clearing the sandbox isn't enough: this fetch is what empties the saved cart and its ticks for
  // the next test.
  await fetchCart()
})

test('The cart has a section for what the station lacks and one for what is sold out', async () => {
  // Set past the client, so the buyer never chose it: it comes back unticked.
  quantitiesInCart.set(product('Nấm rơm').id, 1)
  await put('Chuối già', 2)
  expect(await rowsOfCart()).toEqual([
    ['enable', 'Chuối già', 2, true],
    'titleDisable',
    ['disable', 'Nấm rơm', 1, false],
  ])

  const station = hostState.state.grelbyStation
  // Without cold storage at the station, the salmon moves to the cold section. Only then do the
  // ordinary products get a title of their own.
  hostState.update((state) => ({ ...state, grelbyStation: { ...station, is_support_cold_storage: '0' } }))
  await put('Cá hồi', 1)
  expect(await rowsOfCart()).toEqual([
    'titleColdStorage',
    ['enable', 'Cá hồi', 1, true],
    'titleNormal',
    ['enable', 'Chuối già', 2, true],
    'titleDisable',
    ['disable', 'Nấm rơm', 1, false],
  ])
  // One salmon and two bananas make 3 units; the sold-out mushrooms don't count.
  expect([totalItems(), totalFridgeItems(), getAmountProductsSelected()]).toEqual([3, 1, 3])
  // `afterEach` doesn't restore the station, so the test does.
  hostState.update((state) => ({ ...state, grelbyStation: station }))
})

test('An emptied cart unticks everything', async () => {
  await put('Chuối già', 2)
  quantitiesInCart.clear()
  // The fetch inside has to come before the next check, as it brings the empty cart to the client.
  expect(await rowsOfCart()).toEqual([])
  expect([totalItems(), savedCart.state.selected.size]).toEqual([0, 0])
})

test('The last crab goes to somebody else', async () => {
  const told: string[] = []
  const stop = cartNotices.listen(({ message }) => told.push(message))
  await put('Cua thịt', 1)
  expect(await put('Cua thịt', 2)).toMatchObject({ ok: false })
  // The refused second unit is taken back to 1, possibly after the answer has arrived, hence the
  // polling.
  await expect.poll(totalItems).toBe(1)
  expect(told).toEqual(['Rất tiếc, Cua thịt sống con 350g chỉ còn 1 sản phẩm'])
  stop()
})

test('Several products come with one request and are ticked', async () => {
  const items = ['Táo đỏ', 'Nui xoắn'].map((name) => ({ id: product(name).id, hash: '', quantity: 1 }))
  expect(await updateQuantities(items)).toMatchObject({ ok: true })
  expect(await rowsOfCart()).toEqual([
    ['enable', 'Táo đỏ', 1, true],
    ['enable', 'Nui xoắn', 1, true],
  ])
})

test('Before the checkout the server asks what it has to', async () => {
  await put('Chuối già', 1)
  const good = await verifyProductsCheckout()
  expect(good.ok && popupType(good.value.cartPopup)).toBe(undefined)

  await put('Cá hồi', 1)
  const mixed = await verifyProductsCheckout()
  expect(mixed.ok && popupType(mixed.value.cartPopup)).toBe('centerDialog')

  quantitiesInCart.set(product('Nấm rơm').id, 1)
  // Taking the salmon out leaves the ticked bananas and the unticked mushrooms. The check sends
  // only the ticked ones, so no popup comes.
  await put('Cá hồi', 0)
  const onlyChosen = await verifyProductsCheckout()
  expect(onlyChosen.ok && popupType(onlyChosen.value.cartPopup)).toBe(undefined)
  // The same mushrooms, now named by the caller, do bring a popup.
  const products = [CartProduct.make({ id: product('Nấm rơm').id })]
  const soldOut = await verifyProductsCheckout({ products })
  expect(soldOut.ok && popupType(soldOut.value.cartPopup)).toBe('updateCartBottomSheet')
  expect(await fetchCartActions('remove-unavailable')).toMatchObject({
    ok: true,
    value: { isLoadCart: true },
  })
  // The key must stay one segment of the path. Had it reached the merge, the account's eggs would
  // be among the rows below, where the mushrooms are gone as well.
  expect(await fetchCartActions('../merge')).toMatchObject({ ok: false })
  expect(await rowsOfCart()).toEqual([['enable', 'Chuối già', 1, true]])
})

test('Ticked products bring gifts, and the buyer hears of them once', async () => {
  const told: string[] = []
  const stop = cartNotices.listen(({ message }) => told.push(message))
  await put('Bơ sáp', 2)
  await showSnackBarRewards()
  // The second call has no new gift to tell of, so `told` keeps one message.
  await showSnackBarRewards()
  expect(told).toEqual(['Bạn vừa nhận được ưu đãi mới trong giỏ hàng'])
  expect(listBuyAGetBSelected()).toEqual([savedRewards.state.rewards.rewards[0]?.campaignId])
  stop()
})

test('A login adds what the account holds already', async () => {
  await put('Chuối già', 1)
  // The bananas keep their tick; the eggs come from the account and arrive unticked.
  expect(await mergeCart()).toBe(true)
  expect(await rowsOfCart()).toEqual([
    ['enable', 'Chuối già', 1, true],
    ['enable', 'Trứng gà', 1, false],
  ])
})
