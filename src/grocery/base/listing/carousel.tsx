import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { debounced } from '@/platform/time/debounce'

interface CarouselProps<T> {
  items: readonly T[]
  children: (item: T, place: number) => ReactNode
  /** Told of each item that the buyer moves past or stops at, in their order. */
  onPageChanged: (place: number) => void
  label?: string
}

/**
 * Items side by side, each three quarters as wide as the row. It comes to rest with one of them in the middle, and is
 * found there again when its list had taken it away meanwhile.
 */
export function Carousel<T>({ items, children, onPageChanged, label }: CarouselProps<T>) {
  const row = useRef<HTMLUListElement>(null)
  const page = useRef(0)

  useLayoutEffect(() => {
    const element = row.current
    const place = places.get(items) ?? 0
    // Asking a new row for its place would have the whole page laid out at once.
    if (!element || (place === 0 && page.current === 0)) return
    element.scrollLeft = place
    page.current = pageOf(element)
  }, [items])

  const settle = () => {
    const element = row.current
    if (!element) return
    places.set(items, element.scrollLeft)
    const before = page.current
    const now = pageOf(element)
    page.current = now
    if (now === before) return
    const step = Math.sign(now - before)
    for (let passed = before + step; passed !== now + step; passed += step) onPageChanged(passed)
  }
  const latest = useRef(settle)
  useLayoutEffect(() => {
    latest.current = settle
  })
  // Web views of iOS don't tell when scrolling has ended.
  const [scrolled] = useState(() => debounced(() => latest.current(), 100))

  return (
    <ul
      ref={row}
      aria-label={label}
      onScroll={scrolled}
      className="flex snap-x snap-mandatory gap-12 overflow-x-auto px-12 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {items.map((item, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: items never change their places
        <li key={place} className="w-3/4 shrink-0 snap-center">
          {children(item, place)}
        </li>
      ))}
    </ul>
  )
}

/** How far each row of items was moved. */
const places = new WeakMap<object, number>()

/** The item nearest to the middle. */
function pageOf(row: HTMLElement): number {
  const middle = row.scrollLeft + row.clientWidth / 2
  const distances = [...row.children].map((item) =>
    item instanceof HTMLElement ? Math.abs(item.offsetLeft + item.offsetWidth / 2 - middle) : Infinity,
  )
  return distances.indexOf(Math.min(...distances))
}
