/*
 * Shows the results of a search in a scroller that can be pulled to refresh, with a notice above
 * them when they are only recommendations. The bloc owns the search and its listing; this
 * component turns taps, pulls and a login into calls on it. In return the bloc's signal moves the
 * list back to its top.
 */
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { SearchProductBloc } from './search-product-bloc'

interface SearchProductListProps {
  search: SearchProductBloc
  scroll: ScrollController
  onScrollToTopVisibilityChanged: (isVisible: boolean) => void
}

/** What was found, or what may be liked instead. */
export function SearchProductList({
  search,
  scroll,
  onScrollToTopVisibilityChanged,
}: SearchProductListProps) {
  const isRecommended = useBloc(search, { select: (state) => state.isRecommended })
  // Done only when both the products and the cart have been fetched.
  const refresh = () => Promise.all([search.search({ isRefresh: true }), fetchCart()])
  useSignal(pubSub.syncDataAfterLoggedIn, () => void refresh())
  // Sent for the present search only, so an answer that comes too late doesn't move the list.
  useSignal(search.found, () => void scroll.animateTo(0, { duration: 300, easing: 'ease-in' }))

  return (
    <Scroller
      controller={scroll}
      onPointerDownCapture={() => {
        // Runs in the capture phase, before the touched card handles the press itself.
        if (!search.isKeyboardVisible) return
        // Typing alone saves nothing, which keeps a half-typed 'tr' out of the history; turning to
        // the results shows that the word was meant.
        search.saveKeyword()
        hideKeyboard()
      }}
    >
      <RefreshIndicator onRefresh={refresh} />
      {isRecommended && (
        <>
          <div className="border-b-8 border-line px-16 py-24 text-center">
            <h2 className="text-16 font-medium text-ink">Tiếc quá! Không tìm thấy sản phẩm này</h2>
            <p className="mt-8 text-muted">Thử lại từ khóa khác bạn nhé</p>
          </div>
          <h2 className="sticky top-0 z-1 flex h-48 items-center border-b border-line bg-white px-16 text-12">
            SẢN PHẨM GIÁ TỐT, NÊN MUA:
          </h2>
        </>
      )}
      <div className="isolate">
        <ProductListing
          listing={search.listing}
          onTapErrorButton={() => void search.search()}
          onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
        />
      </div>
    </Scroller>
  )
}
