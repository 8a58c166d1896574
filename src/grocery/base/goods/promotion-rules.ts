import { isActiveNewBuyerPromotion, isApplyNewBuyerPromotion, isForNewUser } from './new-buyer-promotion'
import type { BasePromotionInfo } from './promotion-info'

/** What every product record has in common: of lists, of the cart, of the product's own page. */
export interface BaseProduct {
  readonly id: string
  readonly cartType: string
  readonly quantityInCart: number
  readonly finalPrice: number
  readonly promotionInfo?: BasePromotionInfo | undefined
}

/** Whether some of so many units are no longer sold at the promotion's terms. */
export function isOverBoughtPromotion(
  product: BaseProduct,
  quantity: number = product.quantityInCart,
): boolean {
  const { promotionInfo } = product
  if (!promotionInfo) return false
  const { buyLimitRemain, buyerLimitRemainNewUser, promotionRemain } = promotionInfo
  if (isActiveNewBuyerPromotion() && isForNewUser(product))
    return quantity > (isApplyNewBuyerPromotion(product) ? buyerLimitRemainNewUser : buyLimitRemain)
  return quantity > Math.min(buyLimitRemain, promotionRemain)
}

/** Whether the promotion's own message shows at so many units. */
export function isShowNewBuyerMessage(
  product: BaseProduct,
  quantity: number = product.quantityInCart,
): boolean {
  const message = product.promotionInfo?.messageInfo
  if (message?.content === '') return false
  return message?.isAlwaysShow === true || isOverBoughtPromotion(product, quantity)
}
