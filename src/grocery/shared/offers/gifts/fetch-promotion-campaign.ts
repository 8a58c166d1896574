import { insideEnvelope } from '@/grocery/cart/inside-envelope'
import { rewardParams, savedRewards } from '@/grocery/cart/saved-rewards'
import { wholeOGClient } from '@/grocery/core/og-client'
import { PromotionCampaignEntity } from './promotion-campaign-entity'

/** Asks what the campaigns give for the ticked products, and tells the server what the buyer takes of it. */
export async function fetchPromotionCampaign(campaignIds: readonly number[]) {
  const body = { ...rewardParams(), campaign_ids: campaignIds }
  const answer = await wholeOGClient.post('/reward-gift-info', body, {
    as: insideEnvelope(PromotionCampaignEntity),
  })
  if (answer.ok) savedRewards.update((saved) => ({ ...saved, configs: answer.value.configs }))
  return answer
}
