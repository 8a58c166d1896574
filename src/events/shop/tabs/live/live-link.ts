import { parseAddress } from '@/platform/navigation/address'
import type { Shop } from '../../base/shop'
import type { LiveStream } from '../../base/shop-products'

/** A stream's link, which tells that the buyer comes from the shop unless it names another origin already. */
export function fromShop(link: string, { always = false } = {}): string {
  const address = link.trim() === '' ? undefined : parseAddress(link)
  if (!address) return ''
  if (!always && address.searchParams.has('from')) return link
  const [path = '', hash] = link.trim().split('#')
  address.searchParams.set('from', 'shophome')
  return `${path.split('?')[0]}?${address.searchParams}${hash ? `#${hash}` : ''}`
}

export function trackStream(shop: Shop, { id }: LiveStream): void {
  if (id.trim() !== '') shop.track('shophome_livestream', { session_id: id })
}
