import { goToPage } from '@/grocery/core/og-router'
import { pubSub } from '@/grocery/core/pub-sub'
import type { CheckoutRewardEntity } from '../../data/reward-records'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer take another gift of a campaign. */
export async function changeReward(
  checkout: CheckoutBloc,
  { campaignId }: CheckoutRewardEntity,
): Promise<void> {
  const campaignIds = [campaignId]
  const answer = await goToPage('BuyAGetBSelection', { campaignIds }, { dismissible: false })
  if (!answer?.changedSelection) return
  checkout.takeRewards()
  pubSub.reloadReward.send()
  await checkout.reload()
}
