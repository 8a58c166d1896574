/*
 * Puts a tab's product list and the store's feed into one scroller. The list's bloc holds the
 * state, and endOf picks from it the few facts that decide what is drawn: the error or the list,
 * and whether the feed follows. Pulling down and the error buttons all lead to the same reload.
 */
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { EndlessFeed } from '@/grocery/base/listing/endless-feed'
import { followingFeed } from '@/grocery/base/listing/following-feed'
import { ListScroller } from '@/grocery/base/listing/list-scroller'
import { ProductListingError } from '@/grocery/base/listing/listing-states'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import type { ProductListingBloc, ProductListingState } from '@/grocery/base/listing/product-listing-bloc'
import { useBloc } from '@/platform/state/use-bloc'
import { pageId } from './listing-category-bloc'

interface CateProductListingProps {
  /**
   * Belongs to ListingCategoryBloc, which also disposes it; here it is only read and told to load.
   */
  listing: ProductListingBloc
  sourcePageId: string
}

/** The products of one tab; after the last of them the store's feed goes on. */
export function CateProductListing({ listing, sourcePageId }: CateProductListingProps) {
  const { isPageMissing, isEmpty, feed } = useBloc(listing, { select: endOf })
  // Starts both requests without waiting, so the promise is fulfilled before either answer is
  // there.
  const reload = async () => {
    void listing.load()
    void fetchCart()
  }
  return (
    <ListScroller onRefresh={reload}>
      {(onScrollToTopVisibilityChanged) => (
        <>
          {isPageMissing ? (
            <ProductListingError onTapButton={() => void reload()} />
          ) : (
            <ProductListing
              listing={listing}
              isShowWidgetEndOfList={false}
              onTapErrorButton={() => void reload()}
              onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
            />
          )}
          {feed !== undefined && (
            <EndlessFeed
              key={feed}
              pageId={pageId}
              sourcePageId={sourcePageId}
              {...(isEmpty && { onScrollToTopVisibilityChanged })}
            />
          )}
        </>
      )}
    </ListScroller>
  )
}

/**
 * Reduces the state to what the layout needs. Until a load has succeeded there is neither an error
 * nor a feed to show. With feeds of length 0 isEmpty is true, and the store's feed then gets the
 * scroll callback as well.
 */
function endOf(state: ProductListingState) {
  if (state.kind !== 'FeedListingLoadSuccess')
    return { isPageMissing: false, isEmpty: false, feed: undefined }
  const { feeds, isPageMissing } = state
  return { isPageMissing, isEmpty: feeds.length === 0, feed: followingFeed(state) }
}
