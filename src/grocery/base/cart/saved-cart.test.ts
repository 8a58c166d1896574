/*
 * Checks how the saved cart keeps its lines, the ticked products and the new buyer's chosen
 * product in step. The tests change the cart through taps, ticks and fetched lines, then read it
 * back through the totals. Cart, session and preferences are shared by the whole module, so each
 * test relies on the reset that runs before it.
 */
import { beforeEach, expect, test } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { preferences } from '@/platform/storage/preferences'
import {
  removeSelectedNewBuyerProduct,
  selectedNewBuyerProduct,
  selectNewBuyerProduct,
} from '../goods/new-buyer-promotion'
import type { UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { CartProduct } from './cart-product'
import {
  canShowPromotionApplierBottomSheet,
  clearProductsSelected,
  initProductsSelected,
  productSelected,
  recheckSavedCart,
  savedCart,
  updateProductSelectedQuantityTemporary,
} from './saved-cart'
import {
  getClientSelectedProducts,
  getProductsSelectedFinalPrices,
  getProductsSelectedIds,
  isContainBothNormalAndPreOrderProduct,
  totalItems,
} from './saved-cart-totals'
import { totalPrice } from './total-price'

/**
 * One unit at 1000, then two at 15,000: the tiers cover three units in all.
 */
const tiers = [
  { price: 1000, buyLimit: 1 },
  { price: 15_000, buyLimit: 2 },
]

const product = (id: string, quantityInCart: number, more?: Partial<UpdatedQuantityProduct>) => ({
  id,
  hash: `hash-${id}`,
  cartType: '',
  quantityInCart,
  finalPrice: 20_000,
  prices: [],
  isFridgeProduct: false,
  isPreOrder: false,
  ...more,
})
const forNewBuyers = { cartType: 'first_shopper_type', prices: tiers }

const row = (id: string, quantityInCart: number, more?: Partial<CartProduct>) =>
  CartProduct.make({ id, hash: `hash-${id}`, quantityInCart, finalPrice: 20_000, ...more })

const login = (accessToken: string) => session.user.update(UserInfo.make({ accessToken }))

// Signing out comes first, so that the empty selection is stored for the signed-out buyer. The
// empty fetch drops the lines and, while the promotion is active, the chosen product that an
// earlier test left behind.
beforeEach(() => {
  login('')
  preferences.clear()
  clearProductsSelected()
  recheckSavedCart([])
})

// Three units cost 1000 + 2 × 15,000 = 31,000. When another product is the chosen one, the first
// tier is skipped: 2 × 15,000, or 2 × 20,000 at the final price if no tier is left. Without the
// new buyers' cart type the choice doesn't matter: 1000 + 15,000.
test.each<[quantity: number, chosen: string, more: object, total: number]>([
  [3, '', {}, 60_000],
  [0, '', forNewBuyers, 0],
  [1, '', forNewBuyers, 1000],
  [3, '', forNewBuyers, 31_000],
  // The fourth unit lies beyond the tiers.
  [4, '', forNewBuyers, 31_000],
  [2, 'other', forNewBuyers, 30_000],
  [2, 'other', { ...forNewBuyers, prices: tiers.slice(0, 1) }, 40_000],
  [2, 'other', { prices: tiers }, 16_000],
])('%i units cost by their tiers when the new buyer has chosen "%s"', (quantity, chosen, more, total) => {
  selectNewBuyerProduct(chosen)
  expect(totalPrice(product('A', quantity, more))).toBe(total)
})

test('The first product for new buyers is the chosen one until it leaves the cart', () => {
  updateProductSelectedQuantityTemporary(product('A', 1, forNewBuyers))
  // Still without units, as before the first tap: the sheet is only due while the product isn't in
  // the cart.
  const second = product('B', 0, forNewBuyers)
  expect(canShowPromotionApplierBottomSheet(second)).toBe(true)
  updateProductSelectedQuantityTemporary({ ...second, quantityInCart: 1 })
  expect([selectedNewBuyerProduct(), getProductsSelectedFinalPrices()]).toEqual(['A', 1000 + 15_000])

  // B isn't chosen at once, because a tap chooses only a product that is new to the cart. The next
  // fetch does it, as B is then the only candidate.
  updateProductSelectedQuantityTemporary(product('A', 0, forNewBuyers))
  expect(selectedNewBuyerProduct()).toBe('')
  recheckSavedCart([row('B', 1, { cartType: 'first_shopper_type' })])
  expect(selectedNewBuyerProduct()).toBe('B')
  removeSelectedNewBuyerProduct()
})

test('The fetched cart corrects what is ticked, and only that', () => {
  productSelected(row('A', 1, { isChecked: true }))
  productSelected(row('B', 1, { isChecked: true }))
  // B is missing from the answer and loses its tick; C arrives unticked. Units count whether
  // ticked or not, 3 + 2 = 5, and A's unit price is 60,000 / 3.
  recheckSavedCart([row('A', 3, { isPreOrder: true }), row('C', 2)])
  expect([totalItems(), getProductsSelectedIds()]).toEqual([5, ['A']])
  expect(getClientSelectedProducts()).toMatchObject([{ id: 'A', quantityInCart: 3, finalPrice: 20_000 }])

  expect(isContainBothNormalAndPreOrderProduct()).toBe(false)
  productSelected(row('C', 2, { isChecked: true }))
  expect(isContainBothNormalAndPreOrderProduct()).toBe(true)
})

test('Every login state has its own stored selection, in the order of ticking', () => {
  // A plain object would list such integer-like keys as 3, 20, so these ids show whether the order
  // of ticking survives storage.
  productSelected(row('20', 1, { isChecked: true }))
  productSelected(row('3', 1, { isChecked: true }))
  // Goes past `change`, which would store the empty selection as well and leave nothing to read
  // back.
  savedCart.update((cart) => ({ ...cart, selected: new Map() }))
  initProductsSelected()
  expect(getProductsSelectedIds()).toEqual(['20', '3'])

  login('token')
  initProductsSelected()
  expect(getProductsSelectedIds()).toEqual([])
  productSelected(row('7', 1, { isChecked: true }))
  login('')
  initProductsSelected()
  expect(getProductsSelectedIds()).toEqual([])

  productSelected(row('8', 1, { isChecked: true }))
  // Broken JSON has to read as nothing, not as an empty selection: `initProductsSelected` then
  // leaves the cart alone and 8 stays ticked.
  buyerPreferences.set('NotLoginProductSelectedSavedInCart', '{"8":"broken')
  initProductsSelected()
  expect(getProductsSelectedIds()).toEqual(['8'])
})
