import { WidgetFeed } from '@/grocery/catalogue/widget-feed'
import type { ProductListingBloc, ProductListingState } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { useBloc } from '@/platform/state/use-bloc'

/** The products of one category; after the last of them, or without any, the store's feed goes on. */
export function FlashSaleProductListing({ listing }: { listing: ProductListingBloc }) {
  const end = useBloc(listing, { select: endOf })
  const { pageId, sourcePageId } = listing.place
  return (
    <div className="grow bg-white">
      <WidgetProductListing listing={listing} isShowWidgetEndOfList={false} />
      {end && <WidgetFeed key={end} pageId={pageId} sourcePageId={sourcePageId} />}
    </div>
  )
}

/** Tells one end of the list from another: each begins a new feed. */
function endOf(state: ProductListingState): string {
  switch (state.kind) {
    case 'FeedListingLoadSuccess':
      return state.isReachedEnd || state.feeds.length === 0 ? `${state.revision}` : ''
    case 'FeedListingLoadFailure':
      // The server itself has told that there are none.
      return state.errorInfo ? 'refused' : ''
    default:
      return ''
  }
}
