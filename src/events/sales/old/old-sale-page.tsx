/*
 * Turns a link into a SaleLanding and shows loading, failure or the tabs by that landing's status.
 * The bar stays in all three cases. Bar and tabs work on the same landing, scroll controller and
 * header ref.
 */
import { useRef, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { trackDailySale } from '../daily/track-daily-sale'
import { useDailySale } from '../daily/use-daily-sale'
import { SaleLanding } from '../sale-landing'
import { SaleBar } from '../views/sale-bar'
import { useSlotEnd } from '../views/use-slot-end'
import { readOldSaleLink } from './old-sale-link'
import { OldSaleLoading } from './old-sale-loading'
import { OldSaleTabs } from './old-sale-tabs'

/** The daily sale as it was: its slots stand above the banner and the categories. */
export default function OldSalePage({ url = '' }: { url?: string }) {
  const landing = useOwnBloc(() => {
    // The landing gets the unwrapped address, so slot and category are read from the target. Place
    // 1 counts only on the first load, and only if that address names no category.
    const { address, isMall, parameters } = readOldSaleLink(url)
    return new SaleLanding('daily', address, { parameters, categoryPlace: isMall ? 1 : 0 })
  })
  const { status } = useBloc(landing)
  // The initialiser function keeps one controller for all renders.
  const [scroll] = useState(() => new ScrollController())
  // Filled by the tabs, so it is null while the sale loads or has failed.
  const header = useRef<HTMLDivElement>(null)
  const { showRules, leave } = useDailySale(landing)
  useSlotEnd(landing, 'Khung giờ Flash Deal này đã kết thúc. \nMời bạn tham gia khung giờ tiếp theo')
  return (
    <main className="flex size-full flex-col bg-surface">
      <SaleBar landing={landing} scroll={scroll} header={header} onExit={leave} onTap={trackDailySale} />
      {status === 'loading' && <OldSaleLoading />}
      {status === 'failed' && <ErrorLoadingPage onRetry={() => void landing.load()} />}
      {status === 'loaded' && (
        <OldSaleTabs landing={landing} scroll={scroll} header={header} onBanner={() => void showRules()} />
      )}
    </main>
  )
}
