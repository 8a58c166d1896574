import type { PromotionPrice } from './promotion-info'

/** Units in the cart that cost the same. */
export interface InCartPromotionPrice {
  readonly price: number
  readonly quantity: number
}

/** Spreads a quantity over the price tiers; the last tier comes first. Units beyond all tiers are left out. */
export function toInCartPrices(
  tiers: readonly PromotionPrice[],
  quantity: number,
): readonly InCartPromotionPrice[] {
  const prices: InCartPromotionPrice[] = []
  let remaining = quantity
  for (const { price, buyLimit } of tiers) {
    if (remaining < 1) break
    prices.unshift({ price, quantity: Math.min(buyLimit, remaining) })
    remaining -= buyLimit
  }
  return prices
}
