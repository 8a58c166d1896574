import { TabController } from '@/common/ui/frame/tab-controller'
import type { IconEntity, Icons } from '@/grocery/base/goods/icons'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { trackListing } from '@/grocery/base/tracking/browsing-events'
import { trackChangeTab } from '@/grocery/base/tracking/shopping-events'
import { Cubit } from '@/platform/state/cubit'
import { type CateTab, fetchCateProduct, getDataCategories } from './categories-api'

/** A category with the products of its parts; one without parts has a single list. */
export interface CateProducts {
  readonly icon: IconEntity
  readonly lists: readonly ProductListingBloc[]
  /** Which of them is shown. */
  readonly parts: TabController
}

interface VisibleCategories {
  readonly kind: 'ProductsCategoryVisibleOnScreen'
  readonly categories: readonly CateProducts[]
  readonly tabs: TabController
}

export type ListingCategoryState =
  | { readonly kind: 'ProductsCategoryLoadInProgress' }
  | {
      readonly kind: 'ProductsCategoryLoadFailure'
      /** The address of a picture for the page's bar. */
      readonly pinHeader: string
      readonly errorInfo: Icons['errorInfo']
    }
  | { readonly kind: 'ProductsCategoryEmpty' }
  | VisibleCategories

/** How the buyer came to another tab. */
type TabChange = 'swipe' | 'header' | 'menu_popup'

export const pageId = 'og_listing'

/** The categories, their parts, and the products of each, which are loaded when they are first looked at. */
export class ListingCategoryBloc extends Cubit<ListingCategoryState> {
  /** What the page shares now; nothing until the first products are there. */
  readonly metaData = new Cubit<MetaData | undefined>(undefined)
  readonly selectedParentCateId = new Cubit('')
  readonly #args: ArgumentsOf<'ogListing'>
  #requests = 0
  #loaded = new Set<ProductListingBloc>()
  readonly #metaDataOf = new Map<IconEntity, MetaData>()

  constructor(args: ArgumentsOf<'ogListing'>) {
    super({ kind: 'ProductsCategoryLoadInProgress' })
    this.#args = args
  }

  /** Loads the categories, and does so anew when the buyer shops from another station. */
  async load(): Promise<void> {
    const request = ++this.#requests
    this.#show({ kind: 'ProductsCategoryLoadInProgress' })
    const answer = await getDataCategories(this.#args.urlParams ?? '')
    if (request !== this.#requests || this.isDisposed) return
    if (!answer.ok || answer.value.errorInfo) {
      const { pinHeader = '', errorInfo } = answer.ok ? answer.value : {}
      return this.#show({ kind: 'ProductsCategoryLoadFailure', pinHeader, errorInfo })
    }
    const { icons, algo } = answer.value
    const [first] = icons
    if (!first) return this.#show({ kind: 'ProductsCategoryEmpty' })
    const { sourcePageId = '' } = this.#args
    trackListing({ algo, iconId: first.id, iconName: first.name, sourcePageId })
    // The others lead to pages of their own; the menu of all categories has them.
    const shown = icons.filter(({ type }) => type !== 'deeplink')
    this.#show(shown.length > 0 ? this.#toTabs(shown) : { kind: 'ProductsCategoryEmpty' })
    this.#showProducts()
  }

  /** Goes to a category that was chosen from the menu, and answers true, if it has a tab. */
  animateTo(iconId: string): boolean {
    const { state } = this
    if (state.kind !== 'ProductsCategoryVisibleOnScreen') return false
    const position = state.categories.findIndex(({ icon }) => icon.id === iconId)
    this.trackChangeTab(position, 'menu_popup')
    state.tabs.animateTo(position)
    return position >= 0
  }

  trackChangeTab(position: number, type: TabChange): void {
    const { state } = this
    const icon = state.kind === 'ProductsCategoryVisibleOnScreen' && state.categories[position]?.icon
    if (icon) trackChangeTab({ iconName: icon.name, iconId: icon.id, pageId, position, type })
  }

  /** The buyer has signed in, so that all products may have other prices. */
  refresh(): void {
    const { current } = this
    const list = current?.lists[current.parts.index]
    if (!list) return
    this.#loaded = new Set([list])
    void list.load({ isRefresh: true })
  }

  override dispose(): void {
    this.#disposeLists()
    super.dispose()
  }

  // Tabs hold states of their own.
  protected override same(next: ListingCategoryState, state: ListingCategoryState): boolean {
    return next === state
  }

  get current(): CateProducts | undefined {
    const { state } = this
    return state.kind === 'ProductsCategoryVisibleOnScreen' ? state.categories[state.tabs.index] : undefined
  }

  #show(state: ListingCategoryState): void {
    this.#disposeLists()
    this.emit(state)
  }

  #disposeLists(): void {
    const { state } = this
    if (state.kind !== 'ProductsCategoryVisibleOnScreen') return
    for (const { lists } of state.categories) for (const list of lists) list.dispose()
    this.#loaded.clear()
    this.#metaDataOf.clear()
  }

  #toTabs(icons: readonly IconEntity[]): VisibleCategories {
    const { iconId, tabId } = this.#args
    let isFound = false
    const categories = icons.map((icon): CateProducts => {
      const wanted = isFound ? -1 : icon.subIcons.findIndex(({ id }) => id === tabId)
      isFound ||= wanted >= 0
      const lists = tabsOf(icon).map((tab) => this.#listOf(icon, tab))
      const parts = new TabController(lists.length, wanted)
      parts.subscribe(() => this.#showProducts())
      return { icon, lists, parts }
    })

    const tabs = new TabController(
      categories.length,
      icons.findIndex(({ id }) => id === iconId),
    )
    let last = tabs.index
    tabs.subscribe(({ index, isChanging }) => {
      if (index === last) return
      last = index
      if (!isChanging) this.trackChangeTab(index, 'swipe')
      this.#showProducts()
    })
    return { kind: 'ProductsCategoryVisibleOnScreen', categories, tabs }
  }

  #listOf(icon: IconEntity, tab: CateTab): ProductListingBloc {
    const { sourcePageId = '', urlParams = '' } = this.#args
    const { params, ...place } = tab
    const list = new ProductListingBloc({
      ...{ pageId, sourcePageId, tag: 'CateProductsPage', listingType: 'listing', ...place },
      fetch: async (request) => {
        const answer = await fetchCateProduct(tab, request, urlParams)
        if (answer.ok && request.page === 0 && !list.isDisposed) {
          this.#metaDataOf.set(icon, answer.value.metaData)
          this.#shareCurrent()
        }
        return answer
      },
    })
    return list
  }

  /** Loads what the buyer looks at now, unless that was done before. */
  #showProducts(): void {
    const { current } = this
    const list = current?.lists[current.parts.index]
    if (!list) return
    this.selectedParentCateId.update(current.icon.id)
    this.#shareCurrent()
    if (this.#loaded.has(list)) return
    this.#loaded.add(list)
    void list.load()
  }

  #shareCurrent(): void {
    const metaData = this.current && this.#metaDataOf.get(this.current.icon)
    if (metaData) this.metaData.update(metaData)
  }
}

function tabsOf({ id: iconId, name: iconName, params, subIcons }: IconEntity): readonly CateTab[] {
  if (subIcons.length === 0) return [{ iconId, iconName, params }]
  return subIcons.map((part) => ({
    ...{ iconId, iconName, subIconId: part.id, subIcon: part.name, params: part.params },
  }))
}
