import { type ComponentType, createElement, type ReactNode } from 'react'
import { isZenDeskUrl } from '@/common/help/read-article-id'
import { Domain } from '@/common/services/domain'
import { isGameCardSite } from '@/common/services/game-card-site'
import { getFirstPath } from '@/platform/navigation/address'
import type { PageRequest } from '@/platform/navigation/router'
import type { HostRoute } from './host-route'

type Launch<K> = Omit<Extract<HostRoute, { kind: K }>, 'kind'>

/** A wing that the host opens by its own route, which tells what its first screen is to know. */
interface RouteWing<K extends HostRoute['kind'] = HostRoute['kind']> {
  /** What the page is called that stands in for a wing without `open`. */
  name: string
  opens: K
  open?: (launch: Launch<K>) => Promise<ReactNode>
  /** Where somebody else begins who takes the buyer's place. The module closes for them without it. */
  start?: Launch<K> | undefined
}

/** A wing that is opened by address. */
interface AddressWing {
  name: string
  /** The name of the host's route for it, where it has one. */
  route?: string
  /** Whether an address is the wing's own. Asked for every address that is opened: it must not load anything. */
  matches: (address: string) => boolean
  /** Where somebody else begins who takes the buyer's place, if the address may be the buyer's own. */
  home?: () => string
  /** Answers the page for an address, or nothing: then the host opens it. */
  load?: () => Promise<{
    pageFor: (request: PageRequest) => ReactNode | undefined | Promise<ReactNode | undefined>
  }>
}

export const routeWings: readonly RouteWing[] = [
  routeWing(
    'onlineGrocery',
    'Đi chợ Grelby',
    async (launch) => (await import('@/grocery/entry')).openGrocery(launch),
    { deepLink: '' },
  ),
  routeWing('checkout', 'Thanh toán', async () => (await import('@/checkout/entry')).openCheckout()),
  routeWing('paymentResult', 'Kết quả thanh toán', async (launch) =>
    (await import('@/checkout/result-entry')).openResult(launch),
  ),
  drawnWing('tirsel', 'Ví Tirsel', () => import('@/wallet/entry')),
  drawnWing('claim', 'Khiếu nại', async () => ({ default: (await import('@/care/entry')).Claims })),
  drawnWing('deactiveAccount', 'Khoá tài khoản', async () => ({
    default: (await import('@/care/entry')).AccountDeletion,
  })),
  drawnWing('shopTavix', 'Cửa hàng gần bạn', () => import('@/storefront/entry'), { deepLink: '' }),
  drawnWing('brevix', 'Góp ý', async () => ({ default: (await import('@/care/entry')).Help })),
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
    home: () => `${Domain.WEB_URL()}tien-ich/`,
    load: () => import('@/utilities/entry'),
  },
  { name: 'Hướng dẫn', matches: startsWith('huong-dan') },
]

function routeWing<K extends HostRoute['kind']>(
  opens: K,
  name: string,
  open: (launch: Launch<K>) => Promise<ReactNode>,
  start?: Launch<K>,
): RouteWing {
  return { opens, name, open, start } as RouteWing
}

/** A wing whose work begins as its first screen is drawn. */
function drawnWing<K extends HostRoute['kind']>(
  opens: K,
  name: string,
  load: () => Promise<{ default: ComponentType<Launch<K>> }>,
  start?: Launch<K>,
): RouteWing {
  return routeWing(opens, name, async (launch) => createElement((await load()).default, launch), start)
}

/** Addresses whose first path segment is one of these. */
function startsWith(...segments: readonly string[]) {
  return (address: string) => segments.includes(getFirstPath(address) ?? '')
}
