/*
 * Opens the selection that fits a promotion card's `type`; for buying together, the message it
 * closes with becomes a notice.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { cartNotices } from '../cart/cart-notices'
import type { PromotionCardEntity } from '../goods/card-records'

/** Lets the buyer choose from the campaigns of a promotion card. */
export async function openPromotionCard({ campaignIds, type }: PromotionCardEntity): Promise<void> {
  // An empty list opens nothing. Buying together uses the first campaign only: of `[7, 9]` it gets
  // 7, while the other selection gets both.
  const [campaignId] = campaignIds
  if (campaignId === undefined) return
  if (type === BUY_TOGETHER) {
    const chosen = await openPage('ProductBuyTogetherSelectionPage', { campaignId })
    if (chosen?.message) cartNotices.send({ type: 'success', message: chosen.message })
  } else await openPage('BuyAGetBSelection', { campaignIds }, { dismissible: false })
}

const BUY_TOGETHER = 3
