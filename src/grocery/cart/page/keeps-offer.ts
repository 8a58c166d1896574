import { convertToTitleCase } from '@/grocery/base/core/convert-to-title-case'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { showActionDialogWithHtmlContent } from '@/grocery/base/dialogs/show-action-dialog'
import { formatCurrencyD } from '@/platform/format/money'
import type { LostOffer } from './cart-rows'

/** Asks whether the buyer wants to lose an offer. Who turns away from the question keeps it, too. */
export async function keepsOffer({ selectedRewardProduct: reward, product }: LostOffer): Promise<boolean> {
  const buyer = convertToTitleCase(genderTitle())
  const answer = await showActionDialogWithHtmlContent(
    `${buyer} sẽ mất ưu đãi mua <b>${inHtml(reward.productNameShort)}</b> với giá <b>${formatCurrencyD(reward.subsidyPrice)}</b> nếu giảm số lượng/xoá <b>${inHtml(product.name)}</b>.<br> <br>${buyer} có muốn giữ giá ưu đãi không?`,
  )
  return answer !== 'negative'
}

/** A text as it stands, whatever signs it has. */
const inHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)
