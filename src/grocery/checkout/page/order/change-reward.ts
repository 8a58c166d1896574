import { goToPage } from '@/grocery/core/og-router'
import { hasPage } from '@/grocery/core/page-view'
import { pubSub } from '@/grocery/core/pub-sub'
import type { CheckoutRewardEntity } from '../../data/reward-records'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer take another gift of a campaign. */
export async function changeReward(
  checkout: CheckoutBloc,
  { campaignId }: CheckoutRewardEntity,
): Promise<void> {
  if (!hasPage('BuyAGetBSelection')) return
  const campaignIds = [campaignId]
  const answer = await goToPage('BuyAGetBSelection', { campaignIds }, { dismissible: false })
  if (!answer?.changedSelection) return
  checkout.takeRewards()
  pubSub.reloadReward.send()
  await checkout.reload()
}
