import type { ProductEntity } from '../goods/product-entity'
import { isOverBoughtPromotion } from '../goods/promotion-rules'

type Product = Pick<
  ProductEntity,
  'id' | 'cartType' | 'quantityInCart' | 'finalPrice' | 'promotionInfo' | 'overBuyPopupText'
>

/** What to tell the buyer who takes the first unit beyond a promotion; empty for any other quantity. */
export function overLimitMessage(product: Product, quantity: number): string {
  const { promotionRemain = 0, buyLimitRemain = 0 } = product.promotionInfo ?? {}
  const isFirstBeyond = quantity === Math.min(promotionRemain, buyLimitRemain) + 1
  return isFirstBeyond && isOverBoughtPromotion(product, quantity) ? product.overBuyPopupText : ''
}
