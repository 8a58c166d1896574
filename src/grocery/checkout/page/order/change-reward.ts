import { pubSub } from '@/grocery/base/core/pub-sub'
import { showRewardSelection } from '@/grocery/base/offers/gifts/show-reward-selection'
import { type CheckoutRewardEntity, toCartReward } from '@/grocery/base/orders/reward-records'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer take another of a reward's gifts. */
export async function changeReward(checkout: CheckoutBloc, reward: CheckoutRewardEntity): Promise<void> {
  const answer = await showRewardSelection([toCartReward(reward)])
  if (!answer?.changedSelection) return
  checkout.takeRewards()
  pubSub.reloadReward.send()
  await checkout.reload()
}
