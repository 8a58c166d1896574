/*
 * Picks the way to customer care by claim and app: a grocery claim in the buyer app opens a chat,
 * and the rest opens a link to a form. Each way is tracked before it opens.
 */
import { careApp } from '../../base/care-app'
import { careLinks, showLink } from '../../base/care-links'
import { groceryShopId, openCareChat } from '../../base/chat/open-care-chat'
import { type ClaimOrder, isGroceryClaim, productsOf } from '../base/claim'
import { type ClaimDetail, kindOf, orderOf } from '../base/claim-detail'
import { trackClaim, unknownValue } from '../base/claim-tracking'

/** Lets the buyer write to customer care about a claim: in the grocery's chat, else by the help centre's form. */
export async function contactCare(detail: ClaimDetail): Promise<void> {
  const order = orderOf(detail)
  const isGrocery = isGroceryClaim(detail.claim)
  if (isGrocery && careApp === 'buyer') {
    trackClaim('call_to_chat')
    await openCareChat({
      shopId: groceryShopId,
      from: kindOf(detail) === 'sự cố' ? 'incident' : 'claim',
      order: order && { number: order.number, name: nameOf(order) },
    })
    return
  }
  // The chat can do without an order, but the grocery form's link is built from its number, so
  // without one nothing opens.
  if (isGrocery && !order) return
  const link = isGrocery && order ? careLinks.groceryClaimForm(order.number) : careLinks.helpForm()
  trackClaim('tap_contact_zorvo', { deep_link: link, order_number: order?.number ?? unknownValue })
  await showLink(link)
}

/**
 * Three products with "Rice" first give "Rice và 2 sản phẩm khác"; a single one gives just its
 * name, none an empty text.
 */
function nameOf(order: ClaimOrder): string {
  const [first, ...others] = productsOf(order)
  if (!first) return ''
  return others.length === 0 ? first.name : `${first.name} và ${others.length} sản phẩm khác`
}
