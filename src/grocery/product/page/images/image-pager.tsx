import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react'

export interface PagerHandle {
  element: HTMLElement | null
  jumpTo: (place: number) => void
}

interface ImagePagerProps {
  images: readonly string[]
  children: (image: string, place: number) => ReactNode
  /** Told as soon as most of another picture can be seen. */
  onPageChanged: (place: number) => void
  initialIndex?: number
  className?: string
  ref?: Ref<PagerHandle>
}

/** Pictures side by side, of which a finger moves one at a time into view. */
export function ImagePager({
  images,
  children,
  onPageChanged,
  initialIndex = 0,
  className = '',
  ref,
}: ImagePagerProps) {
  const row = useRef<HTMLUListElement>(null)
  const shown = useRef(initialIndex)
  const jumpTo = (place: number) => {
    if (row.current) row.current.scrollLeft = place * row.current.clientWidth
  }
  useImperativeHandle(ref, () => ({ element: row.current, jumpTo }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: only where it begins
  useLayoutEffect(() => jumpTo(initialIndex), [])

  const follow = ({ scrollLeft, clientWidth }: HTMLElement) => {
    const place = Math.round(scrollLeft / clientWidth)
    if (clientWidth === 0 || place === shown.current) return
    shown.current = place
    onPageChanged(place)
  }
  return (
    <ul
      ref={row}
      onScroll={({ currentTarget }) => follow(currentTarget)}
      className={`flex size-full snap-x snap-mandatory overflow-x-auto overflow-y-hidden overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
    >
      {images.map((image, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
        <li key={place} className="size-full shrink-0 snap-center snap-always">
          {children(image, place)}
        </li>
      ))}
    </ul>
  )
}
