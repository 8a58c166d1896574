import { rewardParams, savedRewards } from '../../cart/saved-rewards'
import { groceryDataClient } from '../../core/grocery-client'
import { PromotionCampaign } from './promotion-campaign'

/** Asks what the campaigns give for the ticked products, and tells the server what the buyer takes of it. */
export async function fetchPromotionCampaign(campaignIds: readonly number[]) {
  const body = { ...rewardParams(), campaign_ids: campaignIds }
  const answer = await groceryDataClient.post('/reward-gift-info', body, {
    as: PromotionCampaign,
  })
  if (answer.ok) savedRewards.update((saved) => ({ ...saved, configs: answer.value.configs }))
  return answer
}
