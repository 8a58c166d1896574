/*
 * Opens long product listings on pages of their own and shows the loading, empty and error states
 * in place. A tap goes through `open`, which pushes a `LongFeedPage`; the page creates a
 * `ProductListingBloc`, starts it in an effect and supplies the `fetch` that gets goods by cursor.
 * Listing and scroll position belong to one page, while the totals at the bottom come from the
 * shared `savedCart`, so stacked pages show the same sums.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { getProductsSelectedFinalPrices, totalItems } from '@/grocery/base/cart/saved-cart-totals'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { ListFeed } from '@/grocery/base/goods/list-feed'
import { ListingScrollToTop } from '@/grocery/base/listing/listing-scroll-to-top'
import { ProductListingEmpty, ProductListingError } from '@/grocery/base/listing/listing-states'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { ProductListingLoading } from '@/grocery/base/listing/product-listing-loading'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'

/**
 * The number is passed on unchanged as the feed's `count`, and the `None` button sends -1. With
 * the default limit of 20, the 60 products make three pages.
 */
export default {
  'ProductListing: on pages of their own, which show the same goods': (
    <div className="flex flex-wrap gap-8">
      <BigButton label="60 products" onTap={() => open('Món ngon hôm nay', 60)} />
      <BigButton label="2,000 products" onTap={() => open('Cả cửa hàng', 2000)} />
      <BigButton style="Secondary" label="None" onTap={() => open('Sắp mở bán', -1)} />
    </div>
  ),
  ProductListingLoading: (
    <div className="-m-16">
      <ProductListingLoading />
    </div>
  ),
  ProductListingEmpty: <ProductListingEmpty />,
  ProductListingError: <ProductListingError onTapButton={() => {}} />,
} satisfies Record<string, ReactNode>

/**
 * Also called by the page itself, so pages can be stacked without end. It may stand below the
 * export that uses it, since it is called only on a tap, after the module has loaded.
 */
const open = (title: string, count: number) =>
  void rootNavigator.push(<LongFeedPage title={title} count={count} />)

interface LongFeedPageProps {
  /**
   * Serves as the listing's `tag` too; a page opened from another gets ' khác' added and with it a
   * different tag.
   */
  title: string
  /** Of all products, and of those on a page. */
  count: number
  limit?: number
}

/** A page with a listing and the cart's totals; its button opens a second one above it. */
export function LongFeedPage({ title, count, limit = 20 }: LongFeedPageProps) {
  // Each page makes its own bloc, so a second page above this one loads its goods separately.
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        pageId: 'og_sample',
        sourcePageId: 'og_home',
        tag: title,
        fetch: ({ cursor }) =>
          groceryClient.get('/product/long-feed', { query: { cursor, count, limit }, as: ListFeed }),
      }),
  )
  // `void` makes the effect return undefined; React would otherwise take the returned value for a
  // cleanup function.
  useEffect(() => void listing.load(), [listing])
  // The scroller and the to-top button must share this one controller, or `animateTo(0)` wouldn't
  // move this page's list. It is kept in state so that renders don't replace it.
  const [controller] = useState(() => new ScrollController())
  const [isFar, setFar] = useState(false)
  const units = useBloc(savedCart, { select: totalItems })
  const price = useBloc(savedCart, { select: getProductsSelectedFinalPrices })
  return (
    <div className="relative flex size-full flex-col">
      <PageBar title={title} showBottomBorder />
      <Scroller controller={controller}>
        <ProductListing listing={listing} onScrollToTopVisibilityChanged={setFar} />
      </Scroller>
      <ListingScrollToTop
        isVisible={isFar}
        bottom={88}
        onTap={() => controller.animateTo(0, { duration: 300, easing: 'ease-in' })}
      />
      <button
        type="button"
        onClick={() => open(`${title} khác`, count)}
        className="flex h-56 items-center justify-between border-t border-line px-16 text-16 font-bold"
      >
        <span>{units} món</span>
        <span>{formatCurrencyD(price)}</span>
      </button>
    </div>
  )
}
