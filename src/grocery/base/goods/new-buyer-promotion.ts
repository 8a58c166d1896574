import { buyerPreferences } from '@/common/session/buyer'
import { groceryShared } from '../core/grocery-shared'

/*
 * A new buyer gets one of the products for new buyers at its special terms: the first that came into the cart, or the
 * one chosen since. The saved cart keeps this choice up to date.
 */

interface Product {
  readonly id: string
  readonly cartType: string
}

export const isForNewUser = ({ cartType }: Pick<Product, 'cartType'>): boolean =>
  cartType === 'first_shopper_type'

/** Whether the server grants the promotion at all. */
export const isActiveNewBuyerPromotion = (): boolean => groceryShared.configuration.state.isActive1kNew

/** The id of the chosen product; empty when there is none. */
export const selectedNewBuyerProduct = (): string => buyerPreferences.text(key)

export function selectNewBuyerProduct(id: string): void {
  if (id !== '') buyerPreferences.set(key, id)
}

export const removeSelectedNewBuyerProduct = (): void => buyerPreferences.remove(key)

/** Whether the buyer pays the new buyer's price for this product. */
export const isApplyNewBuyerPromotion = (product: Product): boolean =>
  isActiveNewBuyerPromotion() && isForNewUser(product) && selectedNewBuyerProduct() === product.id

/** Whether another product got the new buyer's price, so that this one starts at its second price tier. */
export const isContainOtherNewBuyerProductBefore = (product: Product): boolean =>
  isActiveNewBuyerPromotion() &&
  isForNewUser(product) &&
  selectedNewBuyerProduct() !== '' &&
  selectedNewBuyerProduct() !== product.id

const key = 'selected_1k_product'
