import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { isForNewUser } from '../goods/new-buyer-promotion'
import { nested } from '../goods/product-fields'
import { CartProduct, type ItemType } from './cart-product'

const lines = (key: string) => list(nested(CartProduct), key)

/** The cart as the server tells it. */
export const CartAnswer = record({
  // These are the cold ones, and can be bought.
  cold: lines('unavailable_products_fridge'),
  available: lines('available_products'),
  unavailable: lines('unavailable_products'),
  cartTitle: text('cart_title'),
  totalPrice: int('total_price'),
  totalItems: int('total_items'),
  unavailableProductsMessage: text('unavailable_products_message'),
  unselectedProductsMessage: text('unselected_products_message'),
})
export type CartAnswer = Of<typeof CartAnswer>

/** The cart as its page shows it. */
export interface Cart extends Omit<CartAnswer, 'cold' | 'available' | 'unavailable'> {
  /** The rows in their order, with a title before each section; ordinary products alone have none. */
  readonly products: readonly CartProduct[]
  readonly totalOutStockProducts: number
}

export function toCart({ cold, available, unavailable, ...cart }: CartAnswer): Cart {
  const disabled = unavailable.map((line) => ({ ...line, itemType: 'disable' as const }))
  return {
    ...cart,
    products: [
      ...section('titleColdStorage', cold),
      ...(cold.length > 0 ? section('titleNormal', available) : available),
      ...section('titleDisable', disabled),
    ],
    totalOutStockProducts: disabled.length,
  }
}

type Rows = readonly CartProduct[]

export const enableProducts = (rows: Rows): Rows => rows.filter(({ itemType }) => itemType === 'enable')

/** Among these a new buyer chooses the one at the special price. */
export const newUserProducts = (rows: Rows): Rows => enableProducts(rows).filter(isForNewUser)

function section(itemType: ItemType, products: Rows): Rows {
  if (products.length === 0) return []
  const name = 'Tiêu đề'
  return [CartProduct.make({ id: name, hash: name, name, itemType }), ...products]
}
