import { cartCount } from '@/common/services/cart-count'
import { Domain } from '@/common/services/domain'
import { session } from '@/common/session/session'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { segment } from '@/platform/http/address'
import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { Cubit } from '@/platform/state/cubit'
import { Signal, type Unsubscribe } from '@/platform/state/signal'
import { forgetAnswers } from '../../base/services/kept-answers'
import { keptRecords } from '../../base/services/kept-records'
import {
  fetchIsFollowing,
  fetchShopDetails,
  fetchShopMenu,
  type ShopAnswers,
  type ShopVisit,
  setFollowing,
} from './shop-api'
import { findBlock, sketchOf } from './shop-blocks'
import { type ActionEntry, type ShopDetails, ShopInfo, type SortOption, shopNameIn } from './shop-info'
import { type ShopMenu, tabTypeIn } from './shop-menu'

export interface ShopState {
  /** Nothing until it has come. The last one stays when a new one can't be had. */
  menu?: ShopMenu
  details?: ShopDetails
  /** There is no menu, as the server couldn't be asked. */
  hasFailed: boolean
  /** The same of the details. */
  hasNoDetails: boolean
  /** Nothing until that is known. */
  isFollowing?: boolean | undefined
  /** What the device knew of the shop, until the server has told: who it is, and the blocks of its first tab. */
  keptInfo?: ShopInfo
  keptBlocks?: readonly string[]
}

/** One shop's page: the page itself, its tabs and the product lists that it opens share it. */
export class Shop extends Cubit<ShopState> {
  readonly visit: ShopVisit
  /** Of the page. All tabs scroll in it. */
  readonly scroll = new ScrollController()
  /** The place of a tab to go to. */
  readonly tabWanted = new Signal<number>()
  #key: string
  #first: ShopAnswers | undefined
  #firstTabType: string | undefined
  #menuRequests = 0
  #detailRequests = 0
  #followRequests = 0
  #isVisitTold = false
  readonly #stopListening: Unsubscribe

