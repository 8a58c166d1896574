import { type ReactNode, useLayoutEffect, useRef } from 'react'

interface ScrollStripProps {
  /** List items. */
  children: ReactNode
  label?: string
  /** How the items stand: gaps, padding, rows. */
  className?: string
  /** Shows below how far the strip has been scrolled; where there is nothing to scroll, it stays away by itself. */
  hasThumb?: boolean
}

/** A list that scrolls sideways, with a small thumb of its own below. */
export function ScrollStrip({ children, label, className = '', hasThumb = true }: ScrollStripProps) {
  const strip = useRef<HTMLUListElement>(null)
  const track = useRef<HTMLDivElement>(null)

  const follow = () => {
    if (!strip.current || !track.current) return
    const { scrollLeft, scrollWidth, clientWidth } = strip.current
    const way = scrollWidth - clientWidth
    track.current.hidden = way <= 0
    track.current.style.setProperty('--ratio', `${way > 0 ? Math.min(Math.max(scrollLeft / way, 0), 1) : 0}`)
  }
  // The items may be others by now.
  useLayoutEffect(follow)

  return (
    <>
      <ul
        ref={strip}
        aria-label={label}
        onScroll={follow}
        className={`overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
      >
        {children}
      </ul>
      {hasThumb && (
        <div
          ref={track}
          className="@container mx-auto mt-10 h-6 w-1/3 overflow-hidden rounded-3 bg-line"
          aria-hidden="true"
        >
          <div className="h-full w-16 translate-x-[calc(var(--ratio)*(100cqw-16px))] rounded-3 bg-[#f47c7b]" />
        </div>
      )}
    </>
  )
}
