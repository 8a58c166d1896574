import type { ChangedQuantity } from '@/grocery/base/cart/cart-topics'
import { isUnderWay } from '@/grocery/base/cart/quantity-requests'
import { quantityInCart } from '@/grocery/base/cart/saved-cart-totals'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import type { StationVerdict } from '@/grocery/base/dialogs/station-verdict'
import { fetchVerifyStation } from '@/grocery/base/dialogs/verify-station'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { fetchProductDetail, fetchSuggestProduct } from '@/grocery/base/goods/product-detail-api'
import { toUpdatedQuantityProduct } from '@/grocery/base/goods/updated-quantity-product'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { fetchFeed } from '@/grocery/base/listing/fetch-feed'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { fetchImages } from '@/grocery/base/resources/fetch-images'
import { trackIngredientsView } from '@/grocery/base/tracking/ingredient-events'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { pageId, trackSuggestionSeen } from './pd-tracking'

export interface PDState {
  readonly isLoading: boolean
  /** The last attempt failed: what was loaded before may no longer hold. */
  readonly isFailed: boolean
  readonly detail?: ProductDetail
  /** How often it was loaded. */
  readonly loads: number
  /** The heading of the suggestions. */
  readonly suggestTitle: { readonly title: string; readonly iconImage: string; readonly widgetTitle: string }
  /** The buyer has come so far down that the endless list is wanted. */
  readonly isFeedShown: boolean
}

/**
 * One product's page: the product, what is suggested with it, and the endless list below. All three follow the cart,
 * whichever page changes it.
 */
export class PDBloc extends Cubit<PDState> {
  /** Each time that the product has been loaded. */
  readonly loaded = new Signal<ProductDetail>()
  readonly source: ArgumentsOf<'ogProductDetail'>
  readonly suggestions: ProductListingBloc
  readonly feed: ProductListingBloc
  #requests = 0
  #verification: StationVerdict | undefined
  /** What the cart holds of the product, where an answer on its way may not know of it. */
  #news: Pick<ChangedQuantity, 'hash' | 'quantityInCart'> | undefined

  constructor(source: ArgumentsOf<'ogProductDetail'>) {
    super({
      isLoading: true,
      isFailed: false,
      loads: 0,
      suggestTitle: { title: '', iconImage: '', widgetTitle: '' },
      isFeedShown: false,
    })
    this.source = source
    const place = { pageId, sourcePageId: source.sourcePageId ?? '', isHiddenOnFailure: true }
    this.suggestions = new ProductListingBloc({
      ...place,
      tag: 'WidgetSuggestInfo',
      fetch: () => this.#fetchSuggestions(),
      trackImpression: (product, position) => trackSuggestionSeen(this, product, position),
    })
    this.feed = new ProductListingBloc({
      ...place,
      tag: 'EndlessFeed',
      fetch: (request) => fetchFeed(request, pageId),
    })
  }

  /** What the servers want back with the next requests. */
  get urlParams(): string {
    return this.state.detail?.urlParams ?? this.source.urlParams ?? ''
  }

  /** Loads the product, or loads it anew; what is shown stays until then. */
  async fetchProductDetail(): Promise<void> {
    const request = ++this.#requests
    const { productId, urlParams = '', answer: asked } = this.source
    this.#news = isUnderWay(productId) ? { hash: '', quantityInCart: quantityInCart(productId) } : undefined
    this.#change({ isLoading: true })
    const product = { productId, regionId: selectedRegionId(), urlParams }
    const answer = await fetchProductDetail(product, request === 1 ? asked : undefined)
    if (this.isDisposed || request !== this.#requests) return
    if (!answer.ok) return this.#change({ isLoading: false, isFailed: true })

    const isFirst = this.state.loads === 0
    const detail = withQuantity(answer.value, this.#news)
    // It comes while the page is drawn.
    if (isFirst) fetchImages(detail.images.slice(0, 1))
    this.#change({ isLoading: false, isFailed: false, detail, loads: this.state.loads + 1 })
    if (isFirst && !this.#news) this.#adoptQuantityOfList(detail)
    this.loaded.send(detail)
    void this.suggestions.load({ isRefresh: true })
  }

  /** Follows the cart. */
  syncQuantities(changes: readonly ChangedQuantity[]): void {
    this.suggestions.syncQuantities(changes)
    this.feed.syncQuantities(changes)
    const change = changes.find(({ id }) => id === this.source.productId)
    if (!change) return
    this.#news = change
    const { detail } = this.state
    if (detail) this.#change({ detail: withQuantity(detail, change) })
  }

  /** Lets the server check the buyer's station, for who came from outside. */
  async verifyStation(): Promise<void> {
    this.#verification = await fetchVerifyStation()
  }

  /** What came out, once. */
  takeVerification(): StationVerdict | undefined {
    const verification = this.#verification
    this.#verification = undefined
    return verification
  }

  /** Loads the endless list, once. */
  showFeed(): void {
    if (this.state.isFeedShown) return
    this.#change({ isFeedShown: true })
    void this.feed.load()
  }

  override dispose(): void {
    this.suggestions.dispose()
    this.feed.dispose()
    super.dispose()
  }

  /**
   * The buyer saw another quantity in the list than the server knows: theirs counts. A list without any may only be
   * older than the cart, and must not empty it.
   */
  #adoptQuantityOfList(detail: ProductDetail): void {
    const { quantityInCart: seen = 0, sourceInfo, isFromDeeplink, isFromBanner } = this.source
    if (isFromDeeplink || isFromBanner || seen === 0 || seen === detail.quantityInCart) return
    const wanted = { ...detail, quantityInCart: seen }
    void updateQuantity(toUpdatedQuantityProduct(wanted, seen, sourceInfo), {
      urlParams: detail.urlParams,
      isAtOnce: true,
    })
  }

  async #fetchSuggestions() {
    const { tagName = '', paramsSuggestProduct: params = '' } = this.state.detail ?? {}
    const { productId: parentProductId, urlParams = '' } = this.source
    const answer = await fetchSuggestProduct({ pageId, tagName, params, urlParams })
    if (answer.ok) {
      const { title, iconImage, widgetTitle } = answer.value
      trackIngredientsView({ parentProductId, widgetTitle })
      this.#change({ suggestTitle: { title, iconImage, widgetTitle } })
    }
    return answer
  }

  #change(part: Partial<PDState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}

function withQuantity(
  detail: ProductDetail,
  change: Pick<ChangedQuantity, 'hash' | 'quantityInCart'> | undefined,
): ProductDetail {
  if (!change) return detail
  return { ...detail, quantityInCart: change.quantityInCart, productHash: change.hash || detail.productHash }
}
