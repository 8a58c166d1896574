import type { ReactNode } from 'react'
import { contractNumber } from '@/platform/host/contract'
import { channel } from '@/platform/host/host'
import { closing } from '@/platform/host/native-methods'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { rootNavigator } from '@/platform/navigation/navigator'
import { parseRoute, router } from '@/platform/navigation/router'
import { reportError } from '@/platform/report/report-error'
import { pause } from '@/platform/time/timer'
import { bringsAnotherBuyer, readHostRoute } from './host-route'
import { MissingWing } from './missing-wing'
import { addressWings, routeWings } from './wings'

/** Serves the host's routes: the first one opens its wing, later ones lead back to it, unless the buyer is another. */
export function serveHostRoutes(): void {
  for (const wing of addressWings) registerWing(wing)
  let isServed = false
  // An app that keeps its web view opens the next route in a module that was left.
  closing.listen(() => {
    isServed = false
  })
  channel('/root').listen('onReset', async (argument) => {
    const route = typeof argument === 'string' ? argument : ''
    if (isServed && !bringsAnotherBuyer(route)) {
      rootNavigator.popUntil(() => false)
      return answer
    }
    isServed = true
    let view: ReactNode
    try {
      // What draws comes while the wing asks for its first page.
      ;[view] = await Promise.all([openRoute(route), import('./draw-module')])
    } finally {
      // Without a view the page stays white, and the host may try again.
      isServed = view !== undefined
    }
    const address = parseRoute(route).data?.url
    if (isServed) rootNavigator.restart(view, typeof address === 'string' ? { address } : {})
    return answer
  })
}

const answer = { contract: contractNumber }

/** The first view for a route of the host's. */
export async function openRoute(route: string): Promise<ReactNode | undefined> {
  const { kind, ...launch } = readHostRoute(route)
  if (kind === 'none') return undefined
  if (kind === 'address') return router.pageFor({ initialRoute: route })
  const wing = routeWings.find(({ opens }) => opens === kind)
  const open = wing?.open as ((launch: object) => Promise<ReactNode>) | undefined
  return open ? soon(() => open(launch)) : <MissingWing name={wing?.name ?? ''} />
}

/** A view that comes soon is drawn at once; the place of any other tells that it is coming, or has failed. */
async function soon(open: () => Promise<ReactNode>): Promise<ReactNode> {
  const opening = open()
  const late = pause(300)
  const view = await Promise.race([opening.catch(() => undefined), late])
  if (view) return view
  let next = () => {
    next = open
    return opening
  }
  return shown(() => next())
}

/** Draws what a function answers, or a way to call it once more. */
const shown = (open: () => Promise<ReactNode>) => (
  <LoadedView
    args={{}}
    load={async () => {
      const view = await open()
      return { default: () => view }
    }}
  />
)

function registerWing({ name, route, matches, load }: (typeof addressWings)[number]): void {
  router.addSubRouter({
    async pageFor(request) {
      const { initialRoute = '', url = '' } = request
      if (!matches(url) && !(route && parseRoute(initialRoute).routeName === route)) return undefined
      if (load) {
        const loadPage = async () => (await load()).pageFor(request)
        return loadPage().catch((error) => {
          reportError(error)
          return shown(loadPage)
        })
      }
      // The host would be sent the very address that it has just opened the module with.
      return initialRoute.trim() === '' ? undefined : <MissingWing name={name} />
    },
  })
}
