import { bool, int, list, maybe, or, raw, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { RewardEntity } from '../cart/reward-entity'
import { nested, rows } from '../goods/product-fields'
import { ProductBuyTogetherCondition, RewardCartProduct } from '../goods/reward-cart-product'

const campaignId = or(maybe.int('campaign_id'), -1)

/** The buyer doesn't want the reward; the server doesn't tell. */
const unReceiveReward: Field<boolean> = { read: () => false, write: () => undefined }

export const CheckoutRewardProduct = record({
  id: text('product_id'),
  productName: text('product_name'),
  image: text(),
  isSelected: bool('is_selected'),
  isEnabled: bool('is_enabled'),
  price: int(),
  finalPrice: int('final_price'),
  quantity: int(),
  messageStock: text('message_stock'),
  promotionLabel: text('promotion_label'),
  campaignId,
  shortCondition: text('short_condition'),
  condition: nested(ProductBuyTogetherCondition),
})
export type CheckoutRewardProduct = Of<typeof CheckoutRewardProduct>

/** A reward that the order brings, or could bring. */
export const CheckoutRewardEntity = record({
  /** "3" lets the buyer choose a product; every other one is a gift or a discount. */
  type: text(),
  campaignId,
  configId: text('config_id'),
  /** The order meets the condition. */
  isEnabled: bool('is_enabled'),
  title: text(),
  icon: text(),
  campaignLabel: text('campaign_label'),
  campaignDescription: text('campaign_description'),
  shortDescription: text('short_description'),
  promotionLabel: text('promotion_label'),
  /** What leads the buyer to it. */
  messageSuggest: text('message_suggest'),
  enableMsg: text('enable_msg'),
  warning: text(),
  condition: nested(ProductBuyTogetherCondition),
  isMultipleChoice: bool('is_multiple_choice'),
  products: rows(CheckoutRewardProduct),
  unReceiveReward,
})
export type CheckoutRewardEntity = Of<typeof CheckoutRewardEntity>

export const CheckoutRewardInfo = record({
  title: text(),
  seeMore: text('see_more'),
  messageTooltip: text('message_tooltip'),
  listMessageSuggest: rows(record({ message: text(), icon: text() }), 'list_message_suggest'),
  rewards: rows(CheckoutRewardEntity),
  /** Goes back with the next request as it came. */
  configs: list(raw()),
})
export type CheckoutRewardInfo = Of<typeof CheckoutRewardInfo>

/** Which products the buyer takes from a campaign. */
export const PromotionProductSelected = record({
  campaignId,
  productIds: list(text(), 'product_ids'),
})
export type PromotionProductSelected = Of<typeof PromotionProductSelected>

/** A gift as the saved cart keeps it. */
export const KeptGift = record({
  configId: text('config_id'),
  isEnabled: bool('is_enabled'),
  unreceived: bool(),
  products: list(
    nested(
      record({
        campaignId: int('campaign_id'),
        isSelected: bool('is_selected'),
        isEnabled: bool('is_enabled'),
      }),
    ),
  ),
})
export type KeptGift = Of<typeof KeptGift>

/** The reward in the cart's form, for the sheet in which it is changed. */
export const toCartReward = (reward: CheckoutRewardEntity): RewardEntity =>
  RewardEntity.make({
    type: or(maybe.int(), -1).read(reward.type),
    campaignId: reward.campaignId,
    configId: reward.configId,
    title: reward.title,
    enableMsg: reward.enableMsg,
    condition: reward.condition,
    isEnabled: reward.isEnabled,
    unreceived: reward.unReceiveReward,
    isMultipleChoice: reward.isMultipleChoice,
    products: reward.products.map(
      ({ finalPrice, messageStock, promotionLabel, ...product }): RewardCartProduct =>
        RewardCartProduct.make(product),
    ),
  })
