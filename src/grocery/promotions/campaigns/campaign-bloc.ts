/*
 * Loads the products of a campaign page by page and keeps what the answers tell about it. The
 * listing calls `#fetch`, which adds the selected tab's parameters, returns the answer to the
 * listing and emits the page's own details from it. `#apiSession` passes from each accepted answer
 * to the next request, and `#request` tells the latest request from those it has overtaken.
 */
import type { CampaignTab } from '@/grocery/base/goods/campaign'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { fetchCampaignProduct } from '@/grocery/base/listing/fetch-campaign-product'
import type { PageRequest, ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { ProductCollectionCubit } from '@/grocery/base/listing-sheets/product-collection-cubit'
import { trackEventPage } from '@/grocery/base/tracking/browsing-events'
import { Cubit } from '@/platform/state/cubit'

interface CampaignState {
  readonly title: string
  /** The banner and the HTML above the products; empty where there are none. */
  readonly bannerUrl: string
  readonly description: string
  readonly tabs: readonly CampaignTab[]
  /** What the page shares. */
  readonly metaData: MetaData | undefined
  readonly pageId: string
}

/** A campaign or a collection: its products, with what the first page of them tells about it. */
export class CampaignBloc extends Cubit<CampaignState> {
  readonly #args: ArgumentsOf<'ogCollection'>
  readonly #collection: ProductCollectionCubit
  /** The one on its way. */
  #request: PageRequest | undefined
  /**
   * Survives a change of tab; only `refresh` clears it.
   */
  #apiSession = ''
  /**
   * Lets the page view be tracked once per bloc, however many pages or refreshes follow.
   */
  #isTracked = false

  constructor(args: ArgumentsOf<'ogCollection'>) {
    super({ title: '', bannerUrl: '', description: '', tabs: [], metaData: undefined, pageId: '' })
    this.#args = args
    this.#collection = new ProductCollectionCubit({
      sourcePageId: args.sourcePageId ?? '',
      tag: 'CampaignPage',
      fetch: (request) => this.#fetch(request),
    })
  }

  get listing(): ProductListingBloc {
    return this.#collection.listing
  }

  /** Loads everything anew, in a new session with the server. */
  async refresh(options?: Parameters<ProductListingBloc['load']>[0]): Promise<void> {
    // Cleared before the load, because `#fetch` reads it while building the request.
    this.#apiSession = ''
    await this.listing.load(options)
  }

  /** Shows the products of another tab, unless some are on their way. */
  selectTab(index: number): void {
    const { tabs } = this.state
    // Loading a further page blocks the tabs as well. An index out of range or the tab already
    // selected changes nothing.
    if (this.#request || !tabs[index] || tabs[index].isSelected) return
    // Must come before the load, since `#fetch` finds the tab's parameters in the state.
    this.emit({ ...this.state, tabs: tabs.map((tab, place) => ({ ...tab, isSelected: place === index })) })
    void this.listing.load()
  }

  override dispose(): void {
    super.dispose()
    this.#collection.dispose()
  }

  async #fetch(request: PageRequest) {
    this.#request = request
    const { params, apiType = 'campaign', urlParams = '' } = this.#args
    const tab = this.state.tabs.find(({ isSelected }) => isSelected)
    const answer = await fetchCampaignProduct(
      { params, apiType, urlParams: joinParams(urlParams, tab?.params ?? '') },
      { ...request, apiSession: this.#apiSession },
    )
    // A newer request has taken over, so this answer may touch neither the session nor the state,
    // nor clear the newer one's mark.
    if (this.#request !== request) return answer
    this.#request = undefined
    if (!answer.ok) return answer

    const { collectionInfo, products, tabs, metaData, pageId, userType, apiSession } = answer.value
    this.#apiSession = apiSession
    if (!this.#isTracked) trackEventPage({ userType, pageId })
    this.#isTracked = true
    const { title, bannerUrl, description, errorInfo } = collectionInfo
    // With an error the earlier banner, tabs and sharing data stay; only title and page id are
    // taken over.
    if (errorInfo.type !== '') this.emit({ ...this.state, title, pageId })
    else if (request.page > 0) this.emit({ ...this.state, pageId })
    else {
      // Page 0 replaces the whole state. Without products the banner and description go, but the
      // tabs stay, so another one can be chosen.
      const above = products.length > 0 ? { bannerUrl, description } : { bannerUrl: '', description: '' }
      this.emit({ title, ...above, tabs, metaData, pageId })
    }
    return answer
  }
}

/** All pairs of some "key=value&…" texts; the later ones win. */
function joinParams(...texts: readonly string[]): string {
  // For example, 'a=1&b=2' and 'b=3' give 'a=1&b=3'. A piece without '=' or with several, such as
  // 'c' or 'd=1=2', is dropped, while 'e=' is kept with an empty value.
  const pairs = texts.flatMap((text) => text.split('&')).map((pair) => pair.split('='))
  const values = new Map(
    pairs.flatMap(([key, value, ...more]) => (value === undefined || more.length > 0 ? [] : [[key, value]])),
  )
  return [...values].map((pair) => pair.join('=')).join('&')
}
