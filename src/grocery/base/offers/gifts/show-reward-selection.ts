import { push, type ResultOf } from '@/grocery/base/grocery-pages'
import type { GiftReward } from './promotion-campaign'

/**
 * Lets the buyer change gifts that are known already, without a request: the caller takes the choice from the saved cart
 * and tells the server. Nothing comes when the buyer turns back.
 */
export const showRewardSelection = (
  rewards: readonly GiftReward[],
): Promise<ResultOf<'BuyAGetBSelection'> | undefined> =>
  push({ page: 'BuyAGetBSelection', args: { rewards } }, { dismissible: false })
