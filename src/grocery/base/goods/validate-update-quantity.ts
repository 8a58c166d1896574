import type { ProductPopupEntity } from './offer-records'
import type { ProductEntity } from './product-entity'

export type QuantityStep =
  /** The cart gets so many units. */
  | { kind: 'accepted'; quantity: number }
  /** There are no more: the product's `exceededLimitSnackBar` says so. */
  | { kind: 'exceededLimit' }
  /** The buyer first chooses which product gets the new buyer's price. */
  | { kind: 'selectProduct' }
  /** The buyer first answers the popup; `quantity` is for who still wants the product. */
  | { kind: 'tempSoldOut'; popup: ProductPopupEntity; quantity: number }
  /** There is nothing to take away. */
  | { kind: 'nothing' }

/** What a tap on a stepper leads to. The saved cart knows which products need the buyer's choice. */
export function validateUpdateQuantity(
  product: ProductEntity,
  isIncrease: boolean,
  canShowPromotionApplier: (product: ProductEntity) => boolean,
): QuantityStep {
  const { quantityInCart, quantity: inStock, cartType, addToCartPopup: popup } = product
  if (!isIncrease)
    return quantityInCart > 0 ? { kind: 'accepted', quantity: quantityInCart - 1 } : { kind: 'nothing' }

  const quantity = quantityInCart + 1
  if (quantity > Math.min(inStock, MOST_UNITS)) return { kind: 'exceededLimit' }
  if (canShowPromotionApplier(product)) return { kind: 'selectProduct' }
  if (quantityInCart === 0 && cartType === 'temp_sold_out' && popup)
    return { kind: 'tempSoldOut', popup, quantity }
  return { kind: 'accepted', quantity }
}

/** Of one product in a cart. */
export const MOST_UNITS = 999
