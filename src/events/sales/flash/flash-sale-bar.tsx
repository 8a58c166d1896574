/*
 * Draws the bar over the flash sale, where the title and the slot's clock lie in the same grid
 * cell and trade places by opacity. The fold of the shared scroller past the header decides which
 * one shows, and the landing's state supplies the title, the clock and whether there is something
 * to share.
 */
import type { RefObject } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useBloc } from '@/platform/state/use-bloc'
import { AppBarActions } from '../../base/shop-app-bar'
import type { SaleLanding } from '../sale-landing'
import { saleAddress } from '../sale-link'
import { keptOf } from '../sale-state'
import { SlotClock } from './slot-clock'
import { useFold } from './use-fold'

interface FlashSaleBarProps {
  landing: SaleLanding
  scroll: ScrollController
  /** What scrolls away under the bar. Once it has gone, the clock takes the title's place. */
  header: RefObject<HTMLElement | null>
}

export function FlashSaleBar({ landing, scroll, header }: FlashSaleBarProps) {
  const state = useBloc(landing)
  // Before the sale has loaded there is no time to show, so the title stays even if the header
  // counts as folded.
  const isFolded = useFold(scroll, header) === 'folded' && state.status === 'loaded'
  // An empty title is passed over like a missing one, so the heading always has words.
  const title = state.info?.title || keptOf('flash').title() || 'Flash Sale'
  return (
    <header className="shrink-0 bg-primary pt-[env(safe-area-inset-top)] text-white">
      <div className="flex h-56 items-center pr-4">
        <BackButton />
        <div className="grid min-w-0 grow items-center *:col-start-1 *:row-start-1 *:transition-[opacity,visibility] *:duration-100">
          <h1
            className={`truncate text-center font-medium text-16 ${isFolded ? 'invisible opacity-0' : ''} ${state.status === 'loaded' ? 'pl-40' : ''}`}
          >
            {title}
          </h1>
          <SlotClock
            state={state}
            className={`justify-center gap-8 text-12 ${isFolded ? '' : 'invisible opacity-0'}`}
          />
        </div>
        <AppBarActions share={state.status === 'loaded' ? saleAddress('flash', landing.link) : undefined} />
      </div>
    </header>
  )
}
