import type { ComponentType, ReactNode } from 'react'
import { isZenDeskUrl } from '@/common/help/read-article-id'
import { isGameCardSite } from '@/common/services/game-card-site'
import { getFirstPath } from '@/platform/navigation/address'
import type { PageRequest } from '@/platform/navigation/router'
import type { HostRoute } from './host-route'

type Launch<K> = Omit<Extract<HostRoute, { kind: K }>, 'kind'>

/** A wing that the host opens by its own route; its first screen gets what the route told. */
interface RouteWing<K extends HostRoute['kind'] = HostRoute['kind']> {
  /** What the page is called that stands in for a wing without `load`. */
  name: string
  opens: K
  load?: () => Promise<{ default: ComponentType<Launch<K>> }>
}

/** A wing that is opened by address. */
interface AddressWing {
  name: string
  /** The name of the host's route for it, where it has one. */
  route?: string
  /** Whether an address is the wing's own. Asked for every address that is opened: it must not load anything. */
  matches: (address: string) => boolean
  /** Answers the page for an address, or nothing: then the host opens it. */
  load?: () => Promise<{
    pageFor: (request: PageRequest) => ReactNode | undefined | Promise<ReactNode | undefined>
  }>
}

export const routeWings: readonly RouteWing[] = [
  routeWing('onlineGrocery', 'Đi chợ Grelby', () => import('@/grocery/entry')),
  routeWing('checkout', 'Thanh toán', () => import('@/checkout/entry')),
  routeWing('paymentResult', 'Kết quả thanh toán', () => import('@/checkout/result-entry')),
  routeWing('tirsel', 'Ví Tirsel', () => import('@/wallet/entry')),
  routeWing('claim', 'Khiếu nại', async () => ({ default: (await import('@/care/entry')).Claims })),
  routeWing('deactiveAccount', 'Khoá tài khoản', async () => ({
    default: (await import('@/care/entry')).AccountDeletion,
  })),
  routeWing('shopTavix', 'Cửa hàng gần bạn', () => import('@/storefront/entry')),
  routeWing('brevix', 'Góp ý', async () => ({ default: (await import('@/care/entry')).Help })),
]

/** In the order in which they are asked. */
export const addressWings: readonly AddressWing[] = [
  { name: 'Sự kiện', matches: startsWith('su-kien'), load: () => import('@/events/entry') },
  { name: 'Thương hiệu', matches: startsWith('thuong-hieu'), load: () => import('@/events/entry') },
  { name: 'Cửa hàng', matches: startsWith('shop'), load: () => import('@/events/entry') },
  { name: 'Nhóm mua', matches: startsWith('nhom-mua'), load: () => import('@/events/entry') },
  { name: 'Deal sốc', matches: startsWith('deal-soc'), load: () => import('@/events/entry') },
  { name: 'Flash sale', matches: startsWith('flash-sale'), load: () => import('@/events/entry') },
  {
    name: 'Tiện ích',
    route: 'bilvo',
    matches: (address) =>
      startsWith('tien-ich', 'don-hang-tien-ich')(address) ||
      isGameCardSite(address) ||
      isZenDeskUrl(address),
    load: () => import('@/utilities/entry'),
  },
  { name: 'Hướng dẫn', matches: startsWith('huong-dan') },
]

function routeWing<K extends HostRoute['kind']>(
  opens: K,
  name: string,
  load?: RouteWing<K>['load'],
): RouteWing {
  return { opens, name, ...(load && { load }) } as RouteWing
}

/** Addresses whose first path segment is one of these. */
function startsWith(...segments: readonly string[]) {
  return (address: string) => segments.includes(getFirstPath(address) ?? '')
}
