import { goToPage } from '@/grocery/base/core/go-to-page'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { CheckoutRewardEntity } from '@/grocery/base/orders/reward-records'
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
