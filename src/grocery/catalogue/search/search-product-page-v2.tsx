/*
 * Lays out the search page around one bloc: the field on top, then either the history with
 * suggestions or the results, and the payment bar below. The bloc's state decides which of the two
 * stands there. The page itself keeps only the scroll controller and whether the list is far down,
 * which the results and the button back to the top share. Dialogs for the station and the buyer's
 * age are opened from here, as they need the route or may end the page.
 */
import { useEffect, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { useLeaving } from '@/grocery/core/use-leaving'
import { checkOver18 } from '@/grocery/shared/dialogs/check-over-18'
import { verifyStation } from '@/grocery/shared/dialogs/verify-station'
import { OGBackButton } from '@/grocery/shared/kit/og-app-bar'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { WidgetListingScrollToTopV2 } from '@/grocery/shared/listing/widget-listing-scroll-to-top-v2'
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { SuggestionProducts } from '@/grocery/shared/suggestions/suggestion-products'
import { hideKeyboard, useClose, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { SearchProductV2Bloc } from './search-product-v2-bloc'
import { WidgetSearchBar } from './widget-search-bar'
import { WidgetSearchHistoryList } from './widget-search-history-list'
import { WidgetSearchProductList } from './widget-search-product-list'

/** Finds the grocery's products by their names. */
export default function SearchProductPageV2(args: ArgumentsOf<'ogSearch'>) {
  const { q, sourcePageId = '', isFromDeeplink = false } = args
  const search = useOwnBloc(() => new SearchProductV2Bloc(args))
  const { isHistoryShown, histories, pinHeader } = useBloc(search)
  // Made once by the initialiser; a new controller at each render would part the button from the
  // list.
  const [scroll] = useState(() => new ScrollController())
  // Keeps its last value when the history replaces the list, which is why the button also checks
  // `isHistoryShown`.
  const [isFar, setFar] = useState(false)
  const route = useRoute()
  const close = useClose()
  // True for a deep link, unless its source is 'search'; then leaving is treated like that of a
  // page opened within the app.
  const leave = useLeaving(() => isFromDeeplink && sourcePageId !== 'search')

  useEffect(() => {
    search.loadData()
    // The first search doesn't wait for this check; if it ends in another station, everything is
    // loaded once more.
    if (isFromDeeplink) void verifyStation({ route, onChangeStationSuccess: () => search.loadData() })
  }, [search, route, isFromDeeplink])
  useSignal(search.ageAsked, async (warningPopup) => {
    // Whoever doesn't confirm their age can't stay with the results.
    if (!(await checkOver18({ warningPopup }))) leave()
  })

  // Only then is a category chosen in the payment bar handed back by closing this page.
  const isFromCategories = sourcePageId === 'og_listing'
  return (
    <div ref={keepHeight} className="relative flex size-full flex-col bg-white">
      <header className="relative z-2 flex shrink-0 items-center pt-[env(safe-area-inset-top)] pr-16 shadow-[0_1px_2px_rgb(15_30_41/12%)]">
        <OGBackButton onTap={leave} className="size-48 text-muted" />
        <WidgetSearchBar search={search} isAutoFocused={!q} />
      </header>
      {pinHeader && (
        <div className="relative z-1 h-34 shrink-0 bg-white pr-37 pl-38 shadow-[0_1px_2px_rgb(15_30_41/12%)]">
          <OGImage url={pinHeader} alt="" fit="fill" placeholder={null} className="size-full" />
        </div>
      )}
      <div className="min-h-0 grow">
        {isHistoryShown ? (
          <Scroller onTouchMove={hideKeyboard}>
            <WidgetSearchHistoryList
              histories={histories}
              onTap={(keyword) => {
                search.choose(keyword)
                hideKeyboard()
              }}
            />
            <SuggestionProducts
              url="/api/v2//product/mini-feed"
              cardType="mini"
              pageId="og_search_history"
              sourcePageId={sourcePageId}
            />
          </Scroller>
        ) : (
          <WidgetSearchProductList search={search} scroll={scroll} onScrollToTopVisibilityChanged={setFar} />
        )}
      </div>
      <WidgetCommonBottomPayment
        pageId={isHistoryShown ? 'og_search_history' : 'og_search'}
        {...(isFromCategories && { onCateSelected: ({ icon }) => close(icon) })}
      />
      <WidgetListingScrollToTopV2
        isVisible={isFar && !isHistoryShown}
        bottom={88}
        onTap={() => void scroll.animateTo(0, { duration: 300, easing: 'ease-in' })}
      />
    </div>
  )
}

/** The keyboard covers the page's end instead of pushing it up. */
function keepHeight(page: HTMLElement | null): void {
  // A page 800 px high when mounted keeps at least that when the keyboard shrinks the window to
  // 500. Being defined outside the component, the function stays the same between renders, so
  // React doesn't call it again and the height isn't measured anew. On unmounting it gets null.
  if (page) page.style.minHeight = `${page.offsetHeight}px`
}
