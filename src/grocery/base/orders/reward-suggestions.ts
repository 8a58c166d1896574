import type { CheckoutRewardEntity, CheckoutRewardProduct } from './reward-records'

type Rewards = readonly CheckoutRewardEntity[]

const isPromotionProductReward = ({ type }: CheckoutRewardEntity): boolean => type === '3'

/** The products that the buyer has chosen from a campaign. */
export const getProductSelectedIds = (products: readonly CheckoutRewardProduct[]): readonly string[] =>
  products.filter(({ isSelected }) => isSelected).map(({ id }) => id)

/** The campaign to suggest: one from which the buyer has neither chosen a product nor declined to. */
export const getPromotionProductSuggestion = (
  rewards: Rewards,
  declinedCampaignIds: ReadonlySet<number>,
): CheckoutRewardEntity | undefined =>
  rewards.find(
    (reward) =>
      isPromotionProductReward(reward) &&
      getProductSelectedIds(reward.products).length === 0 &&
      !declinedCampaignIds.has(reward.campaignId) &&
      reward.messageSuggest !== '',
  )

/** The gift or discount to suggest: one that the order doesn't bring yet. */
export const getNormalRewardSuggestion = (rewards: Rewards): CheckoutRewardEntity | undefined =>
  rewards.find(
    (reward) =>
      !isPromotionProductReward(reward) &&
      !reward.isEnabled &&
      reward.messageSuggest !== '' &&
      reward.icon !== '',
  )

/** The rewards by their campaigns, with what the buyer has declined. */
export const groupPromotionProductByCampaignId = (
  rewards: Rewards,
  declinedCampaignIds: ReadonlySet<number>,
): ReadonlyMap<number, CheckoutRewardEntity> =>
  new Map(
    rewards
      .filter(({ campaignId }) => campaignId >= 0)
      .map((reward) => [
        reward.campaignId,
        { ...reward, unReceiveReward: declinedCampaignIds.has(reward.campaignId) },
      ]),
  )
