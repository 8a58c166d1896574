/*
 * Builds the product page around one bloc that it owns. The outer component starts the loading,
 * ties arrival, leaving and synced quantities to that bloc, and swaps the body for a retry when
 * loading has failed; the header stays outside that choice, so the back button remains. The body
 * draws the loaded product and turns its scroll position into two flags, which steer the bottom
 * bar and the button back to the top.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ListingScrollToTop } from '@/grocery/base/listing/listing-scroll-to-top'
import { useSyncedQuantities } from '@/grocery/base/listing/use-synced-quantities'
import { loadBottomPayment } from '@/grocery/base/payment-bar/load-bottom-payment'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { DetailImageSlider } from './images/detail-image-slider'
import { BasicInfo } from './info/basic-info'
import { SuggestInfo } from './info/suggest-info'
import { DetailBottomPayment } from './payment/detail-bottom-payment'
import { PDBloc } from './pd-bloc'
import { PDLoading } from './pd-loading'
import { ProductDescription } from './product-description'
import { ProductDetailFeed } from './product-detail-feed'
import { RestingBelow } from './resting-below'
import { useArrival } from './use-arrival'
import { useLeaving } from './use-leaving'

/** One product: what it is, what goes with it, and the way into the cart. */
export default function ProductDetailPage(args: ArgumentsOf<'ogProductDetail'>) {
  const page = useOwnBloc(() => new PDBloc(args))
  // The station is checked only for a buyer who came by a link, and the product's load doesn't
  // wait for that check.
  useEffect(() => {
    if (page.source.isFromDeeplink) void page.verifyStation()
    load(page)
  }, [page])
  useSyncedQuantities(page)
  // A login loads the product and the payment bar again in the same page, with the same bloc.
  useSignal(pubSub.syncDataAfterLoggedIn, () => load(page))
  useArrival(page)
  const leave = useLeaving(page.source)

  const isFailed = useBloc(page, { select: (state) => state.isFailed })
  // Undefined until the product is there, and '' if it has no picture; the header draws neither.
  const pinHeader = useBloc(page, { select: ({ detail }) => detail?.pinHeader })
  return (
    <RestingBelow>
      <main className="relative flex size-full flex-col bg-white">
        <header className="relative z-3 shrink-0 bg-white pt-[env(safe-area-inset-top)]">
          <PageBackButton onTap={leave} className="h-44 w-56 text-muted" />
          {pinHeader && (
            <GroceryPicture
              url={pinHeader}
              placeholder={null}
              alignment="left"
              className="absolute right-16 bottom-0 left-60 h-44 w-[calc(100%-76px)]"
            />
          )}
        </header>
        {isFailed ? (
          <NothingFound
            image="img_chi1"
            title="Có lỗi xảy ra"
            message="Thử lại bạn nhé."
            buttonText="Thử lại"
            onPressed={() => void page.fetchProductDetail()}
          />
        ) : (
          <Body page={page} />
        )}
        <PDLoading page={page} />
      </main>
    </RestingBelow>
  )
}

/**
 * Neither load waits for the other, so a slow product doesn't hold up the payment bar.
 */
function load(page: PDBloc): void {
  void page.fetchProductDetail()
  loadBottomPayment()
}

function Body({ page }: { page: PDBloc }) {
  const detail = useBloc(page, { select: (state) => state.detail })
  // Kept in state so that each render gets the same controller; a new one would lose the position
  // and what listens to it.
  const [scroller] = useState(() => new ScrollController())
  const priceArea = useRef<HTMLDivElement>(null)
  const [isShowProductInfo, setIsShowProductInfo] = useState(false)
  const [isFeedReached, setIsFeedReached] = useState(false)
  useSignal(scroller.scrolled, () => {
    // With the price area at 500, it counts as gone from an offset of 500 on. An area that isn't
    // drawn counts as 0, thus as gone.
    const isPriceGone = (priceArea.current?.offsetTop ?? 0) <= scroller.offset
    // An empty pinHeader shows the product info from the first scroll on; one that isn't loaded
    // yet does not, hence the strict comparison.
    setIsShowProductInfo(isPriceGone || page.state.detail?.pinHeader === '')
  })
  // Stands after the hooks, which must run in the same order on every render, with or without a
  // product.
  if (!detail) return null
  return (
    <>
      <Scroller controller={scroller} className="min-h-0 grow">
        <DetailImageSlider page={page} detail={detail} />
        <BasicInfo page={page} detail={detail} priceArea={priceArea} />
        <SuggestInfo page={page} />
        <ProductDescription html={detail.description} />
        <ProductDetailFeed page={page} onScrollToTopVisibilityChanged={setIsFeedReached} />
      </Scroller>
      <ListingScrollToTop
        isVisible={isFeedReached && isShowProductInfo}
        onTap={() => void scroller.animateTo(0, { duration: 300, easing: 'ease' })}
        bottom={186}
      />
      <DetailBottomPayment page={page} isShowProductInfo={isShowProductInfo} />
    </>
  )
}
