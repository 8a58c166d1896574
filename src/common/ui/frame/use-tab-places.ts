import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useSignal } from '@/platform/state/use-bloc'
import type { TabController } from './tab-controller'

interface Folding {
  tabs: TabController
  scroller: ScrollController
  /** All that lies below the header. */
  below: RefObject<HTMLElement | null>
  /** What stays at the top when the header has gone. */
  pinned: RefObject<HTMLElement | null>
  /** Holds the pages. */
  strip: RefObject<HTMLElement | null>
  unfolds: boolean
}

/**
 * Lets tabs that share a scroller keep their own places in it.
 *
 * At rest, the chosen page stands in the flow. While pages move sideways, the scroller holds the header alone, and
 * each page is pulled up by as much as it was scrolled. A header that is folded under one page and not under the
 * other folds as they pass.
 */
export function useTabPlaces({ tabs, scroller, below, pinned, strip, unfolds }: Folding): void {
  const chosen = useRef(tabs.index)
  const places = useRef<readonly number[]>([])
  /** How far the header is folded above each page, while they move. */
  const folds = useRef<readonly number[]>(undefined)

  const pages = () => [...(strip.current?.children ?? [])].filter((page) => page instanceof HTMLElement)
  const mostFolded = () => (below.current?.offsetTop ?? 0) - topOf(pinned.current)
  const placeOf = (tab: number) => places.current[tab] ?? 0

  const standStill = () => {
    pages().forEach((page, tab) => {
      page.style.position = tab === chosen.current ? 'relative' : ''
      page.style.top = ''
    })
  }

  const leave = () => {
    const most = mostFolded()
    const { offset } = scroller
    const current = Math.min(offset, most)
    places.current = Array.from({ length: tabs.length }, (_, tab) =>
      tab === chosen.current ? Math.max(offset - most, 0) : placeOf(tab),
    )
    // On the way across several tabs the last one but one comes in first.
    const { index, previousIndex, isChanging } = tabs.state
    const first = isChanging ? index - Math.sign(index - previousIndex) : chosen.current
    folds.current = places.current.map((place, tab) => {
      if (tab === chosen.current || tab === first) return current
      return place > 0 ? most : unfolds ? 0 : current
    })
    pages().forEach((page, tab) => {
      page.style.position = ''
      page.style.top = `${-placeOf(tab)}px`
    })
    scroller.jumpTo(current)
  }

  const pass = (position: number, under: readonly number[]) => {
    const [from = 0, to = 0] = [under[Math.floor(position)], under[Math.ceil(position)]]
    const fold = from + (to - from) * (position % 1)
    if (Math.abs(fold - scroller.offset) >= 0.5) scroller.jumpTo(fold)
  }

  const arrive = (tab: number, fold: number) => {
    chosen.current = tab
    folds.current = undefined
    standStill()
    scroller.jumpTo(placeOf(tab) > 0 ? mostFolded() + placeOf(tab) : fold)
  }

  useSignal(tabs.moved, () => {
    const position = tabs.pagePosition
    if (!folds.current) leave()
    const under = folds.current ?? []
    if (Number.isInteger(position)) arrive(position, under[position] ?? 0)
    else pass(position, under)
  })

  // Other tabs start at their beginning.
  useLayoutEffect(() => {
    chosen.current = tabs.index
    places.current = []
    folds.current = undefined
  }, [tabs])

  // The chosen page may be another element by now.
  useLayoutEffect(() => {
    if (!folds.current) standStill()
  })

  useEffect(() => {
    const bar = pinned.current
    if (!bar) return
    const observer = new ResizeObserver(() => {
      below.current?.style.setProperty('--pinned', `${topOf(bar) + bar.offsetHeight}px`)
    })
    observer.observe(bar)
    return () => observer.disconnect()
  }, [below, pinned])
}

const topOf = (element: HTMLElement | null) =>
  element ? Number.parseFloat(getComputedStyle(element).top) : 0
