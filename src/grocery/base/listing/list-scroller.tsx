import { type ReactNode, useState } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ListingScrollToTop } from './listing-scroll-to-top'

interface ListScrollerProps {
  onRefresh: () => Promise<unknown>
  /** Gets what the list inside tells when its first row has gone. */
  children: (onScrollToTopVisibilityChanged: (isVisible: boolean) => void) => ReactNode
}

/** Scrolls a long list between a page's bars: it is pulled down to be loaded anew, and a button leads back to its start. */
export function ListScroller({ onRefresh, children }: ListScrollerProps) {
  const [scroll] = useState(() => new ScrollController())
  const [isFar, setFar] = useState(false)
  return (
    <div className="relative size-full">
      <Scroller controller={scroll}>
        <RefreshIndicator onRefresh={onRefresh} />
        {children(setFar)}
      </Scroller>
      <ListingScrollToTop
        isVisible={isFar}
        bottom={48}
        onTap={() => void scroll.animateTo(0, { duration: 300, easing: 'ease-in' })}
      />
    </div>
  )
}
