import type { ReactNode } from 'react'
import { buyerChanged, forgetBuyer, isSameBuyer, thisBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { askForUser, takeUser } from '@/common/session/take-user'
import { contractNumber } from '@/platform/host/contract'
import { channel } from '@/platform/host/host'
import { actionCloseScreen, closing } from '@/platform/host/native-methods'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { rootNavigator } from '@/platform/navigation/navigator'
import { type PageRequest, parseRoute, router } from '@/platform/navigation/router'
import { appInFront } from '@/platform/navigation/use-route'
import { reportError } from '@/platform/report/report-error'
import { pause } from '@/platform/time/timer'
import { hideFailedStart, showFailedStart } from './failed-start'
import { readHostRoute, userIn } from './host-route'
import { MissingWing } from './missing-wing'
import { addressWings, routeWings } from './wings'

/** Serves the host's routes: the first one opens its wing, later ones lead back to it, unless the buyer is another. */
export function serveHostRoutes(): void {
  for (const wing of addressWings) registerWing(wing)
  channel('/root').listen('onReset', async (argument) => {
    await serve(typeof argument === 'string' ? argument : '')
    return { contract: contractNumber }
  })
  // An app that keeps its web view opens the next route in a module that was left.
  closing.listen(() => {
    served = undefined
  })
  // Nobody tells the module who signs in or out elsewhere in the app.
  appInFront.subscribe((isInFront) => isInFront && void askForUser())
  // Later, as others forget the buyer first.
  buyerChanged.listen(() => queueMicrotask(() => served?.isForBuyer() === false && void beginAnew(served)))
}

/** What a route opens. */
interface Opening {
  open: () => Promise<ReactNode | undefined>
  address?: string | undefined
  /** Where whoever takes the buyer's place begins. Without it, the module closes. */
  next?: Opening | undefined
}

/** What stands open, or is about to. */
let served: (Opening & { isForBuyer: () => boolean }) | undefined
const whoever = () => true
let routes = 0

async function serve(route: string): Promise<void> {
  const own = ++routes
  const before = session.user.state
  // What another buyer sees is for the route to say.
  if (served) served.isForBuyer = whoever
  // Where the route names its user, nothing waits.
  const knowing = takeUser(userIn(route)) ? undefined : knowBuyer()
  if (served) {
    await knowing
    // A newer route has come while the app was asked.
    if (own !== routes) return
    if (served && isSameBuyer(before, session.user.state)) {
      served.isForBuyer = thisBuyer()
      return rootNavigator.popUntil(({ options }) => options.lasting === true)
    }
  }
  // Also what stood when the module was left: it may be another buyer's.
  served = undefined
  rootNavigator.restart()
  const opening = openingFor(route)
  if (opening) await show(opening, knowing)
}

/** The app is asked who is here before anything is shown as theirs. */
async function knowBuyer(): Promise<void> {
  if (!(await askForUser())) forgetBuyer()
}

/** Nothing of a buyer who has left stays open. */
async function beginAnew({ next }: Opening): Promise<void> {
  const leave = rootNavigator.onExit ?? actionCloseScreen
  rootNavigator.restart()
  if (next) await show({ ...next, next })
  else await leave()
}

async function show({ open, address, next }: Opening, knowing?: Promise<void>): Promise<void> {
  const own = { open, address, next, isForBuyer: whoever }
  served = own
  hideFailedStart()
  const openForBuyer = async () => {
    await knowing
    own.isForBuyer = thisBuyer()
    return open()
  }
  let view: ReactNode
  try {
    // What draws comes while the wing asks for its first page.
    ;[view] = await Promise.all([soon(openForBuyer), import('./draw-module')])
  } catch (error) {
    if (served === own) showFailedStart()
    throw error
  } finally {
    // Without a view the host may try again.
    if (view === undefined && served === own) served = undefined
  }
  if (view === undefined) console.warn('/root onReset: this route opens no page')
  // A file that comes late takes no newer page's place.
  if (served === own) rootNavigator.restart(view, address === undefined ? {} : { address })
}

function openingFor(route: string): Opening | undefined {
  const { kind, ...launch } = readHostRoute(route)
  if (kind === 'none') return undefined
  if (kind === 'address') {
    const { url } = parseRoute(route).data ?? {}
    const request = { initialRoute: route, url: typeof url === 'string' ? url : undefined }
    const address = addressWings.find((wing) => isFor(wing, request))?.home?.() ?? request.url
    const next = { address, open: () => router.pageFor({ url: address }) }
    return { address: request.url, open: () => router.pageFor({ initialRoute: route }), next }
  }
  const wing = routeWings.find(({ opens }) => opens === kind)
  const openWith = wing?.open as ((launch: object) => Promise<ReactNode>) | undefined
  if (!wing || !openWith) return { open: async () => <MissingWing name={wing?.name ?? ''} /> }
  const { start } = wing
  return { open: () => openWith(launch), next: start && { open: () => openWith(start) } }
}

/** A view that comes soon is drawn at once; the place of any other tells that it is coming, or has failed. */
async function soon(open: () => Promise<ReactNode | undefined>): Promise<ReactNode | undefined> {
  const opening = open()
  const late = Symbol('late')
  const view = await Promise.race([opening.catch(() => late), pause(300).then(() => late)])
  if (typeof view !== 'symbol') return view
  let next = () => {
    next = open
    return opening
  }
  return shown(() => next())
}

/** Draws what a function answers, or a way to call it once more. */
const shown = (open: () => Promise<ReactNode | undefined>) => (
  <LoadedView
    args={{}}
    load={async () => {
      const view = await open()
      return { default: () => view }
    }}
  />
)

type AddressWing = (typeof addressWings)[number]

const isFor = ({ matches, route }: AddressWing, { initialRoute = '', url = '' }: PageRequest): boolean =>
  matches(url) || (route !== undefined && parseRoute(initialRoute).routeName === route)

function registerWing(wing: AddressWing): void {
  const { name, load } = wing
  router.addSubRouter({
    async pageFor(request) {
      if (!isFor(wing, request)) return undefined
      if (load) {
        const loadPage = async () => (await load()).pageFor(request)
        return loadPage().catch((error) => {
          reportError(error)
          return shown(loadPage)
        })
      }
      // The host would be sent the very address that it has just opened the module with.
      return !request.initialRoute?.trim() ? undefined : <MissingWing name={name} />
    },
  })
}
