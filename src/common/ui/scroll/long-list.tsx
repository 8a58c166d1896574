import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { Virtualizer } from 'virtua'
import { useScroller } from './scroller'
import { useNearViewport } from './use-near-viewport'

interface LongListProps<T> {
  items: readonly T[]
  /** Distinct and lasting: it keeps an item's state when others come or go. */
  keyOf: (item: T, index: number) => string | number
  children: (item: T, index: number) => ReactNode
  /** Items beside each other in a row. */
  columns?: number
  /** Pixels between items. */
  gap?: number
  /** Called when the buyer nears the end, once for each length of the list. */
  onEnd?: () => void
  label?: string
}

/**
 * A list inside the page's own scroller. The first rows are mounted in chunks as they come near and stay; of the
 * many after them only those near the visible part exist.
 */
export function LongList<T>({
  items,
  keyOf,
  children,
  columns = 1,
  gap = 0,
  onEnd,
  label,
}: LongListProps<T>) {
  const end = useRef<HTMLDivElement>(null)
  const [mounted, setMounted] = useState(chunk * columns)
  const mostPlain = mostPlainRows * columns
  const plain = Math.min(mounted, items.length, mostPlain)
  const isComplete = plain === Math.min(items.length, mostPlain)
  const reported = useRef(-1)

  useNearViewport(
    end,
    () => {
      if (!isComplete) return setMounted(plain + chunk * columns)
      if (reported.current === items.length) return
      reported.current = items.length
      onEnd?.()
    },
    { key: `${plain}/${items.length}` },
  )

  const grid = { display: 'grid', gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`, gap }
  const cells = (from: number, to: number) =>
    items.slice(from, to).map((item, place) => (
      // biome-ignore lint/a11y/useSemanticElements: rows stand between the list and its items
      <div key={keyOf(item, from + place)} role="listitem" className="min-w-0">
        {children(item, from + place)}
      </div>
    ))

  return (
    // biome-ignore lint/a11y/useSemanticElements: as above
    <div role="list" aria-label={label}>
      <div style={grid}>{cells(0, plain)}</div>
      {isComplete && items.length > mostPlain && (
        <WindowedRows count={Math.ceil((items.length - mostPlain) / columns)}>
          {(row) => {
            const from = mostPlain + row * columns
            return <div style={{ ...grid, paddingTop: gap }}>{cells(from, from + columns)}</div>
          }}
        </WindowedRows>
      )}
      <div ref={end} />
    </div>
  )
}

function WindowedRows({ count, children }: { count: number; children: (row: number) => ReactNode }) {
  const scroller = useScroller()
  const start = useRef<HTMLDivElement>(null)
  const [margin, setMargin] = useState(0)

  // Where the rows begin in the scroller, looked at again whenever the list is drawn.
  useLayoutEffect(() => {
    if (!scroller.current || !start.current) return
    const top = start.current.getBoundingClientRect().top - scroller.current.getBoundingClientRect().top
    setMargin(Math.round(top + scroller.current.scrollTop))
  })

  return (
    <div ref={start}>
      <Virtualizer scrollRef={scroller} startMargin={margin} bufferSize={800} data={{ length: count }}>
        {(_, row) => <div key={row}>{children(row)}</div>}
      </Virtualizer>
    </div>
  )
}

// Measured: up to here plain rows scroll with fewer blank frames than any windowing.
const mostPlainRows = 120
const chunk = 16
