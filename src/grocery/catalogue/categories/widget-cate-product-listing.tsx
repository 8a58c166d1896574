/*
 * Shows one product listing in a scroller and, once that listing has come to its end, a feed of
 * further products below it. The listing's state is narrowed by endOf to the three values that
 * decide the layout. Pulling to refresh and both error buttons share one reload.
 */
import { fetchCart } from '@/grocery/cart/fetch-cart'
import { followingFeed } from '@/grocery/shared/listing/following-feed'
import { ListScroller } from '@/grocery/shared/listing/list-scroller'
import { WidgetProductListingError } from '@/grocery/shared/listing/listing-states'
import type { ProductListingBloc, ProductListingState } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetFeed } from '@/grocery/shared/listing/widget-feed'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { useBloc } from '@/platform/state/use-bloc'
import { pageId } from './listing-category-bloc'

interface WidgetCateProductListingProps {
  listing: ProductListingBloc
  sourcePageId: string
}

/** The products of one tab; after the last of them the store's feed goes on. */
export function WidgetCateProductListing({ listing, sourcePageId }: WidgetCateProductListingProps) {
  const { isPageMissing, isEmpty, feed } = useBloc(listing, { select: endOf })
  // Starts both requests without waiting for either, so the refresh gesture ends at once and
  // progress shows through the listing's own state. The cart is fetched again along with the
  // products.
  const reload = async () => {
    void listing.load()
    void fetchCart()
  }
  // The feed gets the scroll-to-top callback only when the listing is empty; otherwise the
  // listing's own products are what should drive it. The key makes another feed value mount a
  // fresh feed.
  return (
    <ListScroller onRefresh={reload}>
      {(onScrollToTopVisibilityChanged) => (
        <>
          {isPageMissing ? (
            <WidgetProductListingError onTapButton={() => void reload()} />
          ) : (
            <WidgetProductListing
              listing={listing}
              isShowWidgetEndOfList={false}
              onTapErrorButton={() => void reload()}
              onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
            />
          )}
          {feed !== undefined && (
            <WidgetFeed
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

function endOf(state: ProductListingState) {
  // While loading or after a failure there is no feed, and WidgetProductListing stays mounted to
  // show those states itself.
  if (state.kind !== 'FeedListingLoadSuccess')
    return { isPageMissing: false, isEmpty: false, feed: undefined }
  const { feeds, isPageMissing } = state
  return { isPageMissing, isEmpty: feeds.length === 0, feed: followingFeed(state) }
}
