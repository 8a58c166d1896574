/*
 * Opens the page that fits the reward and brings the cart up to date afterwards. A buy-together
 * reward goes on by its campaign id; for another one, the ids of its products are collected and
 * the cart reloads once the page has closed.
 */
import { isBuyTogether, type RewardEntity } from '@/grocery/base/cart/reward-entity'
import { savedRewards } from '@/grocery/base/cart/saved-rewards'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CartBloc } from '../cart-bloc'

/** Lets the buyer choose or change what a reward gives. */
export async function chooseReward(cart: CartBloc, reward: RewardEntity): Promise<void> {
  if (isBuyTogether(reward)) return chooseTogether(cart, reward.campaignId)
  const campaignIds = reward.products.map(({ campaignId }) => campaignId)
  // Without products there is no campaign to show, so nothing opens or reloads.
  if (campaignIds.length === 0) return
  await openPage('BuyAGetBSelection', { campaignIds }, { dismissible: false })
  await cart.reloadPage()
}

/** The sheet keeps the choice itself, and the cart's rows follow it. */
export async function chooseTogether(cart: CartBloc, campaignId?: number): Promise<void> {
  const isOffered = savedRewards.state.rewards.rewards.some((reward) => reward.campaignId === campaignId)
  // No id, or one that the saved rewards don't hold, opens nothing.
  if (campaignId === undefined || !isOffered) return
  const choice = await openPage('ProductBuyTogetherSelectionPage', { campaignId })
  if (!choice) return
  if (choice.message) cart.snackBars.show({ type: 'success', message: choice.message })
  await cart.add({ kind: 'CheckProductsEvent' })
}
