import { type ReactNode, useRef } from 'react'

interface SwipeRowProps {
  /** What can be done with the row: buttons as high as it is, which stand behind its right edge. */
  actions: Part
  children: Part
  className?: string
}

/** A function gets what opens and closes the row, for a button that does the same as the finger. */
type Part = ReactNode | ((toggle: () => void) => ReactNode)

/** A row that can be pulled to the left, where its actions are. One row stands open at a time. */
export function SwipeRow({ actions, children, className = '' }: SwipeRowProps) {
  const row = useRef<HTMLDivElement>(null)
  const closeOthers = () => {
    if (row.current !== touched) touched?.scrollTo({ left: 0, behavior: 'smooth' })
    touched = row.current
  }
  const toggle = () => {
    closeOthers()
    const isOpen = Boolean(row.current?.scrollLeft)
    row.current?.scrollTo({ left: isOpen ? 0 : row.current.scrollWidth, behavior: 'smooth' })
  }
  const draw = (part: Part) => (typeof part === 'function' ? part(toggle) : part)
  return (
    <div
      ref={row}
      onPointerDown={closeOthers}
      className={`flex snap-x snap-mandatory overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
    >
      <div className="w-full shrink-0 snap-start">{draw(children)}</div>
      <div className="flex shrink-0 snap-end">{draw(actions)}</div>
    </div>
  )
}

/** The row that was touched last: the only one that can be open. */
let touched: Element | null = null
