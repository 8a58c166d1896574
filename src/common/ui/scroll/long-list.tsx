import { type ReactNode, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react'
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
  /**
   * Called when the buyer nears the end, once for each length of the list; again after a time without it, while the next
   * items were on their way and didn't make the list longer.
   */
  onEnd?: (() => void) | undefined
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
  const plainRows = useRef<HTMLDivElement>(null)
  const [mounted, setMounted] = useState(firstRows * columns)
  const mostPlain = mostPlainRows * columns
  const plain = Math.min(mounted, items.length, mostPlain)
  const isComplete = plain === Math.min(items.length, mostPlain)
  const reported = useRef(-1)
  const isWaiting = onEnd !== undefined
  useEffect(() => {
    if (!isWaiting) reported.current = -1
  }, [isWaiting])
  // Rows that were never seen are taken to be as high as the plain ones.
  const [rowHeight, setRowHeight] = useState<number>()

  // The rest of the first chunk comes in small steps: what lies around the list may need the phone, too.
  useEffect(() => startTransition(() => setMounted((count) => Math.max(count, chunk * columns))), [columns])

  useLayoutEffect(() => {
    if (plain === mostPlain)
      setRowHeight((known) => known ?? (plainRows.current?.offsetHeight ?? 0) / mostPlainRows)
  }, [plain, mostPlain])

  useNearViewport(
    end,
    () => {
      if (!isComplete) return setMounted(plain + chunk * columns)
      if (!onEnd || reported.current === items.length) return
      reported.current = items.length
      onEnd()
    },
    { key: `${plain}/${items.length}/${isWaiting}` },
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
      <div ref={plainRows} style={grid}>
        {cells(0, plain)}
      </div>
      {rowHeight !== undefined &&
        range(mostPlain, items.length, chunk * columns).map((from) => (
          <WindowedChunk
            key={from}
            estimatedHeight={rowHeight * Math.min(chunk, Math.ceil((items.length - from) / columns))}
          >
            {() => (
              <div style={{ ...grid, paddingTop: gap }}>
                {cells(from, Math.min(from + chunk * columns, items.length))}
              </div>
            )}
          </WindowedChunk>
        ))}
      <div ref={end} />
    </div>
  )
}

interface WindowedChunkProps {
  /** Until it has been seen. */
  estimatedHeight: number
  children: () => ReactNode
}

/** Some rows that exist while they are near the visible part; their place is held for the rest of the time. */
function WindowedChunk({ estimatedHeight, children }: WindowedChunkProps) {
  const element = useRef<HTMLDivElement>(null)
  const [isNear, setIsNear] = useState(false)
  const [height, setHeight] = useState(estimatedHeight)

  useNearViewport(element, () => setIsNear(true), {
    margin: 800,
    onFar: () => {
      if (isNear) setHeight(element.current?.offsetHeight ?? height)
      setIsNear(false)
    },
  })

  return (
    <div ref={element} style={isNear ? undefined : { height }}>
      {isNear && children()}
    </div>
  )
}

const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.max(Math.ceil((to - from) / step), 0) }, (_, index) => from + index * step)

// Measured: up to here plain rows scroll with fewer blank frames than any windowing.
const mostPlainRows = 120
const chunk = 16
const firstRows = 2
