import { buyerPreferences } from '@/common/session/buyer'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { parseJson, writeJson } from '@/platform/json/json'
import { entriesOf, objectOf } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { isLogin } from '../core/buyer'

/** A product that the buyer has ticked for the checkout. */
export const SharedProductSelected = record({
  hash: text(),
  quantity: int(),
  /** Of all units together. */
  totalPrice: int('total_price'),
  productType: int('product_type'),
  categoryId: maybe.int('category_id'),
  isPreOrder: bool('is_pre_order'),
  isItemFridge: bool('is_item_fridge'),
  cartType: text('cart_type'),
})
export type SharedProductSelected = Of<typeof SharedProductSelected>

/** By product id, in the order in which they were ticked. */
export type SelectedProducts = ReadonlyMap<string, SharedProductSelected>

/** The stored selection of the present buyer; nothing when it can't be read. */
export function getProductsSelected(): SelectedProducts | undefined {
  const stored = buyerPreferences.text(isLogin() ? signedIn : signedOut)
  try {
    const entries = stored === '' ? [] : entriesOf(readMap(parseJson(stored)))
    return new Map(
      entries.map(([id, entry]) => [id, SharedProductSelected.read(readMap(parseJson(readText(entry))))]),
    )
  } catch {
    return undefined
  }
}

/** Stores it for the present buyer, and forgets what was ticked before the last login or logout. */
export function setProductsSelected(selected: SelectedProducts): void {
  const entries = [...selected].map(
    ([id, entry]) => [id, writeJson(SharedProductSelected.write(entry))] as const,
  )
  buyerPreferences.set(isLogin() ? signedIn : signedOut, writeJson(objectOf(entries)))
  buyerPreferences.set(isLogin() ? signedOut : signedIn, '')
}

const signedIn = 'ProductSelectedSavedInCart'
const signedOut = 'NotLoginProductSelectedSavedInCart'
