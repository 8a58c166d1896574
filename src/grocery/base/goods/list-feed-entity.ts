/*
 * Reads a page whose cells are of mixed kinds. Each raw cell carries a type and its data; the cell
 * codec turns them into a union told apart by `kind`, and the page codec then combines the page's
 * `algo` with the product cells. Callers that need just the products flatten the cells at the end.
 */
import { list, strict, text } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { HeaderBannerEntity } from './header-banner-entity'
import { HomeItemTitleEntity } from './home-item-title-entity'
import { paging, withAlgo } from './list-product-entity'
import { ProductEntity } from './product-entity'
import { nested } from './product-fields'
import { TrackingInternalEntity } from './tracking-internal-entity'

export const FeedCollectionEntity = record({
  title: text(),
  moreText: text('more_text'),
  image: text(),
  backgroundColor: text('background_color'),
  trackingInternal: nested(TrackingInternalEntity, 'tracking_internal'),
})
export type FeedCollectionEntity = Of<typeof FeedCollectionEntity>

/** A cell of a mixed list. */
export type FeedEntity =
  | { readonly kind: 'product'; readonly product: ProductEntity }
  | { readonly kind: 'collection'; readonly collections: readonly FeedCollectionEntity[] }
  | { readonly kind: 'banner'; readonly banners: readonly HeaderBannerEntity[] }
  /** Of a kind that this version doesn't know: it keeps its place and shows nothing. */
  | { readonly kind: 'empty' }

/**
 * Must stand above `Feed`, which takes it as a value while the module loads. `Collections` and
 * `Banners` may follow, since `read` looks them up only when it is called.
 */
const FeedEntity: Codec<FeedEntity> = {
  read(value) {
    const { type, data } = readMap(value)
    switch (type) {
      case 'product':
        return { kind: type, product: nested(ProductEntity).read(data) }
      case 'collection': {
        const { collections } = nested(Collections).read(data)
        // Collections without a title are dropped one by one. The cell itself stays even if none
        // is left, so later cells keep their positions.
        return { kind: type, collections: collections.filter(({ title }) => title !== '') }
      }
      case 'banner': {
        const { banners } = nested(Banners).read(data)
        return { kind: type, banners: banners.filter(({ bannerUrl }) => bannerUrl !== '') }
      }
      default:
        // A cell without a type ends up here too, so one odd cell doesn't fail the page.
        return { kind: 'empty' }
    }
  },
  write: (feed) => feed,
}

const Collections = record({ collections: list(nested(FeedCollectionEntity)) })
const Banners = record({ banners: list(nested(HeaderBannerEntity)) })

const Feed = record({
  feeds: list(FeedEntity, 'list'),
  algo: text(),
  ...paging,
  title: strict.one(HomeItemTitleEntity),
})

/** One page of products among collections and banners. */
export const ListFeedEntity: Codec<ListFeedEntity> = {
  read(value) {
    const answer = Feed.read(value)
    // The page states `algo` once, beside its cells, so it can be passed on only after the whole
    // page has been read. Other kinds of cells go through unchanged.
    const feeds = answer.feeds.map((feed) =>
      feed.kind === 'product' ? { ...feed, product: withAlgo(feed.product, answer.algo) } : feed,
    )
    return { ...answer, feeds }
  },
  write: Feed.write,
}
export type ListFeedEntity = Of<typeof Feed>

/**
 * Keeps the order and any duplicates: product, banner, product gives two products. Positions in
 * the result therefore differ from those in the feed.
 */
export const toProducts = (feeds: readonly FeedEntity[]): readonly ProductEntity[] =>
  feeds.flatMap((feed) => (feed.kind === 'product' ? [feed.product] : []))
