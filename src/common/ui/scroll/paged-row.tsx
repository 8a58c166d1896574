import type { CSSProperties, HTMLAttributes, ReactNode, Ref } from 'react'

interface PagedRowProps extends Omit<HTMLAttributes<HTMLUListElement>, 'onScroll'> {
  ref?: Ref<HTMLUListElement>
  children: readonly ReactNode[]
  /** Hears where the finger has come to: 1.5 is half-way between the second page and the third. */
  onMoved?: (position: number) => void
}

/** Pages side by side, each as wide as the row. `PageDots` beside it, in the same parent, follow the finger. */
export function PagedRow({ children, onMoved, className = '', ...props }: PagedRowProps) {
  return (
    <ul
      {...props}
      onScroll={({ currentTarget: row }) => {
        const position = pagePosition(row)
        row.parentElement?.style.setProperty('--position', `${position}`)
        onMoved?.(position)
      }}
      className={`flex min-h-0 grow snap-x snap-mandatory overflow-x-auto overflow-y-hidden overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
    >
      {children.map((page, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
        <li key={place} className="relative size-full shrink-0 snap-center snap-always">
          {page}
        </li>
      ))}
    </ul>
  )
}

export const pagePosition = (row: HTMLElement): number =>
  row.clientWidth ? row.scrollLeft / row.clientWidth : 0

interface PageDotsProps {
  count: number
  /** Pixels: of each dot, and of the one whose page is shown. */
  size?: number
  width?: number
  gap?: number
  /** A CSS colour for the page that is shown. */
  color?: string
}

/** A dot for each page: the nearer its page, the wider and more coloured. */
export const PageDots = ({
  count,
  size = 4,
  width = 16,
  gap = 8,
  color = 'var(--color-brand)',
}: PageDotsProps) => (
  <div aria-hidden="true" className="flex justify-center" style={{ gap }}>
    {Array.from({ length: count }, (_, place) => (
      <span
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        key={place}
        className="overflow-hidden rounded-full bg-faint"
        style={{
          ...nearness(place),
          height: size,
          width: `calc(${size}px + ${width - size}px * var(--near))`,
        }}
      >
        <span className="block size-full opacity-(--near)" style={{ background: color }} />
      </span>
    ))}
  </div>
)

function nearness(place: number): CSSProperties {
  const position = 'var(--position, 0)'
  return { '--near': `max(0, 1 - max(${position} - ${place}, ${place} - ${position}))` } as CSSProperties
}
