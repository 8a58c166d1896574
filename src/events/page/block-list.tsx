import { type RefObject, useEffect, useRef, useState } from 'react'
import { useScroller } from '@/common/ui/scroll/scroller'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { useSignal } from '@/platform/state/use-bloc'
import { BlockView } from '../base/blocks/block-view'
import { isPinnedBelow } from '../base/blocks/page-layout'
import type { EventPage, PageBlock } from '../base/page/event-page'
import { scrollToElement } from './scroll-to-element'

interface BlockListProps {
  page: EventPage
  blocks: readonly PageBlock[]
  list: RefObject<HTMLDivElement | null>
}

/** The page's blocks. They are mounted as they come near, and stay from then on. */
export function BlockList({ page, blocks, list }: BlockListProps) {
  const scroller = useScroller()
  const end = useRef<HTMLDivElement>(null)
  const [mounted, setMounted] = useState(chunk)
  const [wanted, setWanted] = useState<{ place: number }>()
  const count = Math.min(mounted, blocks.length)

  useNearViewport(end, () => setMounted(count + chunk), { key: count, isEnabled: count < blocks.length })
  useSignal(page.blockWanted, (place) => {
    setMounted((present) => Math.max(present, place + chunk))
    setWanted({ place })
  })
  useEffect(() => {
    const element = wanted && list.current?.children[wanted.place]
    return element instanceof HTMLElement ? scrollToElement(scroller, element) : undefined
  }, [wanted, list, scroller])

  return (
    <>
      {/* A menu that comes first stands there already, and would cover what follows. */}
      <div ref={list} className={blocks[0]?.layout.type === 'navigation_menu' ? 'pt-(--app-bar)' : ''}>
        {blocks.slice(0, count).map(({ key, layout }) => (
          // The menu of a long page stays below the app bar.
          <div key={key} className={layout.type === 'navigation_menu' ? 'sticky top-(--app-bar) z-2' : ''}>
            {!isPinnedBelow(layout) && <BlockView layout={layout} />}
          </div>
        ))}
      </div>
      <div ref={end} />
    </>
  )
}

const chunk = 6
