/*
 * Joins the search bloc to what the buyer sees: typing and choosing go into the bloc, and its
 * state comes back as the history or the results. An empty keyword shows the history with
 * suggestions, any other the list of products. The scroll controller and the flag for the button
 * back to the top live here, because both the list and the button need them.
 */
import { useEffect, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { checkOver18 } from '@/grocery/base/dialogs/check-over-18'
import { verifyStation } from '@/grocery/base/dialogs/verify-station'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ListingScrollToTop } from '@/grocery/base/listing/listing-scroll-to-top'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { SuggestionProducts } from '@/grocery/base/suggestions/suggestion-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { hideKeyboard, useClose, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { ProductSearchBar } from './product-search-bar'
import { SearchHistoryList } from './search-history-list'
import { SearchProductBloc } from './search-product-bloc'
import { SearchProductList } from './search-product-list'

/** Finds the grocery's products by their names. */
export default function SearchProductPage(args: ArgumentsOf<'ogSearch'>) {
  const { q, sourcePageId = '', isFromDeeplink = false } = args
  const search = useOwnBloc(() => new SearchProductBloc(args))
  const { isHistoryShown, histories, pinHeader } = useBloc(search)
  // The initialiser runs once, so the list and the button move the same scroller throughout.
  const [scroll] = useState(() => new ScrollController())
  // The list no longer reports once the history has replaced it, so this may stay true; the button
  // therefore checks `isHistoryShown` as well.
  const [isFar, setFar] = useState(false)
  const route = useRoute()
  const close = useClose()
  const leave = useLeaving(() => isFromDeeplink && sourcePageId !== 'search')

  useEffect(() => {
    // With a `q` of 'sữa' this saves the word and searches for it; without one it reads the
    // history.
    search.loadData()
    // Runs beside the first search rather than before it. Another station means other products,
    // hence the second `loadData`, which starts again from the bloc's present keyword and not from
    // `q`.
    if (isFromDeeplink) void verifyStation({ route, onChangeStationSuccess: () => search.loadData() })
  }, [search, route, isFromDeeplink])
  useSignal(search.ageAsked, async (warningPopup) => {
    // Putting the question off counts as a no: the page is left.
    if (!(await checkOver18({ warningPopup }))) leave()
  })

  // A page opened from the categories can give the chosen one back by closing; otherwise the
  // payment bar gets no handler at all.
  const isFromCategories = sourcePageId === 'og_listing'
  return (
    <div ref={keepHeight} className="relative flex size-full flex-col bg-white">
      <header className="relative z-2 flex shrink-0 items-center pt-[env(safe-area-inset-top)] pr-16 shadow-[0_1px_2px_rgb(15_30_41/12%)]">
        <h1 className="sr-only">Tìm sản phẩm</h1>
        <PageBackButton onTap={leave} className="size-48 text-muted" />
        <ProductSearchBar search={search} isAutoFocused={!q} />
      </header>
      {pinHeader && (
        <div className="relative z-1 h-34 shrink-0 bg-white pr-37 pl-38 shadow-[0_1px_2px_rgb(15_30_41/12%)]">
          <GroceryPicture url={pinHeader} alt="" fit="fill" placeholder={null} className="size-full" />
        </div>
      )}
      <div className="min-h-0 grow">
        {isHistoryShown ? (
          <Scroller onTouchMove={hideKeyboard}>
            <SearchHistoryList
              histories={histories}
              onTap={(keyword) => {
                // Comes before the keyboard is hidden: if closing it reports to the bloc at that
                // moment, the chosen keyword is already set and its search is told once answered.
                // The other way round, the bloc would still hold the empty keyword and note
                // nothing to tell.
                search.choose(keyword)
                hideKeyboard()
              }}
            />
            <SuggestionProducts
              url="/api/v2//product/mini-feed"
              cardType="mini"
              pageId="og_search_history"
              sourcePageId={sourcePageId}
              onTap={hideKeyboard}
            />
          </Scroller>
        ) : (
          <SearchProductList search={search} scroll={scroll} onScrollToTopVisibilityChanged={setFar} />
        )}
      </div>
      <CommonBottomPayment
        pageId={isHistoryShown ? 'og_search_history' : 'og_search'}
        {...(isFromCategories && { onCateSelected: ({ icon }) => close(icon) })}
      />
      <ListingScrollToTop
        isVisible={isFar && !isHistoryShown}
        bottom={88}
        onTap={() => void scroll.animateTo(0, { duration: 300, easing: 'ease-in' })}
      />
    </div>
  )
}

/** The keyboard covers the page's end instead of pushing it up. */
function keepHeight(page: HTMLElement | null): void {
  // Fixes the height measured on mounting, say 800 px, as the least one, so a window shrunk by the
  // keyboard doesn't squeeze the page. It must stay outside the component: a new function at each
  // render would make React call it again and measure anew. React passes null when the page goes.
  if (page) page.style.minHeight = `${page.offsetHeight}px`
}
