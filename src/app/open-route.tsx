import { type ComponentType, lazy, type ReactNode } from 'react'
import { channel } from '@/platform/host/host'
import { getFirstPath } from '@/platform/navigation/address'
import { rootNavigator } from '@/platform/navigation/navigator'
import { parseRoute, router } from '@/platform/navigation/router'
import { setting } from '@/platform/settings/setting'
import { type HostRoute, readHostRoute } from './host-route'
import { MissingWing } from './missing-wing'
import { addressWings, wings } from './wings'

/** Serves the host's routes: the first one opens its wing, later ones lead back to it. */
export function serveHostRoutes(): void {
  for (const wing of addressWings) registerWing(wing)
  let isServed = false
  channel(setting('channels.root', '/root')).listen('onReset', async (route) => {
    if (isServed) return rootNavigator.popUntil(() => false)
    isServed = true
    let view: ReactNode
    try {
      view = await openRoute(typeof route === 'string' ? route : '')
    } finally {
      // Without a view the page stays white, and the host may try again.
      isServed = view !== undefined
    }
    if (isServed) rootNavigator.restart(view)
  })
}

/** The first view for a route of the host's. */
export async function openRoute(route: string): Promise<ReactNode | undefined> {
  const { kind, ...launch } = readHostRoute(route)
  if (kind === 'none') return undefined
  if (kind === 'address') return router.getWidget({ initialRoute: route })
  const load = wings[kind] as (() => Promise<{ default: ComponentType<object> }>) | undefined
  if (!load) return <MissingWing name={wingNames[kind]} />
  const Wing = lazy(load)
  return <Wing {...launch} />
}

function registerWing({ label, paths = [label], load }: (typeof addressWings)[number]): void {
  router.addSubRouter({
    label,
    getWidget: async (request) => {
      const isAsked =
        paths.includes(getFirstPath(request.url ?? '') ?? '') ||
        parseRoute(request.initialRoute ?? '').routeName === label
      return isAsked ? (await load?.())?.getWidget(request) : undefined
    },
  })
}

const wingNames: Record<Exclude<HostRoute['kind'], 'none' | 'address'>, string> = {
  checkout: 'Thanh toán',
  paymentResult: 'Kết quả thanh toán',
  tirsel: 'Ví Tirsel',
  claim: 'Khiếu nại',
  onlineGrocery: 'Đi chợ Grelby',
  deactiveAccount: 'Khoá tài khoản',
  shopTavix: 'Cửa hàng gần bạn',
  brevix: 'Góp ý',
}
