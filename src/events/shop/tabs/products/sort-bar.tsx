import { useLayoutEffect, useRef } from 'react'
import type { SortOption } from '../../base/shop-info'

interface SortBarProps {
  sorts: readonly SortOption[]
  chosen: number
  /** The places of those that begin with the highest. */
  falling: readonly number[]
  onTap: (place: number) => void
}

/** The ways to sort products. Four share the width; with more of them the bar scrolls sideways. */
export function SortBar({ sorts, chosen, falling, onTap }: SortBarProps) {
  const bar = useRef<HTMLFieldSetElement>(null)
  useLayoutEffect(() => {
    const button = bar.current?.children[chosen]
    if (bar.current && button instanceof HTMLElement)
      bar.current.scrollLeft = button.offsetLeft + (button.offsetWidth - bar.current.clientWidth) / 2
  }, [chosen])
  return (
    <fieldset
      ref={bar}
      aria-label="Sắp xếp"
      className="relative flex h-40 shrink-0 items-center justify-between gap-8 overflow-x-auto overscroll-x-contain bg-white px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {sorts.map(({ name, directions }, place) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a sorting is known by its place
          key={place}
          type="button"
          aria-pressed={place === chosen}
          onClick={() => onTap(place)}
          style={{ width: `calc((100% - 24px) / ${Math.min(sorts.length, 4)})` }}
          className="flex h-32 shrink-0 items-center justify-center gap-4 rounded-4 bg-surface px-4 text-12 leading-14 text-body transition-colors duration-300 aria-pressed:bg-[#fde5e4] aria-pressed:text-brand"
        >
          <span className="line-clamp-2">{name}</span>
          {directions && (
            <Direction
              direction={place !== chosen ? undefined : falling.includes(place) ? 'falling' : 'rising'}
            />
          )}
        </button>
      ))}
    </fieldset>
  )
}

/** Two small triangles, of which the one that holds is red. */
const Direction = ({ direction }: { direction: 'rising' | 'falling' | undefined }) => (
  <>
    <svg viewBox="0 0 8 12" className="h-12 w-8 shrink-0 fill-muted" aria-hidden="true">
      <path d="M4 0l4 5H0z" className={direction === 'rising' ? 'fill-brand' : ''} />
      <path d="M4 12L0 7h8z" className={direction === 'falling' ? 'fill-brand' : ''} />
    </svg>
    {direction && <span className="sr-only">{direction === 'rising' ? 'tăng dần' : 'giảm dần'}</span>}
  </>
)
