/*
 * Holds the daily sale's page together around a single `SaleLanding`, which the hooks and the
 * views share. Its `status` picks what stands under the bar: placeholders, an error with a retry,
 * or the tabs. The bar itself is drawn whatever the status, so the buyer can leave while the sale
 * loads or after it failed.
 */
import { useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { SaleLanding } from '../sale-landing'
import { SaleBar } from '../views/sale-bar'
import { SaleLoading } from '../views/sale-loading'
import { usePageView } from '../views/use-page-view'
import { useSlotEnd } from '../views/use-slot-end'
import { DailySaleTabs } from './daily-sale-tabs'
import { trackDailySale } from './track-daily-sale'
import { useDailySale } from './use-daily-sale'

/** The deals of the day: their categories, and in each the slots of this day and the next ones. */
export default function DailySalePage({ url }: { url: string }) {
  const landing = useOwnBloc(() => new SaleLanding('daily', url))
  const state = useBloc(landing)
  // Kept in state so that it outlasts renders: the bar and the tabs have to hold the same
  // controller, and a new one at each render would lose the scrolling they follow.
  const [scroll] = useState(() => new ScrollController())
  const { showRules, leave } = useDailySale(landing)
  usePageView(landing, url)
  useSlotEnd(landing, 'Khung giờ này đã kết thúc. \nMời bạn tham gia khung giờ tiếp theo')
  return (
    <main className="flex size-full flex-col bg-surface">
      <SaleBar landing={landing} scroll={scroll} onExit={leave} onTap={trackDailySale} />
      {state.status === 'loading' && <SaleLoading sale="daily" categoryId={state.categoryId} />}
      {state.status === 'failed' && <ErrorLoadingPage onRetry={() => void landing.load()} />}
      {state.status === 'loaded' && (
        <DailySaleTabs landing={landing} state={state} scroll={scroll} onBanner={() => void showRules()} />
      )}
    </main>
  )
}
