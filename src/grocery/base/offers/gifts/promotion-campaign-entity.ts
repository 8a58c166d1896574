import { list, maybe, raw, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RewardEntity } from '../../cart/reward-entity'
import { nested, unlessEmpty } from '../../goods/product-fields'
import { RewardCartProductEntity } from '../../goods/reward-cart-product-entity'

/** A gift. It is known by its campaign's id, not by the product's. */
export const PromotionProductEntity = record({
  ...RewardCartProductEntity.fields,
  /** Leads to what is missing for it; shown when both are there. */
  action: maybe.one(record({ text: text(), deeplink: text() })),
})
export type PromotionProductEntity = Of<typeof PromotionProductEntity>

/** Gifts of which the buyer takes one or several. It is known by its `configId`. */
export const GiftRewardEntity = record({
  ...RewardEntity.fields,
  products: list(nested(PromotionProductEntity)),
})
export type GiftRewardEntity = Of<typeof GiftRewardEntity>

export const ErrorInfoEntity = record({
  title: text(),
  description: text(),
  image: text(),
  action: nested(record({ label: text() })),
})
export type ErrorInfoEntity = Of<typeof ErrorInfoEntity>

export const PromotionCampaignEntity = record({
  rewards: list(nested(GiftRewardEntity)),
  errorInfo: unlessEmpty(ErrorInfoEntity, 'error_info'),
  /** What the buyer hears after a choice, and after a refusal. */
  messagePop: text('message_pop'),
  messageUnreceive: text('message_unreceive'),
  /** Goes back with the next request as it came. */
  configs: list(raw()),
})
export type PromotionCampaignEntity = Of<typeof PromotionCampaignEntity>
