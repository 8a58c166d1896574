import { type Key, type ReactNode, useRef, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { TabBarViewClone } from './tab-bar-view-clone'
import type { TabController } from './tab-controller'
import { useTabPlaces } from './use-tab-places'

interface FoldingTabsProps {
  tabs: TabController
  /** One page for each tab, without a scroller of its own. */
  children: readonly ReactNode[]
  /** By which the pages are known where their places may change. */
  keys?: readonly Key[]
  /** Scrolls away before the pages do. */
  header?: ReactNode
  /** Stays when the header has gone: usually a `TabBar`. */
  bar?: ReactNode
  /** Where the bar stays, as a CSS length: the height of what the screen lays over the top. */
  top?: string
  scroll?: ScrollController | undefined
  isSwipeable?: boolean
  /** Going to a tab that is at its start brings the whole header back. */
  unfolds?: boolean
}

/**
 * A header that folds over tabs, of which each keeps its own scroll place. All of it is one scroller of the
 * browser's, so a single drag folds the header and goes on through the page.
 *
 * What is sticky inside a page stands under the bar with `top-(--pinned)`.
 */
export function FoldingTabs({
  tabs,
  children,
  keys,
  header,
  bar,
  top = '0px',
  scroll,
  isSwipeable,
  unfolds = false,
}: FoldingTabsProps) {
  const [own] = useState(() => new ScrollController())
  const scroller = scroll ?? own
  const below = useRef<HTMLDivElement>(null)
  const pinned = useRef<HTMLDivElement>(null)
  const strip = useRef<HTMLDivElement>(null)
  useTabPlaces({ tabs, scroller, below, pinned, strip, unfolds })

  return (
    // What is typed stays above a button at the foot of the page.
    <Scroller controller={scroller} className="has-[input:focus]:scroll-pb-80">
      {header}
      <div
        ref={below}
        className="relative z-1 flex flex-col"
        style={{ minHeight: `calc(100% - ${top})` }}
        // iOS doesn't see to it by itself. What is only ticked stays where the finger is.
        onInput={({ target }) => {
          if ((target as Element).matches(':read-write'))
            (target as Element).scrollIntoView({ block: 'nearest' })
        }}
      >
        <div ref={pinned} className="sticky z-1" style={{ top }}>
          {bar}
        </div>
        <TabBarViewClone
          ref={strip}
          controller={tabs}
          keys={keys}
          isSwipeable={isSwipeable}
          className="flex grow flex-col *:flex *:min-h-full *:grow *:flex-col"
        >
          {children}
        </TabBarViewClone>
      </div>
    </Scroller>
  )
}
