import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'

interface PageScroll {
  page: RefObject<HTMLElement | null>
  list: RefObject<HTMLElement | null>
  scroll: ScrollController
  /** The type of the page's first block, which decides all of this. */
  firstType: string | undefined
}

/**
 * Follows how far the first block has been scrolled away: the page's style variable `--opacity` tells the app bar, and
 * the answer whether the page is at its top, and whether it is far from it.
 */
export function usePageScroll({ page, list, scroll, firstType }: PageScroll) {
  const [place, setPlace] = useState({ isAtTop: true, isFar: false })

  const follow = useEffectEvent(() => {
    const first = list.current?.firstElementChild
    if (!page.current || !(first instanceof HTMLElement)) return
    const height = first.offsetHeight
    // An empty gap at the top says nothing of the page.
    const gone = firstType === 'space_block' || height === 0 ? 0 : Math.min(scroll.offset / height, 1)
    // Blocks may have headers of their own.
    const bar = page.current.querySelector<HTMLElement>(':scope > header')?.offsetHeight ?? 0
    const isBanner = firstType === 'main_banner' && height > 0
    const { opacity, isFar } = placeAt(gone, isBanner ? height - bar : undefined)
    page.current.style.setProperty('--opacity', String(opacity))
    page.current.style.setProperty('--app-bar', `${bar}px`)
    const isAtTop = gone === 0
    setPlace((before) => (before.isAtTop === isAtTop && before.isFar === isFar ? before : { isAtTop, isFar }))
  })

  useEffect(() => {
    const grown = new ResizeObserver(() => follow())
    if (list.current) grown.observe(list.current)
    const stop = scroll.scrolled.listen(() => follow())
    return () => {
      grown.disconnect()
      stop()
    }
  }, [list, scroll])
  return place
}

/**
 * The whole way is 350, whatever the block's height. The bar is full before its end, however tall a banner is, and
 * earlier below a low one.
 */
export function placeAt(gone: number, bannerEnd = 300): { opacity: number; isFar: boolean } {
  const way = 350 * gone
  const full = Math.min(bannerEnd, 300)
  const opacity = way > full ? 1 : full > 0 ? way / full : 0
  return { opacity, isFar: way > 300 }
}
