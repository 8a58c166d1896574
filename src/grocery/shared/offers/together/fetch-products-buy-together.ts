import { getProductsBuyTogetherSelected } from '@/grocery/cart/buy-together'
import { RewardEntity } from '@/grocery/cart/reward-entity'
import { rewardParams } from '@/grocery/cart/saved-rewards'
import { ogClient } from '@/grocery/core/og-client'
import { nested } from '@/grocery/product/product-fields'
import { type Of, record } from '@/platform/json/record'
import { ErrorInfoEntity } from '../gifts/promotion-campaign-entity'

/** One more product for less, to be chosen from a few. */
export const ProductsBuyTogetherEntity = record({
  ...RewardEntity.fields,
  /** Why there is none to choose. */
  errorInfo: nested(ErrorInfoEntity, 'error_info'),
})
export type ProductsBuyTogetherEntity = Of<typeof ProductsBuyTogetherEntity>

/** What the buyer takes; none of them on purpose with an empty list. */
type ChosenIds = readonly string[]

/** Asks what a campaign offers for the ticked products, and tells the server what the buyer takes, if that is new. */
export function fetchProductsBuyTogether(campaignId: number, chosen?: ChosenIds) {
  const selected = chosen
    ? [{ campaign_id: campaignId, product_id_selected: chosen }]
    : getProductsBuyTogetherSelected().filter(({ campaign_id }) => campaign_id === campaignId)
  const body = {
    version: '2',
    campaign_id: campaignId,
    promotion_product_selected: selected,
    products: rewardParams().products,
  }
  return ogClient.post('/reward-offers-info', body, { as: ProductsBuyTogetherEntity })
}
