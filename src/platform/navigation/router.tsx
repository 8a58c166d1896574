import type { ReactNode } from 'react'
import { launchUrl } from '../device/launch-url'
import { actionCloseScreen, actionDeepLinkZorvo } from '../host/native-methods'
import { tryParseJson } from '../json/json'
import { isJsonObject, type JsonObject } from '../json/json-object'
import { setFlavor } from '../settings/environment'
import { isOwnHost, parseAddress } from './address'
import { type Navigator, rootNavigator } from './navigator'
import { shakeTop } from './shake'

/** What a wing is asked for: a route of the host's, an address, or both. */
export interface PageRequest {
  /** The host's route with its data; only when the host opens the module. */
  initialRoute?: string | undefined
  url?: string | undefined
}

/** A wing's answer to an address: its page, or nothing when the address isn't its own. */
export interface SubRouter {
  pageFor(request: PageRequest): ReactNode | undefined | Promise<ReactNode | undefined>
}

/** Opens every address inside the module. Wings register; what none of them knows goes to the host. */
export class Router {
  /** Developer mode: users log in with `userName` and `passWord` instead of through the host. */
  dev = false
  userName: string | undefined
  passWord: string | undefined
  /** The name part of the host's last route. */
  routeName: string | undefined
  /** The first address that was ever asked for: normally the one the module was opened with. */
  url: string | undefined
  readonly #subRouters: SubRouter[] = []
  readonly #navigator: Navigator
  #history: readonly string[] = []
  #busy = false

  constructor(navigator: Navigator = rootNavigator) {
    this.#navigator = navigator
    navigator.changes.listen(({ kind, route: { address } }) => {
      if (!address) return
      if (kind === 'pushed') this.#history = [...this.#history, address]
      if (kind === 'gone') {
        const index = this.#history.indexOf(address)
        this.#history = this.#history.filter((_, place) => place !== index)
      }
    })
  }

  /** The addresses of the pages that are alive, oldest first. */
  get history(): readonly string[] {
    return this.#history
  }

  addSubRouter(subRouter: SubRouter): void {
    if (!this.#subRouters.includes(subRouter)) this.#subRouters.push(subRouter)
  }

  setUsernameAndPassword(userName: string | undefined, passWord: string | undefined): void {
    this.userName = userName
    this.passWord = passWord
  }

  /** The page for a request. Without one, the address has been handed to the host. */
  async pageFor({ initialRoute = '', url }: PageRequest): Promise<ReactNode | undefined> {
    let address = url
    if (initialRoute.trim() !== '') address = textOf(this.#readHostRoute(initialRoute)?.url) ?? address
    this.url ??= address
    if (address?.trim()) address = unwrapRedirect(address)

    for (const subRouter of this.#subRouters) {
      const page = await subRouter.pageFor({ initialRoute, url: address })
      if (page !== undefined) return page
    }
    // Sent without a wait between them: the host may take the module away with the first.
    await Promise.all([
      initialRoute.trim() !== '' && actionCloseScreen(false),
      address && actionDeepLinkZorvo(address),
    ])
    return undefined
  }

  /** Opens an address from a page: a new page, the one just below, another application or the host. */
  async show(address: string): Promise<void> {
    if (address.trim() === '') return
    const last = this.#history.at(-1)
    if (last && withoutSlashes(last) === withoutSlashes(address)) return shakeTop()
    const previous = this.#history.at(-2)
    if (previous && parseAddress(previous)?.href === parseAddress(address)?.href) return this.goBack()

    const host = parseAddress(address)?.host
    if (host && !isOwnHost(host) && (await launchUrl(address))) return
    const page = await this.pageFor({ url: address })
    // A wing's file may take a while: a second tap finds the page that the first has opened meanwhile.
    if (page !== undefined && this.#history.at(-1) !== address) void this.#navigator.push(page, { address })
  }

  /** `show` for controls that a user may tap twice: further calls within 1.5 seconds are dropped. */
  showDelay(address: string): void {
    if (this.#busy) return
    this.#busy = true
    void this.show(address)
    setTimeout(() => {
      this.#busy = false
    }, 1500)
  }

  /** Leaves the top page; the first one leaves the module. */
  async goBack(result?: unknown): Promise<void> {
    if (!this.#navigator.pop(result)) await actionCloseScreen()
  }

  #readHostRoute(route: string): JsonObject | undefined {
    const { routeName, data } = parseRoute(route)
    this.routeName = routeName
    if (!data) return undefined
    if (typeof data.flavor === 'string') setFlavor(data.flavor)
    if (typeof data.dev === 'boolean') this.dev = data.dev
    this.setUsernameAndPassword(
      textOf(data.userName) ?? this.userName,
      textOf(data.passWord) ?? this.passWord,
    )
    return data
  }
}

export const router = new Router()

/** A host route is a name and, after the first slash, a JSON object. */
export function parseRoute(route: string): { routeName: string; data: JsonObject | undefined } {
  const slash = route.indexOf('/')
  if (slash < 0) return { routeName: route, data: undefined }
  const data = tryParseJson(route.slice(slash + 1))
  return { routeName: route.slice(0, slash), data: isJsonObject(data) ? data : undefined }
}

/** Links of other sites that lead to ours carry our address in their query. What leads elsewhere stays wrapped. */
function unwrapRedirect(address: string): string {
  const link = parseAddress(address)
  if (!link || (link.host && isOwnHost(link.host))) return address
  const data = tryParseJson(link.searchParams.get('al_applink_data') ?? '')
  const inner = isJsonObject(data) ? textOf(data.target_url) : undefined
  const target = link.searchParams.get('target_url') || inner
  return target && isOwnHost(parseAddress(target)?.host ?? '') ? target : address
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

const withoutSlashes = (address: string) => address.replaceAll('/', '')
