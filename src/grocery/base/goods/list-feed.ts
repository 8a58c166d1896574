/*
 * Decodes a mixed page in two passes. The first reads the page's fields and turns each raw cell
 * into a member of a union by its type; the second goes over the cells again to join the page's
 * `algo` to the products. A helper at the end reduces such cells to their products.
 */
import { strict, text } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { HeaderBanner } from './header-banner'
import { HomeItemTitle } from './home-item-title'
import { paging, withAlgo } from './list-product'
import { ProductEntity } from './product-entity'
import { nested, rows } from './product-fields'
import { TrackingInternal } from './tracking-internal'

export const FeedCollection = record({
  title: text(),
  moreText: text('more_text'),
  image: text(),
  backgroundColor: text('background_color'),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
})
export type FeedCollection = Of<typeof FeedCollection>

/** A cell of a mixed list. */
export type FeedEntity =
  | { readonly kind: 'product'; readonly product: ProductEntity }
  | { readonly kind: 'collection'; readonly collections: readonly FeedCollection[] }
  | { readonly kind: 'banner'; readonly banners: readonly HeaderBanner[] }
  /** Of a kind that this version doesn't know: it keeps its place and shows nothing. */
  | { readonly kind: 'empty' }

/**
 * The codec and the type share a name, but only the type is exported: cells are read through
 * `ListFeed`. A new kind needs a case here as well as a member in the union, or it is read as
 * "empty".
 */
const FeedEntity: Codec<FeedEntity> = {
  read(value) {
    const { type, data } = readMap(value)
    switch (type) {
      case 'product':
        return { kind: type, product: nested(ProductEntity).read(data) }
      case 'collection': {
        const { collections } = nested(Collections).read(data)
        return { kind: type, collections: collections.filter(({ title }) => title !== '') }
      }
      case 'banner': {
        const { banners } = nested(Banners).read(data)
        // A banner needs a picture address to be kept. When all are dropped, the cell remains with
        // an empty list, so whoever draws it must cope with that.
        return { kind: type, banners: banners.filter(({ bannerUrl }) => bannerUrl !== '') }
      }
      default:
        return { kind: 'empty' }
    }
  },
  write: (feed) => feed,
}

/**
 * These wrappers exist because a cell's data is an object that holds the list under a key, not the
 * list itself.
 */
const Collections = record({ collections: rows(nested(FeedCollection)) })
const Banners = record({ banners: rows(nested(HeaderBanner)) })

const Feed = record({
  feeds: rows(FeedEntity, 'list'),
  algo: text(),
  ...paging,
  title: strict.one(HomeItemTitle),
})

/** One page of products among collections and banners. */
export const ListFeed: Codec<ListFeed> = {
  read(value) {
    const answer = Feed.read(value)
    // Makes new cells for products and leaves the others as they are; neither the order nor the
    // number of cells changes.
    const feeds = answer.feeds.map((feed) =>
      feed.kind === 'product' ? { ...feed, product: withAlgo(feed.product, answer.algo) } : feed,
    )
    return { ...answer, feeds }
  },
  write: Feed.write,
}
export type ListFeed = Of<typeof Feed>

/**
 * Gives an empty list when the page holds no products, even if it has other cells, so an empty
 * result doesn't mean an empty page.
 */
export const toProducts = (feeds: readonly FeedEntity[]): readonly ProductEntity[] =>
  feeds.flatMap((feed) => (feed.kind === 'product' ? [feed.product] : []))
