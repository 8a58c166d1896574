import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from './product-fields'

/** What the cart must hold for a reward, in the server's words; the content is HTML. */
export const ProductBuyTogetherCondition = record({ title: text(), content: text() })
export type ProductBuyTogetherCondition = Of<typeof ProductBuyTogetherCondition>

/** A product that the buyer may take as a campaign's reward. */
export const RewardCartProduct = record({
  campaignId: int('campaign_id'),
  id: text('product_id'),
  image: text(),
  productName: text('product_name'),
  productNameShort: text('product_name_short'),
  price: int(),
  /** What the buyer pays for it. */
  subsidyPrice: int('subsidy_price'),
  quantity: int(),
  remainingQuantity: int('remaining_quantity'),
  isSelected: bool('is_selected'),
  isEnabled: bool('is_enabled'),
  shortDescription: text('short_description'),
  campaignDescription: text('campaign_description'),
  labelOrderCount: text('label_order_count'),
  shortCondition: text('short_condition'),
  condition: nested(ProductBuyTogetherCondition),
})
export type RewardCartProduct = Of<typeof RewardCartProduct>
