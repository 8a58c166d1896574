import { isEqual } from '@/platform/state/is-equal'
import type { HeaderBanner } from '../goods/header-banner'
import type { FeedCollection, FeedEntity } from '../goods/list-feed'
import type { ProductEntity } from '../goods/product-entity'
import { trackBlockImpression } from '../tracking/block-events'
import { trackBannerImpression } from '../tracking/home-banner-events'
import { ProductTrackingImpression } from './product-tracking-impression'

interface Listing {
  readonly feeds: readonly FeedEntity[]
  readonly place: { readonly pageId: string }
  trackImpression(product: ProductEntity, position: number): void
}

/** Tells analytics once of everything that the buyer sees in a listing. */
export class ListingSightings {
  readonly #listing: Listing
  readonly #products: ProductTrackingImpression
  /** By the place of their row. The same banner in the same place isn't told again after a refresh. */
  readonly #banners = new Map<number, HeaderBanner[]>()
  readonly #collections = new WeakSet<FeedCollection>()

  constructor(listing: Listing) {
    this.#listing = listing
    this.#products = new ProductTrackingImpression((...seen) => listing.trackImpression(...seen))
  }

  /** Some of the row at this position can be seen. */
  rowSeen(position: number): void {
    const feed = this.#listing.feeds[position]
    if (feed?.kind === 'product') this.#products.onProductVisible(position, (at) => this.#productAt(at))
    if (feed?.kind === 'banner') this.bannerSeen(position, 0)
    if (feed?.kind === 'collection') for (const one of shownCollections(feed)) this.#collectionSeen(one)
  }

  /** A banner's carousel shows another one. */
  bannerSeen(position: number, place: number): void {
    const feed = this.#listing.feeds[position]
    const banner = feed?.kind === 'banner' ? feed.banners[place] : undefined
    const seen = this.#banners.get(position) ?? []
    if (!banner || seen.some((other) => isEqual(other, banner))) return
    this.#banners.set(position, [...seen, banner])
    trackBannerImpression({ name: banner.name, position: place })
  }

  /** The first page was loaded anew. */
  forget(): void {
    this.#products.clearDisplayedProducts()
  }

  #productAt(position: number): ProductEntity | undefined {
    const feed = this.#listing.feeds[position]
    return feed?.kind === 'product' ? feed.product : undefined
  }

  #collectionSeen(collection: FeedCollection): void {
    if (this.#collections.has(collection)) return
    this.#collections.add(collection)
    const { pageId } = this.#listing.place
    trackBlockImpression({ ...collection.trackingInternal, pageId, title: collection.title })
  }
}

/** A row has room for two. */
export const shownCollections = ({
  collections,
}: Extract<FeedEntity, { kind: 'collection' }>): readonly FeedCollection[] => collections.slice(0, 2)
