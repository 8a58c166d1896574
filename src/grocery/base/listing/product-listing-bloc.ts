import type { HttpFailure } from '@/platform/http/client'
import { reportError } from '@/platform/report/report-error'
import { fail, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { ChangedQuantity } from '../cart/cart-topics'
import { isUnderWay } from '../cart/quantity-requests'
import { quantityInCart } from '../cart/saved-cart-totals'
import { presentPlace } from '../core/chosen-station'
import type { GroceryRefusal } from '../core/grocery-client'
import type { CollectionErrorInfo } from '../goods/campaign'
import type { FeedEntity } from '../goods/list-feed'
import type { ProductEntity } from '../goods/product-entity'
import { trackProductImpression } from '../tracking/product-tracking'
import type { ListingPlace } from './listing-place'
import { ListingSightings } from './listing-sightings'

export type ProductListingState =
  | { readonly kind: 'ProductListingLoadInProgress' }
  | { readonly kind: 'ProductListingInvisible' }
  | {
      readonly kind: 'FeedListingLoadSuccess'
      /** All pages until now. */
      readonly feeds: readonly FeedEntity[]
      /** How often the first page was loaded. */
      readonly revision: number
      /** The number of the last one, from 0. */
      readonly currentPage: number
      readonly isReachedEnd: boolean
      /** The next page couldn't be loaded. */
      readonly isPageMissing: boolean
    }
  | FeedListingLoadFailure

/** There is nothing to show: why, and what the button says, in the server's words or else in ours. */
export interface FeedListingLoadFailure {
  readonly kind: 'FeedListingLoadFailure'
  readonly errorInfo?: CollectionErrorInfo
  readonly errorButtonText?: string
}

/** What the request for a page takes from the answer before it. The first page starts without. */
export interface PageRequest {
  readonly page: number
  readonly apiSession: string
  readonly cursor: string
}

/** What the records of all answers that list products have in common. */
export type ListingPage = {
  readonly apiSession?: string
  readonly nextCursor?: string
  readonly pageId?: string
} & ({ readonly feeds: readonly FeedEntity[] } | { readonly products: readonly ProductEntity[] })

interface ProductListingOptions extends Omit<ListingPlace, 'apiSession'> {
  /** Asks for a page; an empty one ends the list. */
  fetch: (
    request: PageRequest,
  ) => Promise<Result<ListingPage, HttpFailure | GroceryRefusal | FeedListingLoadFailure>>
  /** A list that can't be loaded is left out, without a word. */
  isHiddenOnFailure?: boolean
  /** Tells analytics of a product that was seen, in place of the usual event. */
  trackImpression?: (product: ProductEntity, position: number) => void
}

/**
 * A list of products, banners and collections that is loaded page by page. `load` begins it, and begins it anew;
 * `ProductListing` draws it and asks for more.
 */
export class ProductListingBloc extends Cubit<ProductListingState> {
  readonly #options: ProductListingOptions
  /** The one on its way; the answer to any other comes too late. */
  #request: PageRequest | undefined
  #revision = 0
  /** For which the present list was loaded: another station has other goods. */
  #shownPlace = ''
  /** The buyer reached the end while the list was being loaded anew. */
  #isMoreWanted = false
  #last = { apiSession: '', cursor: '', pageId: '' }
  /** What the cart holds of products that an answer on its way may not know of. */
  readonly #changed = new Map<string, ChangedQuantity>()
  /** What the buyer has seen of it. */
  readonly sightings = new ListingSightings(this)

  constructor(options: ProductListingOptions) {
    super({ kind: 'ProductListingLoadInProgress' })
    this.#options = options
  }

  get place(): ListingPlace {
    const { fetch, isHiddenOnFailure, trackImpression, ...place } = this.#options
    const { apiSession, pageId } = this.#last
    return { ...place, apiSession, pageId: pageId || place.pageId }
  }

  get feeds(): readonly FeedEntity[] {
    return this.state.kind === 'FeedListingLoadSuccess' ? this.state.feeds : []
  }

  trackImpression(product: ProductEntity, position: number): void {
    const { trackImpression } = this.#options
    if (trackImpression) trackImpression(product, position)
    else trackProductImpression({ ...this.place, product, position })
  }

  /** Loads the first page. With `isRefresh`, a present list stays until then, and also when that fails for its station. */
  async load({ isRefresh = false } = {}): Promise<void> {
    if (!isRefresh || this.state.kind !== 'FeedListingLoadSuccess')
      this.emit({ kind: 'ProductListingLoadInProgress' })
    const place = presentPlace()
    const answer = await this.#fetch({ page: 0, apiSession: '', cursor: '' })
    if (answer?.ok) {
      this.#shownPlace = place
      this.sightings.forget()
      this.#revision++
      this.#display(answer.value, { page: 0, before: [] })
    } else if (
      answer &&
      this.state.kind === 'FeedListingLoadSuccess' &&
      this.#shownPlace === presentPlace()
    ) {
      if (this.#isMoreWanted) void this.loadMore()
    } else if (answer) {
      if (this.#options.isHiddenOnFailure) this.hide()
      else this.emit(isTold(answer.failure) ? answer.failure : { kind: 'FeedListingLoadFailure' })
    }
  }

  /** Loads the next page, unless that is under way or there is none. */
  async loadMore(): Promise<void> {
    const { state } = this
    if (state.kind !== 'FeedListingLoadSuccess' || state.isReachedEnd) return
    this.#isMoreWanted = this.#request !== undefined
    if (this.#isMoreWanted) return
    this.emit({ ...state, isPageMissing: false })
    const page = state.currentPage + 1
    const answer = await this.#fetch({ page, ...this.#last })
    if (answer?.ok) this.#display(answer.value, { page, before: this.feeds })
    else if (answer && this.state.kind === 'FeedListingLoadSuccess')
      this.emit({ ...this.state, isPageMissing: true })
  }

  hide(): void {
    this.#request = undefined
    this.emit({ kind: 'ProductListingInvisible' })
  }

  /** Shows what the cart holds now. */
  syncQuantities(changes: readonly ChangedQuantity[]): void {
    for (const change of changes) this.#changed.set(change.id, change)
    const byId = new Map(changes.map((change) => [change.id, change]))
    const { state } = this
    if (state.kind === 'FeedListingLoadSuccess')
      this.emit({ ...state, feeds: withQuantities(state.feeds, ({ id }) => byId.get(id)) })
  }

  async #fetch({ page, apiSession, cursor }: PageRequest) {
    const request = { page, apiSession, cursor }
    this.#request = request
    for (const id of this.#changed.keys()) if (!isUnderWay(id)) this.#changed.delete(id)
    const answer = await this.#options.fetch(request).catch((error: unknown) => {
      reportError(error)
      return fail<FeedListingLoadFailure>({ kind: 'FeedListingLoadFailure' })
    })
    if (this.#request !== request) return undefined
    this.#request = undefined
    return answer
  }

  #display(answer: ListingPage, { page, before }: { page: number; before: readonly FeedEntity[] }): void {
    const { apiSession = '', nextCursor: cursor = '', pageId = '' } = answer
    this.#last = { apiSession, cursor, pageId }
    const feeds = 'feeds' in answer ? answer.feeds : answer.products.map(toFeed)
    const isReachedEnd = page > 0 && feeds.length === 0
    this.emit({
      kind: 'FeedListingLoadSuccess',
      feeds: [...before, ...withQuantities(feeds, (product) => this.#newsOf(product))],
      revision: this.#revision,
      currentPage: isReachedEnd ? page - 1 : page,
      isReachedEnd,
      isPageMissing: false,
    })
  }

  /** What the buyer has changed while the server gathered the products. */
  #newsOf({ id }: ProductEntity): ChangedQuantity | undefined {
    if (isUnderWay(id)) return { id, hash: '', quantityInCart: quantityInCart(id) }
    return this.#changed.get(id)
  }
}

const toFeed = (product: ProductEntity): FeedEntity => ({ kind: 'product', product })

const isTold = (failure: { kind: string }): failure is FeedListingLoadFailure =>
  failure.kind === 'FeedListingLoadFailure'

/** The cells with the given quantities; what hasn't changed stays the same object and isn't drawn again. */
function withQuantities(
  feeds: readonly FeedEntity[],
  changeOf: (product: ProductEntity) => ChangedQuantity | undefined,
): readonly FeedEntity[] {
  return feeds.map((feed) => {
    const change = feed.kind === 'product' && changeOf(feed.product)
    if (!change) return feed
    const { quantityInCart, hash } = change
    const { product } = feed
    const productHash = hash || product.productHash
    if (product.quantityInCart === quantityInCart && product.productHash === productHash) return feed
    return { ...feed, product: { ...product, quantityInCart, productHash } }
  })
}
