/*
 * Draws a thin bar whose filled part mirrors the visible part of a row. Positions are written
 * straight to the element as CSS variables, so scrolling causes no React render.
 */
import { type RefObject, useEffect, useRef } from 'react'

/** Shows how far a row has been scrolled sideways, if it has more than fits. */
export function ScrollBar({ row }: { row: RefObject<HTMLElement | null> }) {
  const track = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const scroller = row.current
    const bar = track.current
    if (!scroller || !bar) return
    const place = () => {
      const { scrollWidth, clientWidth, scrollLeft } = scroller
      bar.style.visibility = scrollWidth > clientWidth ? '' : 'hidden'
      // A row 400 wide with 1000 of content, scrolled by 300, gives a part 40% long that starts at
      // 30%. At the end, 600 passed, it fills 60% to 100%.
      bar.style.setProperty('--shown', `${(clientWidth / scrollWidth) * 100}%`)
      bar.style.setProperty('--passed', `${(scrollLeft / scrollWidth) * 100}%`)
    }
    // Places the bar at once, before the first scroll.
    place()
    const sizes = new ResizeObserver(place)
    sizes.observe(scroller)
    scroller.addEventListener('scroll', place, { passive: true })
    return () => {
      sizes.disconnect()
      scroller.removeEventListener('scroll', place)
    }
  }, [row])
  return (
    <div ref={track} aria-hidden="true" className="mx-auto h-4 w-64 overflow-hidden rounded-2 bg-line">
      <div className="ml-(--passed) h-full w-(--shown) rounded-2 bg-brand-line" />
    </div>
  )
}
