import { later } from '@/common/ui/frame/later'
import { ProductListingLoading } from '@/grocery/base/listing/product-listing-loading'

/** Most buyers come to the feed late, if at all. */
export const LazyFeed = later(async () => (await import('./home-feed')).HomeFeed, <ProductListingLoading />)
