import { list, maybe, raw, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RewardEntity } from '../../cart/reward-entity'
import { nested, unlessEmpty } from '../../goods/product-fields'
import { RewardCartProduct } from '../../goods/reward-cart-product'

/** A gift. It is known by its campaign's id, not by the product's. */
export const PromotionProduct = record({
  ...RewardCartProduct.fields,
  /** Leads to what is missing for it; shown when both are there. */
  action: maybe.one(record({ text: text(), deeplink: text() })),
})
export type PromotionProduct = Of<typeof PromotionProduct>

/** Gifts of which the buyer takes one or several. It is known by its `configId`. */
export const GiftReward = record({
  ...RewardEntity.fields,
  products: list(nested(PromotionProduct)),
})
export type GiftReward = Of<typeof GiftReward>

export const ErrorInfo = record({
  title: text(),
  description: text(),
  image: text(),
  action: nested(record({ label: text() })),
})
export type ErrorInfo = Of<typeof ErrorInfo>

export const PromotionCampaign = record({
  rewards: list(nested(GiftReward)),
  errorInfo: unlessEmpty(ErrorInfo, 'error_info'),
  /** What the buyer hears after a choice, and after a refusal. */
  messagePop: text('message_pop'),
  messageUnreceive: text('message_unreceive'),
  /** Goes back with the next request as it came. */
  configs: list(raw()),
})
export type PromotionCampaign = Of<typeof PromotionCampaign>
