import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { mayOpen } from '@/platform/navigation/address'
import { homeAt, linkTo } from '../../frame/addresses'
import { backTo } from '../../frame/back-to'
import { pageAt } from '../../frame/page-at'
import { homeOf, type PaidOrder } from '../paid-order'

/** Leads back to the utilities' home. */
export const leaveResult = (): Promise<void> => backTo(fromResult('tien-ich'))

/**
 * "Mua thêm" and "Mua lại": the home of the order as the buyer has left it. Where that is gone, `place` opens a new one
 * with what the order tells. Goods that have a page of their own are shown above the home.
 */
export async function buyAgain({ home: homeOfOrder, categoryId }: PaidOrder, place: string): Promise<void> {
  const home = homeOfOrder?.()
  const goods = homeAt(linkTo(place)) ? undefined : pageAt(linkTo(place))
  if (home) return backTo(home, goods)
  return goods ? backTo(homeOf(categoryId), goods) : backTo(fromResult(place, { categoryId }))
}

/** A new home learns how the buyer first came, and that it was from an order's result. */
function fromResult(place: string, more: Record<string, string> = {}): string {
  const [path, query] = place.split('?', 2)
  // Who came to pay at once has done so.
  const { ttn: _, navigation: __, ...entry } = deepLinkBloc.state.queryParams
  const own = Object.fromEntries(new URLSearchParams(query))
  return `${path}?${new URLSearchParams({ ...entry, ref: 'checkout_result', ...more, ...own })}`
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
