import { followingFeed } from '@/grocery/shared/listing/following-feed'
import type { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetFeed } from '@/grocery/shared/listing/widget-feed'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { useBloc } from '@/platform/state/use-bloc'

/** The products of one category; after the last of them, or without any, the store's feed goes on. */
export function FlashSaleProductListing({ listing }: { listing: ProductListingBloc }) {
  const feed = useBloc(listing, { select: followingFeed })
  const { pageId, sourcePageId } = listing.place
  return (
    <div className="grow bg-white">
      <WidgetProductListing listing={listing} isShowWidgetEndOfList={false} />
      {feed && <WidgetFeed key={feed} pageId={pageId} sourcePageId={sourcePageId} />}
    </div>
  )
}
