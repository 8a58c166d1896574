import { useEffect, useRef, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { OGBackButton } from '@/grocery/shared/kit/og-app-bar'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { useSyncedQuantities } from '@/grocery/shared/listing/use-synced-quantities'
import { WidgetListingScrollToTopV2 } from '@/grocery/shared/listing/widget-listing-scroll-to-top-v2'
import { loadBottomPayment } from '@/grocery/shared/payment-bar/load-bottom-payment'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { WidgetDetailImageSlider } from './images/widget-detail-image-slider'
import { WidgetBasicInfo } from './info/widget-basic-info'
import { WidgetSuggestInfo } from './info/widget-suggest-info'
import { WidgetDetailBottomPayment } from './payment/widget-detail-bottom-payment'
import { PDBloc } from './pd-bloc'
import { RestingBelow } from './resting-below'
import { useArrival } from './use-arrival'
import { useLeaving } from './use-leaving'
import { WidgetDescription } from './widget-description'
import { WidgetPDLoading } from './widget-pd-loading'
import { WidgetProductDetailFeed } from './widget-product-detail-feed'

/** One product: what it is, what goes with it, and the way into the cart. */
export default function ProductDetailPage(args: ArgumentsOf<'ogProductDetail'>) {
  const page = useOwnBloc(() => new PDBloc(args))
  useEffect(() => {
    if (page.source.isFromDeeplink) void page.verifyStation()
    load(page)
  }, [page])
  useSyncedQuantities(page)
  useSignal(pubSub.syncDataAfterLoggedIn, () => load(page))
  useArrival(page)
  const leave = useLeaving(page.source)

  const isFailed = useBloc(page, { select: (state) => state.isFailed })
  const pinHeader = useBloc(page, { select: ({ detail }) => detail?.pinHeader })
  return (
    <RestingBelow>
      <main className="relative flex size-full flex-col bg-white">
        <header className="relative shrink-0 bg-white pt-[env(safe-area-inset-top)]">
          <OGBackButton onTap={leave} className="h-44 w-56 text-muted" />
          {pinHeader && (
            <OGImage
              url={pinHeader}
              placeholder={null}
              alignment="left"
              className="absolute right-16 bottom-0 left-60 h-44 w-[calc(100%-76px)]"
            />
          )}
        </header>
        {isFailed ? (
          <WidgetEmpty
            image="img_chi1"
            title="Có lỗi xảy ra"
            message="Thử lại bạn nhé."
            buttonText="Thử lại"
            onPressed={() => void page.fetchProductDetail()}
          />
        ) : (
          <Body page={page} />
        )}
        <WidgetPDLoading page={page} />
      </main>
    </RestingBelow>
  )
}

function load(page: PDBloc): void {
  void page.fetchProductDetail()
  loadBottomPayment()
}

function Body({ page }: { page: PDBloc }) {
  const detail = useBloc(page, { select: (state) => state.detail })
  const [scroller] = useState(() => new ScrollController())
  const priceArea = useRef<HTMLDivElement>(null)
  const [isShowProductInfo, setIsShowProductInfo] = useState(false)
  const [isFeedReached, setIsFeedReached] = useState(false)
  useSignal(scroller.scrolled, () => {
    const isPriceGone = (priceArea.current?.offsetTop ?? 0) <= scroller.offset
    setIsShowProductInfo(isPriceGone || page.state.detail?.pinHeader === '')
  })
  if (!detail) return null
  return (
    <>
      <Scroller controller={scroller} className="min-h-0 grow">
        <WidgetDetailImageSlider page={page} detail={detail} />
        <WidgetBasicInfo page={page} detail={detail} priceArea={priceArea} />
        <WidgetSuggestInfo page={page} />
        <WidgetDescription html={detail.description} />
        <WidgetProductDetailFeed page={page} onScrollToTopVisibilityChanged={setIsFeedReached} />
      </Scroller>
      <WidgetListingScrollToTopV2
        isVisible={isFeedReached && isShowProductInfo}
        onTap={() => void scroller.animateTo(0, { duration: 300, easing: 'ease' })}
        bottom={186}
      />
      <WidgetDetailBottomPayment page={page} isShowProductInfo={isShowProductInfo} />
    </>
  )
}
