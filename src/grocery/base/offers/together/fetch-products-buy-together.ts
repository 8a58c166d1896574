import { type Of, record } from '@/platform/json/record'
import { getProductsBuyTogetherSelected } from '../../cart/buy-together'
import { RewardEntity } from '../../cart/reward-entity'
import { rewardParams } from '../../cart/saved-rewards'
import { groceryClient } from '../../core/grocery-client'
import { nested } from '../../goods/product-fields'
import { ErrorInfo } from '../gifts/promotion-campaign'

/** One more product for less, to be chosen from a few. */
export const ProductsBuyTogether = record({
  ...RewardEntity.fields,
  /** Why there is none to choose. */
  errorInfo: nested(ErrorInfo, 'error_info'),
})
export type ProductsBuyTogether = Of<typeof ProductsBuyTogether>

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
  return groceryClient.post('/reward-offers-info', body, { as: ProductsBuyTogether })
}
