/*
 * Turns an order into the block that invites friends, or into nothing when the order doesn't call
 * for it.
 */
import { readMap } from '@/platform/json/readers'
import type { OrderDetail } from '../../base/orders/order-detail'
import { SaleProduct } from '../sale-api'
import { InviteFriends } from './invite-friends'

/** After an order of the sale: more tickets for friends who come. */
export function BoughtProduct({ order }: { order: OrderDetail }) {
  const { showInviteBlock, inviteId, inviteZendeskLink, invitedTicket, metadata } = order
  if (!showInviteBlock) return null
  // The slug isn't a field of the order: it is read from the product kept in the order's metadata,
  // which may be absent.
  const { slug } = SaleProduct.read(readMap(metadata?.details))
  return (
    <InviteFriends
      isLarge
      slug={slug}
      inviteId={inviteId}
      inviteRules={inviteZendeskLink}
      tickets={invitedTicket}
    />
  )
}
