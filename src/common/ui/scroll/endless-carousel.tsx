import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { appInFront } from '@/platform/navigation/use-route'

interface EndlessCarouselProps<T> {
  items: readonly T[]
  /** Where few items fill the circle, copies of them stand at its ends: for the eye and the finger only. */
  children: (item: T, index: number, isCopy: boolean) => ReactNode
  onIndexChange: (index: number) => void
  /** The carousel jumps there when it changes. */
  index?: number
  /** Milliseconds after which it turns by itself, also under a finger. */
  turnAfter?: number | undefined
  /** How much of the width an item takes. */
  share?: number
}

/** Items in a circle. One comes to rest in the middle; unless it fills the width, its neighbours peek in. */
export const EndlessCarousel = <T,>(props: EndlessCarouselProps<T>) => (
  <Circle key={props.items.length} {...props} />
)

/** A row so long that nobody comes to its end; only the items near the middle of the screen exist. */
function Circle<T>({
  items,
  children,
  onIndexChange,
  index = 0,
  turnAfter,
  share = 0.9,
}: EndlessCarouselProps<T>) {
  const row = useRef<HTMLDivElement>(null)
  const count = items.length
  const places = 2 * count * Math.ceil(halfWay / count)
  const [middle, setMiddle] = useState(places / 2 + index)
  const shown = useRef(middle)
  const width = useRef(0)
  const [restsAround, setRestsAround] = useState(middle)
  useEffect(() => {
    if (Math.abs(middle - restsAround) < enoughRests / 2) return
    const timer = setTimeout(() => setRestsAround(middle), 1000)
    return () => clearTimeout(timer)
  }, [middle, restsAround])

  const show = (place: number) => {
    shown.current = place
    setMiddle(place)
  }
  const scrolled = () => {
    // A new width moves everything; its place is given back below.
    if (row.current?.clientWidth !== width.current) return
    const place = placeInMiddle(row.current, share)
    if (place === shown.current) return
    // Older engines may end a movement where it would have ended with the width before.
    if (Math.abs(place - shown.current) > enoughRests)
      return moveTo(row.current, shown.current, share, 'instant')
    show(place)
    onIndexChange(place % count)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new index moves it
  useLayoutEffect(() => {
    const offset = index - (shown.current % count)
    if (!row.current || offset === 0) return
    show(shown.current + offset)
    moveTo(row.current, shown.current, share, 'instant')
  }, [index])

  useLayoutEffect(() => {
    const element = row.current
    if (!element) return
    const keepPlace = () => {
      width.current = element.clientWidth
      moveTo(element, shown.current, share, 'instant')
    }
    // Comes at once, when the browser has laid out the page anyway.
    const observer = new ResizeObserver(keepPlace)
    observer.observe(element)
    return () => observer.disconnect()
  }, [share])

  useEffect(() => {
    if (turnAfter === undefined || wantsLessMotion()) return
    const turn = () =>
      row.current && appInFront.state && moveTo(row.current, shown.current + 1, share, 'smooth')
    const timer = setInterval(turn, turnAfter)
    return () => clearInterval(timer)
  }, [turnAfter, share])

  const before = Math.floor((count - 1) / 2)
  const after = Math.floor(count / 2)
  const first = middle - Math.max(before, 2)
  const last = middle + Math.max(after, 2)
  return (
    <div
      ref={row}
      onScroll={scrolled}
      className="relative snap-x snap-mandatory overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {Array.from({ length: 2 * (count + enoughRests) + 1 }, (_, offset) => {
        const place = restsAround - count - enoughRests + offset
        const [left, width] = [place, 1].map((part) => `${part * share * 100}%`)
        return (
          <i
            key={place}
            className="pointer-events-none absolute inset-y-0 snap-center snap-always"
            style={{ left, width }}
          />
        )
      })}
      <ul className="flex" style={{ width: `${places * share * 100}%` }}>
        {Array.from({ length: last - first + 1 }, (_, offset) => {
          const place = first + offset
          const item = items[place % count]
          const isCopy = place < middle - before || place > middle + after
          return (
            <li
              key={place}
              aria-hidden={isCopy}
              className="shrink-0 px-4"
              style={{
                width: `${100 / places}%`,
                marginLeft: offset === 0 ? `${(100 * first) / places}%` : 0,
              }}
            >
              {item !== undefined && children(item, place % count, isCopy)}
            </li>
          )
        })}
      </ul>
    </div>
  )
}

/**
 * How many places of rest lie to each side, beside the circle's own. They aren't the items themselves: older engines turn
 * back when such a place comes or goes on the way.
 */
const enoughRests = 40

/** At least so many items to each side: turning every three seconds, a row comes to its end after an hour. */
const halfWay = 1200

const placeInMiddle = (row: HTMLElement, share: number) =>
  Math.floor((row.scrollLeft + row.clientWidth / 2) / (row.clientWidth * share))

function moveTo(row: HTMLElement, place: number, share: number, behavior: ScrollBehavior) {
  const width = row.clientWidth * share
  row.scrollTo({ left: place * width - (row.clientWidth - width) / 2, behavior })
}
