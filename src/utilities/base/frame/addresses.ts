import { Domain } from '@/common/services/domain'
import { isQuickPayment } from '@/common/session/deep-link-bloc'
import { parseAddress } from '@/platform/navigation/address'

/** The address of a page of the wing: "tien-ich/ve-xe?from=HN", "don-hang-tien-ich". */
export const linkTo = (place: string): string => `${Domain.WEB_URL()}${place}`

/** The parts of an address' path. */
export const pathOf = (address: string): readonly string[] =>
  parseAddress(address)?.pathname.split('/').filter(Boolean) ?? []

/**
 * The home that an address opens: "tien-ich", "don-hang-tien-ich", or the word of a service. Nothing for the pages
 * beyond them, which have an address as well.
 */
export function homeAt(address: string): string | undefined {
  const [first, second, ...others] = pathOf(address)
  if (others.length > 0 || isQuickPayment(address)) return undefined
  if (second === undefined) return first === 'tien-ich' || first === 'don-hang-tien-ich' ? first : undefined
  const isPage = parseAddress(address)?.searchParams.get('screen')
  return first === 'tien-ich' && !isPage ? second : undefined
}
