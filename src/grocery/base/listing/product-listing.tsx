/*
 * Draws whatever state a `ProductListingBloc` is in and passes back to it what the buyer does. The
 * state's kind chooses between nothing, placeholders, an error, an empty view and the list with
 * its footer. Reaching the end of the list asks the bloc for the next page, and rows that come
 * into view are reported to its sightings. Taps go through one set of actions that stays the same
 * for a listing, so that unchanged rows needn't be drawn again.
 */
import { memo, type ReactNode, useLayoutEffect, useMemo, useRef } from 'react'
import { LongList } from '@/common/ui/scroll/long-list'
import { useSeenRows } from '@/common/ui/scroll/use-seen-rows'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOverLimitPromoDialog } from '../dialogs/use-over-limit-promo-dialog'
import type { CollectionErrorInfo } from '../goods/campaign'
import type { FeedEntity } from '../goods/list-feed'
import { isForNewUser, selectedNewBuyerProduct } from '../goods/new-buyer-promotion'
import { openPage } from '../grocery-pages'
import { changeQuantity } from './change-quantity'
import { FeedBanners } from './feed-banners'
import { FeedCollections } from './feed-collections'
import { ListingEnd, LoadingMore, MissingPage } from './listing-footers'
import { ListingProductItem, type ProductActions } from './listing-product-item'
import { startMission } from './listing-sheets'
import { shownCollections } from './listing-sightings'
import { ProductListingEmpty, ProductListingError } from './listing-states'
import { openProduct } from './open-product'
import type { ProductListingBloc } from './product-listing-bloc'
import { ProductListingLoading } from './product-listing-loading'
import { useSyncedQuantities } from './use-synced-quantities'

interface ProductListingProps {
  listing: ProductListingBloc
  /** The button of the error view; it loads the list again when absent. */
  onTapErrorButton?: (errorInfo: CollectionErrorInfo | undefined) => void
  /** The first row has been scrolled away, or is back. */
  onScrollToTopVisibilityChanged?: (isVisible: boolean) => void
  /** Says so when there are no further products. */
  isShowWidgetEndOfList?: boolean
}

/**
 * The grocery's endless list of products, a section of the page's own scroller. It opens products, changes the cart, and
 * follows what other pages do to it.
 */
export function ProductListing(props: ProductListingProps) {
  const { listing, onTapErrorButton, onScrollToTopVisibilityChanged, isShowWidgetEndOfList = true } = props
  // Both hooks stand before the `switch`, because its branches return early and React needs the
  // same hooks in the same order at every drawing.
  const state = useBloc(listing)
  useSyncedQuantities(listing)

  switch (state.kind) {
    case 'ProductListingInvisible':
      return null
    case 'ProductListingLoadInProgress':
      return <ProductListingLoading />
    // Without a handler of the page's own, the button calls `load` without `isRefresh`, so the
    // error gives way to the placeholders at once.
    case 'FeedListingLoadFailure':
      return (
        <ProductListingError
          {...state}
          onTapButton={() => (onTapErrorButton ? onTapErrorButton(state.errorInfo) : void listing.load())}
        />
      )
    case 'FeedListingLoadSuccess': {
      const { feeds, revision, isReachedEnd, isPageMissing } = state
      // An empty first page doesn't set `isReachedEnd`, which needs a page above 0. Without this
      // check, the loading footer would stand below nothing.
      if (feeds.length === 0) return <ProductListingEmpty />
      // `revision` grows only when a first page arrives. Further pages keep the key and so the
      // scrolled rows, while a refresh, say from 1 to 2, builds `Feeds` anew. A retry clears
      // `isPageMissing`, which brings the loading footer back.
      return (
        <>
          {/* The list of another answer begins with its first rows. */}
          <Feeds key={revision} {...{ listing, feeds, onScrollToTopVisibilityChanged }} />
          {isPageMissing ? (
            <MissingPage onRetry={() => void listing.loadMore()} />
          ) : isReachedEnd ? (
            isShowWidgetEndOfList && <ListingEnd />
          ) : (
            <LoadingMore />
          )}
        </>
      )
    }
  }
}

