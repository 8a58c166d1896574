import { listBuyAGetBSelected, listBuyAGetBUnreceived } from '@/grocery/base/cart/saved-rewards'

/** The campaigns whose gift the buyer takes, and those whose gift they decline. */
export interface RewardChoice {
  listRewardSelected: readonly number[]
  listRewardUnreceived: readonly number[]
}

/** What the cart knows: every answer of the checkout's brings it up to date. */
export const rewardsOfCart = (): RewardChoice => ({
  listRewardSelected: listBuyAGetBSelected(),
  listRewardUnreceived: listBuyAGetBUnreceived(),
})
