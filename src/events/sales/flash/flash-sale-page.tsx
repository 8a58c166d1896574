/*
 * Holds the flash sale together: one SaleLanding keeps its state, and the status of that state
 * picks the loading view, the retry view or the tabs. The bar and the tabs get the same scroller
 * and header element, so they judge the fold from the same things. The page also passes on to the
 * landing and to the impressions that the app has come to the front or left it.
 */
import { useEffect, useRef, useState } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { appInFront } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { SaleLanding } from '../sale-landing'
import { SaleBar } from '../views/sale-bar'
import { SaleLoading } from '../views/sale-loading'
import { usePageView } from '../views/use-page-view'
import { useReconnection } from '../views/use-reconnection'
import { useSlotEnd } from '../views/use-slot-end'
import { DealImpressions } from './deal-impressions'
import { FlashSaleTabs } from './flash-sale-tabs'

/** The flash sale: its slots, the categories of each, and their deals. */
export default function FlashSalePage({ url }: { url: string }) {
  const landing = useOwnBloc(() => new SaleLanding('flash', url))
  const state = useBloc(landing)
  // Made once and kept for the page's life. A new one on each render would have forgotten which
  // cards it told of, and could not tell that they left.
  const [impressions] = useState(() => new DealImpressions())
  const [scroll] = useState(() => new ScrollController())
  const header = useRef<HTMLDivElement>(null)

  useEffect(() => {
    trackingScreen('FlashSale')
    landing.open()
  }, [landing])
  // A sale that has loaded or is still loading is left alone.
  useReconnection(() => state.status === 'failed' && void landing.load())
  useBlocListener(appInFront, (isInFront) => {
    if (isInFront) {
      landing.wake()
      impressions.tell()
    } else {
      landing.sleep()
      impressions.tellAllOut()
    }
  })
  // Leaving the page fires no change of appInFront, so the cards still in view are told out here.
  useEffect(() => () => impressions.tellAllOut(), [impressions])
  usePageView(landing, url)
  useSlotEnd(landing, 'Khung giờ Flash Sale này đã kết thúc. \nMời bạn tham gia khung giờ tiếp theo')

  return (
    <main className="flex size-full flex-col bg-surface">
      <SaleBar landing={landing} scroll={scroll} header={header} />
      {state.status === 'loading' && <SaleLoading sale="flash" categoryId={state.categoryId} />}
      {state.status === 'failed' && <ErrorLoadingPage onRetry={() => void landing.load()} />}
      {state.status === 'loaded' && (
        <FlashSaleTabs
          landing={landing}
          state={state}
          scroll={scroll}
          header={header}
          impressions={impressions}
        />
      )}
    </main>
  )
}