interface FeedsProps extends Pick<ProductListingProps, 'listing' | 'onScrollToTopVisibilityChanged'> {
  feeds: readonly FeedEntity[]
}

function Feeds({ listing, feeds, onScrollToTopVisibilityChanged }: FeedsProps) {
  const list = useRef<HTMLDivElement>(null)
  const actions = useProductActions(listing)
  // One observer serves all rows: each hands its element to `watch`, and `data-position` says
  // which row it is.
  const watch = useSeenRows(list, feeds, {
    onSeen: (position) => listing.sightings.rowSeen(position),
    onFirstRowGone: onScrollToTopVisibilityChanged,
  })
  // The position can be the key because pages are only appended, so a row keeps its place until
  // the next revision; a product's id could occur twice. `onEnd` may come too often without harm,
  // as `loadMore` ignores calls while a page is under way or after the end.
  return (
    <div ref={list} className="@container">
      <LongList
        items={feeds}
        keyOf={(_, position) => position}
        onEnd={() => void listing.loadMore()}
        label="Sản phẩm"
      >
        {(feed, position) => (
          <div ref={watch} data-position={position}>
            <Feed
              {...{ feed, position, listing, actions }}
              newBuyerProduct={
                feed.kind === 'product' && isForNewUser(feed.product) ? selectedNewBuyerProduct() : ''
              }
            />
          </div>
        )}
      </LongList>
    </div>
  )
}

/**
 * `memo` compares these props one by one, so each must stay the same object while its row is
 * unchanged. `Feed` itself doesn't read `newBuyerProduct`: a new value merely has the row drawn
 * again. Rows that aren't for new buyers get an empty string and are spared that.
 */
interface FeedProps {
  feed: FeedEntity
  position: number
  listing: ProductListingBloc
  actions: ProductActions
  /** Which product has the new buyer's price: the others of its kind then show another one. */
  newBuyerProduct: string
}

/** Of a thousand rows only those are drawn again whose own cell has changed. */
const Feed = memo(function Feed({ feed, position, listing, actions }: FeedProps): ReactNode {
  switch (feed.kind) {
    case 'product':
      return <ListingProductItem product={feed.product} position={position} actions={actions} />
    case 'banner':
      return (
        <FeedBanners
          banners={feed.banners}
          onBannerShown={(place) => listing.sightings.bannerSeen(position, place)}
        />
      )
    case 'collection':
      return <FeedCollections collections={shownCollections(feed)} pageId={listing.place.pageId} />
    // Draws nothing but still takes up a position, so the rows after it keep their numbers.
    case 'empty':
      return null
  }
})

/**
 * The actions are made once for each listing, since new ones would redraw every row. They read
 * `listing.place` at the moment of the tap, which gives them the session and page id of the latest
 * answer.
 */
function useProductActions(listing: ProductListingBloc): ProductActions {
  const showOverLimit = useOverLimitPromoDialog()
  // The dialog's function may differ from one drawing to the next. The ref holds the latest, so
  // the actions can use it without depending on it.
  const latest = useRef(showOverLimit)
  useLayoutEffect(() => {
    latest.current = showOverLimit
  })
  return useMemo(
    () => ({
      onPressed(product, position) {
        hideKeyboard()
        void openProduct(product, position, listing.place)
      },
      onStep(product, position, isIncrease) {
        hideKeyboard()
        const place = { ...listing.place, listingType: 'listing' } as const
        // Looks the dialog up only when the message comes, which may be several drawings after the
        // tap.
        const onOverLimit = (message: string) => latest.current(message)
        void changeQuantity({ product, position, isIncrease, place, onOverLimit })
      },
      onCrossSell({ crossSell: { paths } }) {
        const { pageId, sourcePageId } = listing.place
        if (paths.length > 0) void openPage('SuggestionProductsSheet', { paths, pageId, sourcePageId })
      },
      onShareMission: (product, position) => void startMission(product, position, listing.place),
    }),
    [listing],
  )
}
