import { type ReactNode, useRef } from 'react'
import { useScroller } from '@/common/ui/scroll/scroller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { useSignal } from '@/platform/state/use-bloc'

interface SnappingHeaderProps {
  maxExtent: number
  minExtent: number
  children: ReactNode
}

/**
 * A header that gets lower as the list below it is scrolled, and never stays half-way. What it holds fills its height,
 * and can go by the style variables `--shrink` (pixels) and `--overlap` (1 when the list has passed below it).
 */
export function SnappingHeader({ maxExtent, minExtent, children }: SnappingHeaderProps) {
  const scroller = useScroller()
  const header = useRef<HTMLDivElement>(null)
  const range = maxExtent - minExtent

  /** How far the list has come up, beyond the point from which the header shrinks. */
  const scrolled = () => {
    const place = header.current?.parentElement?.getBoundingClientRect().top ?? 0
    const top = header.current ? Number.parseFloat(getComputedStyle(header.current).top) + range : 0
    return (scroller.current?.getBoundingClientRect().top ?? 0) + top - place
  }

  useStyleVariables(header, scroller.scrolled, () => {
    const offset = scrolled()
    const shrink = Math.min(Math.max(offset, 0), range)
    return { '--shrink': `${shrink}px`, '--shrunk': shrink / range, '--overlap': offset > range ? 1 : 0 }
  })

  useSignal(scroller.ended, () => {
    const offset = scrolled()
    if (offset <= 0 || offset >= range) return
    const target = offset / range > 0.5 ? range : 0
    void scroller.animateTo(scroller.offset + target - offset, { duration: 200, easing: 'ease-in' })
  })

  return (
    <div
      ref={header}
      className="sticky z-1 shrink-0"
      style={{ height: maxExtent, top: `calc(var(--pinned, 0px) - ${range}px)` }}
    >
      <div className="absolute inset-x-0 bottom-0 h-[calc(100%-var(--shrink))] overflow-clip">{children}</div>
    </div>
  )
}
