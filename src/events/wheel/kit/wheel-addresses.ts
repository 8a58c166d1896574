import { Domain } from '@/common/services/domain'
import { parseAddress } from '@/platform/navigation/address'
import type { WheelKind } from '../base/wheel-kind'

/** Where a wheel is found, by us and by those with whom it is shared. */
export const wheelAddress = (wheel: WheelKind): string => `${Domain.WEB_URL()}${paths[wheel]}`

/** Where the wheel with missions is explained. */
export const introductionAddress = (): string => `${Domain.WEB_URL()}su-kien/vong-quay-so-do-gioi-thieu/`

/** The buyer's vouchers, or those of the utilities, at the address that the wheel's settings give. */
export function voucherWalletAddress(base = '', { isOfUtilities = false } = {}): string {
  const given = parseAddress(base)
  const address = given?.host ? given : new URL(`${Domain.PROFILE_URL()}ma-giam-gia`)
  if (isOfUtilities) address.searchParams.set('tab', 'tienich')
  if (!address.searchParams.has('source_page_id'))
    address.searchParams.set('source_page_id', '/su-kien/vong-quay-so-do-gioi-thieu/')
  return address.href
}

const paths: Record<WheelKind, string> = {
  sale: 'su-kien/vong-quay',
  missions: 'su-kien/vong-quay-so-do',
}
