import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { MessageInfo } from './offer-records'
import { nested } from './product-fields'

/** One price tier: so many units at this price each. */
export const PromotionPrice = record({ price: int(), buyLimit: int('buy_limit') })
export type PromotionPrice = Of<typeof PromotionPrice>

/** What the rules need of a promotion, wherever the product was read. */
export const BasePromotionInfo = record({
  prices: list(nested(PromotionPrice), 'promotion_prices'),
  /** Promoted units that are left for all buyers. */
  promotionRemain: int('promotion_remain'),
  promotionLabel: text('promotion_label'),
  buyLimit: int('buy_limit'),
  /** Promoted units that this buyer may still take. */
  buyLimitRemain: int('buy_limit_remain'),
  /** The same for a new buyer's chosen product. */
  buyerLimitRemainNewUser: int('buyer_limit_remain_new_user'),
  messageInfo: nested(MessageInfo, 'message_info'),
})
export type BasePromotionInfo = Of<typeof BasePromotionInfo>

export const PromotionInfo = record({
  ...BasePromotionInfo.fields,
  labelImage: text('label_image'),
  stockRemainText: text('stock_remain_text'),
  stockRemainTextColor: text('stock_remain_text_color'),
  isShowFlame: bool('is_show_flame'),
  promotionQuantity: int('promotion_quantity'),
  promotionPrice: int('promotion_price'),
})
export type PromotionInfo = Of<typeof PromotionInfo>
