import { bool, int, list, raw, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested, rows } from '../goods/product-fields'
import { ProductBuyTogetherCondition, RewardCartProduct } from '../goods/reward-cart-product'

/** What a campaign gives for the ticked products. */
export const RewardEntity = record({
  type: int(),
  campaignId: int('campaign_id'),
  configId: text('config_id'),
  title: text(),
  /** HTML, like the recommendation. */
  message: text('message_html'),
  recommendMessage: text('recommend_html'),
  promotionAvailableMsg: text('promotion_available_msg'),
  promotionTitle: text('promotion_title'),
  promotionMsg: text('promotion_msg'),
  campaignDescription: text('campaign_description'),
  enableMsg: text('enable_msg'),
  receivedProductTitle: text('received_product_title'),
  condition: nested(ProductBuyTogetherCondition),
  /** Whether the cart meets the condition. */
  isEnabled: bool('is_enabled'),
  /** The buyer doesn't want it. */
  unreceived: bool(),
  isMultipleChoice: bool('is_multiple_choice'),
  products: rows(RewardCartProduct),
})
export type RewardEntity = Of<typeof RewardEntity>

export const RewardsEntity = record({
  rewards: rows(RewardEntity),
  /** What a change of the cart has brought. */
  messagePop: text('message_pop'),
  messageUnreceive: text('message_unreceive'),
  /** Goes back with the next request as it came. */
  configs: list(raw()),
})
export type RewardsEntity = Of<typeof RewardsEntity>

/** A discount on one more product; the other types are gifts. */
export const isBuyTogether = ({ type }: Pick<RewardEntity, 'type'>): boolean => type === 3

/** How many gifts the buyer gets. */
export function selectedProductsQuantity({ rewards }: RewardsEntity): number {
  return rewards
    .filter((reward) => !isBuyTogether(reward) && reward.isEnabled && !reward.unreceived)
    .flatMap(({ products }) => products)
    .reduce((sum, { isEnabled, isSelected, quantity }) => sum + (isEnabled && isSelected ? quantity : 0), 0)
}
