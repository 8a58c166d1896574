import { isContainOtherNewBuyerProductBefore } from '../goods/new-buyer-promotion'
import { toInCartPrices } from '../goods/to-in-cart-prices'
import type { SavedCartProduct } from '../goods/updated-quantity-product'

/** What a line of the cart costs. Units beyond the last price tier add nothing. */
export function totalPrice(product: SavedCartProduct): number {
  const { quantityInCart, finalPrice } = product
  if (quantityInCart < 1) return 0
  // The first tier is the new buyer's price, which only the chosen product gets.
  const tiers = isContainOtherNewBuyerProductBefore(product) ? product.prices.slice(1) : product.prices
  if (tiers.length === 0) return quantityInCart * finalPrice
  return toInCartPrices(tiers, quantityInCart).reduce((sum, { price, quantity }) => sum + price * quantity, 0)
}
