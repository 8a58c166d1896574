import { fetchCart } from '@/grocery/cart/fetch-cart'
import { WidgetProductListingError } from '@/grocery/shared/listing/listing-states'
import type { ProductListingBloc, ProductListingState } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { useBloc } from '@/platform/state/use-bloc'
import { ListScroller } from '../list-scroller'
import { WidgetFeed } from '../widget-feed'
import { pageId } from './listing-category-bloc'

interface WidgetCateProductListingProps {
  listing: ProductListingBloc
  sourcePageId: string
}

/** The products of one tab; after the last of them the store's feed goes on. */
export function WidgetCateProductListing({ listing, sourcePageId }: WidgetCateProductListingProps) {
  const { isPageMissing, isEmpty, ended } = useBloc(listing, { select: endOf })
  const reload = async () => {
    void listing.load()
    void fetchCart()
  }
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
          {ended !== undefined && (
            <WidgetFeed
              key={ended}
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
  if (state.kind !== 'FeedListingLoadSuccess')
    return { isPageMissing: false, isEmpty: false, ended: undefined }
  const { feeds, isPageMissing, isReachedEnd, revision } = state
  const isEmpty = feeds.length === 0
  // Every loading of the list that comes to its end begins a new feed.
  return { isPageMissing, isEmpty, ended: isEmpty || isReachedEnd ? revision : undefined }
}
