import { type ReactNode, useState } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useSignal } from '@/platform/state/use-bloc'
import { ToTopButton } from './ui/to-top-button'

interface BaseListProps {
  onRefresh: () => Promise<unknown>
  children: ReactNode
  /** To follow and move the list from outside. */
  controller?: ScrollController
  hasToTop?: boolean
  /** From how many pixels on the way back to the top is offered. */
  farFrom?: number
}

/** A page's list that can be pulled to load it anew, with a way back to the top. */
export function BaseList({ onRefresh, children, controller, hasToTop = true, farFrom = 700 }: BaseListProps) {
  const [own] = useState(() => new ScrollController())
  const scroll = controller ?? own
  const [isFar, setIsFar] = useState(false)
  useSignal(scroll.scrolled, () => setIsFar(scroll.offset >= farFrom))
  return (
    <div className="relative size-full">
      <Scroller controller={scroll}>
        <RefreshIndicator onRefresh={onRefresh} />
        {children}
      </Scroller>
      {hasToTop && <ToTopButton scroll={scroll} isShown={isFar} />}
    </div>
  )
}
