import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { mayOpen } from '@/platform/navigation/address'
import { linkTo } from '../../frame/addresses'
import { backTo, type Place } from '../../frame/back-to'
import { pageAt } from '../../frame/page-at'
import { homeOf } from '../paid-order'

/** Leads back to a place that learns how the buyer first came, and that it was from an order's result. */
export async function leaveResult(place: Place = 'tien-ich', categoryId?: string): Promise<void> {
  if (typeof place !== 'string') return backTo(place)
  const [path = place, query = ''] = place.split('?', 2)
  // Who came to pay at once has done so.
  const { ttn: _, navigation: __, ...entry } = deepLinkBloc.state.queryParams
  const parameters = new URLSearchParams({
    ...entry,
    ref: 'checkout_result',
    ...(categoryId && { categoryId }),
    ...Object.fromEntries(new URLSearchParams(query)),
  })
  // A home stays as the buyer has left it, unless the order has something to tell it.
  const isFresh = query !== '' || path.split('/').length > 2
  return backTo(`${path}?${parameters}`, undefined, { isFresh })
}

/** Opens a link of an order. The utilities' own pages take the result's place. */
export async function openOrderLink(link: string, categoryId: string): Promise<void> {
  if (!mayOpen(link)) return
  const address = /^[a-z][a-z\d+.-]*:/i.test(link) ? link : linkTo(link.replace(/^\/+/, ''))
  if (address.includes('don-hang-tien-ich'))
    logEvent('utilities_order_history', { source: 'from_payment', action: 'click' })
  const page = pageAt(address)
  if (page) await backTo(homeOf(categoryId), page)
  else await actionDeepLinkZorvo(address)
}
