import { Domain } from '@/common/services/domain'
import { isQuickPayment } from '@/common/session/deep-link-bloc'
import { parseAddress } from '@/platform/navigation/address'
import { factsOf } from './services'

/** The whole address of a page of the wing: "tien-ich/ve-xe?from=HN", "don-hang-tien-ich". */
export const linkTo = (place: string): string =>
  `${place.startsWith('don-hang-tien-ich') ? Domain.PROFILE_URL() : Domain.WEB_URL()}${place}`

/** The history of orders, at the tab that shows a category's. */
export const orderHistoryLink = (categoryId: string): string =>
  linkTo(`don-hang-tien-ich?categoryId=${factsOf(categoryId)?.ordersTab ?? 'other'}`)

export const orderLink = (orderId: string): string =>
  linkTo(`don-hang-tien-ich/${encodeURIComponent(orderId)}`)

/**
 * The home that an address opens: "tien-ich", "don-hang-tien-ich", or the word of a service. Nothing for the pages
 * beyond them, which have an address as well.
 */
export function homeAt(address: string): string | undefined {
  const link = parseAddress(address)
  const [first, second, ...others] = link?.pathname.split('/').filter(Boolean) ?? []
  if (others.length > 0 || isQuickPayment(address)) return undefined
  if (second === undefined) return first === 'tien-ich' || first === 'don-hang-tien-ich' ? first : undefined
  return first === 'tien-ich' && !link?.searchParams.get('screen') ? second : undefined
}
