/*
 * Counts turns on a timer and derives the items to draw from that count. After the first turn the
 * previous and the current item share one track, and a layout effect slides it between them.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { appInFront } from '@/platform/navigation/use-route'

interface VerticalCarouselProps<T> {
  items: readonly T[]
  /** Milliseconds that each item stays. */
  interval: number
  children: (item: T) => ReactNode
  /** Its size: the items fill it. */
  className: string
}

/** Shows one item after the other; each pushes the last one out at the top. One alone stands still. */
export function VerticalCarousel<T>({ items, interval, children, className }: VerticalCarouselProps<T>) {
  const [turn, setTurn] = useState(0)
  const track = useRef<HTMLDivElement>(null)
  const isTurning = items.length > 1

  useEffect(() => {
    if (!isTurning) return
    // A tick while the app isn't in front is dropped, not made up for later.
    const timer = setInterval(() => appInFront.state && setTurn((last) => last + 1), interval)
    return () => clearInterval(timer)
  }, [isTurning, interval])

  // Runs before the browser paints, so the new item doesn't flash in its final place before the
  // slide starts.
  useLayoutEffect(() => {
    if (turn === 0 || wantsLessMotion()) return
    const moving = track.current?.animate([{ transform: 'translateY(100%)' }, { transform: 'none' }], {
      duration: 800,
      easing: 'cubic-bezier(0.4, 0, 0.2, 1)',
    })
    return () => moving?.cancel()
  }, [turn])

  const shown = isTurning && turn > 0 ? [turn - 1, turn] : [turn]
  return (
    <div className={`overflow-hidden ${className}`}>
      <div ref={track} className={`h-full *:h-full ${shown.length > 1 ? '-translate-y-full' : ''}`}>
        {shown.map((place) => {
          // Only the index wraps, not the count: with three items, turn 4 draws places 3 and 4,
          // which are items 0 and 1. An empty list gives NaN here, so nothing is drawn.
          const item = items[place % items.length]
          return (
            <div key={place} aria-hidden={place !== turn}>
              {item !== undefined && children(item)}
            </div>
          )
        })}
      </div>
    </div>
  )
}
