import { useEffect, useRef, useState } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { BackButton } from '@/common/ui/frame/back-button'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { AppBarActions } from '../../base/shop-app-bar'
import { SaleLanding } from '../sale-landing'
import { saleAddress } from '../sale-link'
import { keptOf } from '../sale-state'
import { showSaleRules } from '../views/rules-sheet'
import { SaleLoading } from '../views/sale-loading'
import { useSlotEnd } from '../views/use-slot-end'
import { DailySaleTabs } from './daily-sale-tabs'
import { trackDailySale } from './track-daily-sale'

/** The deals of the day: their categories, and in each the slots of this day and the next ones. */
export default function DailySalePage({ url }: { url: string }) {
  const landing = useOwnBloc(() => new SaleLanding('daily', url))
  const state = useBloc(landing)
  const [scroll] = useState(() => new ScrollController())
  const isReading = useRef(false)

  useEffect(() => {
    trackingScreen('DailySale')
    landing.open()
  }, [landing])
  useLifecycle({
    // Below its own rules the sale goes on.
    onPause: () => isReading.current || landing.sleep(),
    onResume: () => landing.wake(),
  })
  useSlotEnd(landing)

  const showRules = async () => {
    const rules = state.info?.rules
    if (!rules) return
    trackDailySale('banner')
    isReading.current = true
    await showSaleRules(rules)
    isReading.current = false
  }
  const leave = () => {
    trackDailySale('back')
    return actionCloseScreen()
  }

  const { status, info } = state
  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex shrink-0 items-center bg-primary pt-[env(safe-area-inset-top)] pr-4 text-white">
        <BackButton onExit={leave} className="h-56 w-48" />
        <h1 className="min-w-0 grow truncate text-center font-medium text-16">
          {info?.title || keptOf('daily').title() || 'Deal trong ngày'}
        </h1>
        <AppBarActions
          share={status === 'loaded' ? saleAddress('daily', landing.link) : undefined}
          onTap={trackDailySale}
        />
      </header>
      {status === 'loading' && <SaleLoading sale="daily" categoryId={state.categoryId} />}
      {status === 'failed' && <ErrorLoadingPage onRetry={() => void landing.load()} />}
      {status === 'loaded' && (
        <DailySaleTabs landing={landing} state={state} scroll={scroll} onBanner={() => void showRules()} />
      )}
    </main>
  )
}
