import { EndlessFeed } from '@/grocery/base/listing/endless-feed'
import { followingFeed } from '@/grocery/base/listing/following-feed'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import type { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { useBloc } from '@/platform/state/use-bloc'

/** The products of one category; after the last of them, or without any, the store's feed goes on. */
export function FlashSaleProductListing({ listing }: { listing: ProductListingBloc }) {
  const feed = useBloc(listing, { select: followingFeed })
  const { pageId, sourcePageId } = listing.place
  return (
    <div className="grow bg-white">
      <ProductListing listing={listing} isShowWidgetEndOfList={false} />
      {feed && <EndlessFeed key={feed} pageId={pageId} sourcePageId={sourcePageId} />}
    </div>
  )
}
