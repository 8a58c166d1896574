import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutRewardEntity } from '@/grocery/base/orders/reward-records'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer take another gift of a campaign. */
export async function changeReward(
  checkout: CheckoutBloc,
  { campaignId }: CheckoutRewardEntity,
): Promise<void> {
  const campaignIds = [campaignId]
  const answer = await openPage('BuyAGetBSelection', { campaignIds }, { dismissible: false })
  if (!answer?.changedSelection) return
  checkout.takeRewards()
  pubSub.reloadReward.send()
  await checkout.reload()
}