  /** What was asked for as the page opened is taken over. */
  constructor(visit: ShopVisit, answers?: ShopAnswers) {
    super({ hasFailed: false, hasNoDetails: false })
    this.visit = visit
    this.#first = answers
    this.#key = visit.key
    let token = session.user.state?.accessToken
    this.#stopListening = session.user.subscribe((user) => {
      const isOther = user?.accessToken !== token
      token = user?.accessToken
      if (!isOther || this.merchantId === '') return
      this.#follow(undefined)
      void this.checkFollowing()
    })
  }

  /** Known once the shop has told who it is; empty until then. */
  get merchantId(): string {
    return this.state.details?.info.merchantId ?? ''
  }

  /** The shop's web page. */
  get url(): string {
    return this.state.details?.info.url || `${Domain.WEB_URL()}shop/${segment(this.#key)}`
  }

  /** How the products of a collection can be sorted. */
  get collectionSorts(): readonly SortOption[] {
    const tab = this.state.menu?.tabs.find(({ type }) => type === 'menu_item_collection')
    return findBlock(tab?.blocks, 'collection_list')?.sorts ?? []
  }

  /** The place of the tab that the visit has begun with. */
  get firstTab(): number {
    const { tabs = [] } = this.state.menu ?? {}
    return Math.max(
      tabs.findIndex(({ type }) => type === this.#firstTabType),
      0,
    )
  }

  /** Loads the page for the first time, and shows meanwhile what the device has kept. */
  async start(): Promise<void> {
    void this.#showKept()
    const { menu, details } = this.#first ?? {}
    this.#first = undefined
    await Promise.all([this.loadMenu(menu), this.loadDetails(details)])
  }

  /**
   * Loads everything anew, and completes with the menu: false when that failed. What the tabs have fetched themselves is
   * theirs to fetch again.
   */
  async reload(): Promise<boolean> {
    forgetAnswers()
    void cartCount.refresh()
    void this.loadDetails()
    return this.loadMenu()
  }

  async loadMenu(asked = fetchShopMenu({ ...this.visit, key: this.#key })): Promise<boolean> {
    const request = ++this.#menuRequests
    this.update((state) => ({ ...state, hasFailed: false }))
    const { tabType } = this.visit
    const answer = await asked
    if (request !== this.#menuRequests || this.isDisposed) return answer.ok
    if (answer.ok) {
      const { tabs } = answer.value
      // Tabs that come or move later take nobody away from where they are.
      this.#firstTabType ??= (tabs.find(({ type }) => type === tabType) ?? tabs[0])?.type
      this.update((state) => ({ ...state, menu: answer.value }))
    } else this.update((state) => ({ ...state, hasFailed: !state.menu }))
    void this.#keep()
    return answer.ok
  }

  /** Who the shop is, and how many follow it. */
  async loadDetails(asked = fetchShopDetails({ ...this.visit, key: this.#key })): Promise<void> {
    const request = ++this.#detailRequests
    this.update((state) => ({ ...state, hasNoDetails: false }))
    const answer = await asked
    if (request !== this.#detailRequests || this.isDisposed) return
    if (!answer.ok) return this.update((state) => ({ ...state, hasNoDetails: !state.details }))
    const details = answer.value
    // Services know the shop by the name in its address, which may have changed since the link was made.
    if (!this.visit.isMerchantId) this.#key = shopNameIn(details.info.url) || this.#key
    this.update((state) => ({ ...state, details }))
    void this.#keep()
    this.#tellVisit()
    await this.checkFollowing()
  }

  /** Asks whether the buyer follows the shop. Somebody who isn't signed in follows none. */
  async checkFollowing(): Promise<boolean> {
    const request = ++this.#followRequests
    const isSignedIn = Boolean(session.user.state?.accessToken)
    const follows = isSignedIn && this.merchantId !== '' ? await fetchIsFollowing(this.merchantId) : false
    if (request === this.#followRequests && follows !== undefined) this.#follow(follows)
    return this.state.isFollowing === true
  }

  /** Follows the shop, or leaves it. False when that failed. */
  async setFollowing(follows: boolean): Promise<boolean> {
    const request = ++this.#followRequests
    const isDone = await setFollowing(this.merchantId, follows)
    if (isDone && request === this.#followRequests) this.#follow(follows)
    // The answer may have been lost on its way back.
    return isDone || (await this.checkFollowing()) === follows
  }

  /** Goes to the first tab of a type, if there is one. */
  goToTab(type: string): void {
    const place = this.state.menu?.tabs.findIndex((tab) => tab.type === type) ?? -1
    if (place >= 0) this.tabWanted.send(place)
  }

  /** Goes to the tab that an address names. */
  goToTabOf(link: string): void {
    this.goToTab(tabTypeIn(parseAddress(link)?.pathname.split('/') ?? []))
  }

  /** An event with the shop it is about; none while that isn't known. */
  track(event: string, parameters: Readonly<Record<string, string>>): void {
    const { merchantId } = this
    if (merchantId) trackingFirebaseEvent(event, { shop_id: merchantId, ...parameters })
  }

  override dispose(): void {
    super.dispose()
    this.#stopListening()
    forgetAnswers()
  }

  #follow(isFollowing: boolean | undefined): void {
    this.update((state) => ({ ...state, isFollowing }))
  }

  async #showKept(): Promise<void> {
    const { key } = this.visit
    const [keptInfo, blocks] = await Promise.all([keptInfos.read(key), keptBlocks.read(key)])
    this.update((state) => ({
      ...state,
      ...(keptInfo && { keptInfo }),
      ...(blocks && { keptBlocks: blocks.types }),
    }))
  }

  async #keep(): Promise<void> {
    const { menu, details } = this.state
    // The menu alone doesn't tell whose it is.
    if (!details) return
    const places = this.#placesOnDevice()
    void keptInfos.keep(places, details.info)
    const home = menu?.tabs.find(({ type }) => type === 'menu_item_home')
    if (home) void keptBlocks.keep(places, { types: home.blocks.map(sketchOf) })
  }

  /** The next link may name the shop in either way. */
  #placesOnDevice(): readonly string[] {
    const { info } = this.state.details ?? {}
    const names = [info?.merchantId, shopNameIn(info?.url ?? ''), this.visit.key]
    return [...new Set(names.filter((name) => name !== undefined && name !== ''))] as readonly string[]
  }

  #tellVisit(): void {
    if (this.#isVisitTold) return
    this.#isVisitTold = true
    if (this.visit.ref) this.track('view_shophome', { source: this.visit.ref })
  }
}

const keptInfos = keptRecords('ShopInfoCacheModel', ShopInfo)
const keptBlocks = keptRecords('ShopHomeCacheModel', record({ types: list(text()) }))

/** The cart stands beside the shop's menu of actions, not in it. */
export const isCart = ({ type }: ActionEntry): boolean => type === 'dropdown_menu_item_cart'
