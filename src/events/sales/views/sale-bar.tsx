/*
 * Draws the app bar above a sale from the state of its landing. The title and the slot's clock lie
 * in the same grid cell, and scrolling decides which of the two is visible, so the swap moves
 * nothing else in the bar. Subscribing to the landing keeps title, clock and share address in step
 * with one state.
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

interface SaleBarProps {
  landing: SaleLanding
  scroll: ScrollController
  /** What scrolls away under the bar. Once it has gone, the slot's clock takes the title's place. */
  header?: RefObject<HTMLElement | null>
  /** The way out of the module's first page. */
  onExit?: () => unknown
  onTap?: (what: 'cart' | 'share') => void
}

export function SaleBar({ landing, scroll, header, onExit, onTap }: SaleBarProps) {
  const state = useBloc(landing)
  // Until then there is no address to share, and the title stays even if the header has scrolled
  // away.
  const isLoaded = state.status === 'loaded'
  // Last resort, after the title in the sale's info and the kept one; an empty title falls through
  // too.
  const usualTitles = { flash: 'Flash Sale', daily: state.info ? 'Deal trong ngày' : 'Deal Sốc Trong Ngày' }
  // Without a header the fold measures a height of 0 and stays 'open', so such a page keeps its
  // title.
  const hasClock = useFold(scroll, header) === 'folded' && isLoaded
  return (
    <header className="shrink-0 bg-primary pt-[env(safe-area-inset-top)] text-white">
      <div className="flex h-56 items-center pr-4">
        <BackButton {...(onExit && { onExit })} />
        <div className="grid min-w-0 grow grid-cols-[minmax(0,1fr)] items-center *:col-start-1 *:row-start-1 *:transition-[opacity,visibility] *:duration-100">
          <h1
            className={`truncate text-center font-medium text-16 ${hasClock ? 'invisible opacity-0' : ''} ${isLoaded ? 'pl-40 max-[340px]:pl-0' : ''}`}
          >
            {state.info?.title || keptOf(landing.sale).title() || usualTitles[landing.sale]}
          </h1>
          {header && (
            <SlotClock
              state={state}
              className={`justify-center gap-8 text-12 ${hasClock ? '' : 'invisible opacity-0'}`}
            />
          )}
        </div>
        <AppBarActions
          share={isLoaded ? saleAddress(landing.sale, landing.link) : undefined}
          {...(onTap && { onTap })}
        />
      </div>
    </header>
  )
}
