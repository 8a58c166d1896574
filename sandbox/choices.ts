import type { Flavor } from '@/platform/settings/environment'
import { Cubit } from '@/platform/state/cubit'
import { type HostState, hostState, nameOf, users } from './host-state'
import { brokenRoutes, type HostRoute, hostRoutes, payloadOf } from './routes'

export const environments: readonly Flavor[] = ['production', 'staging', 'pilot', 'test']
export const sizes = { 320: 568, 375: 812, 390: 844, 430: 932, 768: 1024 } as const
export const networks = ['good', 'slow', 'offline'] as const

export interface Choices {
  route: HostRoute
  /** The payload as edited; without it, the route's own for the present host. */
  payload: string | undefined
  /** In place of the route's own deep link. */
  link: string | undefined
  width: keyof typeof sizes
  network: (typeof networks)[number]
  /** Part of the addresses that fail; "*" stands for anything. */
  failing: string
  failsOnce: boolean
}

const query = new URLSearchParams(location.search)
const chosen = <T>(name: string, from: readonly T[], other: T): T =>
  from.find((value) => String(value) === query.get(name)) ?? other

const widths = Object.keys(sizes).map(Number) as (keyof typeof sizes)[]
export const userNames = Object.keys(users) as (keyof typeof users)[]
const allRoutes = [...hostRoutes, ...brokenRoutes]

/** What was chosen on this page. The page's own address holds it all, so that a state can be handed on. */
export const choices = new Cubit<Choices>({
  route: allRoutes.find(({ name }) => name === query.get('route')) ?? (hostRoutes[0] as HostRoute),
  payload: query.get('payload') ?? undefined,
  link: query.get('link') ?? undefined,
  width: chosen('size', widths, 375),
  network: chosen('network', networks, 'good'),
  failing: query.get('fail') ?? '',
  failsOnce: query.has('once'),
})
hostState.update((state) => ({
  ...state,
  user: users[chosen('user', userNames, 'signed-in')],
  environment: chosen('environment', environments, 'production'),
}))

/** As the phone tells it. */
export const connectivity = () => (choices.state.network === 'offline' ? 'none' : 'wifi')

export function choose(change: Partial<Choices>): void {
  choices.update((state) => ({ ...state, ...change }))
}

/** The payload that the module is opened with. */
export const chosenPayload = ({ route, payload, link }: Choices, host: HostState): string =>
  payload ?? payloadOf(route, host, link)

function writeAddress(): void {
  const { route, payload, link, width, network, failing, failsOnce } = choices.state
  const { user, environment } = hostState.state
  const next = new URLSearchParams({ route: route.name, user: nameOf(user) ?? '', environment })
  next.set('size', String(width))
  if (network !== 'good') next.set('network', network)
  if (failing) next.set('fail', failing)
  if (failing && failsOnce) next.set('once', '')
  if (link !== undefined) next.set('link', link)
  if (payload !== undefined) next.set('payload', payload)
  history.replaceState(null, '', `?${next}`)
}

/** Keeps the page's address in step with what is chosen. */
export function followChoices(): void {
  choices.subscribe(writeAddress, { now: true })
  hostState.subscribe(writeAddress)
}
