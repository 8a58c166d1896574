/*
 * Draws a row of chips that acts as a tab list, while the caller holds which one is selected. On
 * mount the row jumps to the selected chip if that lies beyond the right edge. A tap first reports
 * the index through `onSelected`, then scrolls the row if the tapped chip is partly out of view.
 * Both read `offsetLeft`, which counts from the row only because the row is `relative`.
 */
import { useLayoutEffect, useRef } from 'react'

interface ChipTabsProps {
  label: string
  tabs: readonly { id: string; name: string }[]
  selectedIndex: number
  onSelected: (index: number) => void
  className: string
  /** The look of a chip, also of the selected one. */
  chipClassName: string
}

/** Parts of a list in a row that scrolls. A tap on one that is cut off brings more of the row into view. */
export function ChipTabs({
  label,
  tabs,
  selectedIndex,
  onSelected,
  className,
  chipClassName,
}: ChipTabsProps) {
  const row = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const chip = row.current?.querySelector<HTMLElement>('[aria-selected=true]')
    if (!row.current || !chip) return
    // A chip at 300 that is 80 wide, in a row of 320, has 60 hidden, so the row starts at 68.
    const hidden = chip.offsetLeft + chip.offsetWidth - row.current.clientWidth
    if (hidden > 0) row.current.scrollLeft = hidden + 8
  }, [])

  const select = (index: number, chip: HTMLElement) => {
    onSelected(index)
    if (!row.current) return
    const { scrollLeft, clientWidth } = row.current
    // With 100 scrolled in a row of 320, a chip from 390 to 450 passes the edge at 420, and the
    // row moves on by 160.
    const isCutAtStart = chip.offsetLeft < scrollLeft
    const isCutAtEnd = chip.offsetLeft + chip.offsetWidth > scrollLeft + clientWidth
    if (isCutAtStart || isCutAtEnd)
      row.current.scrollBy({ left: (isCutAtStart ? -clientWidth : clientWidth) / 2, behavior: 'smooth' })
  }
  return (
    <div
      ref={row}
      role="tablist"
      aria-label={label}
      className={`relative flex shrink-0 gap-8 overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
    >
      {tabs.map(({ id, name }, index) => (
        <button
          key={id}
          type="button"
          role="tab"
          aria-selected={index === selectedIndex}
          onClick={({ currentTarget }) => select(index, currentTarget)}
          className={`shrink-0 border border-transparent bg-surface px-8 text-12 font-bold text-body aria-selected:bg-brand-tint ${chipClassName}`}
        >
          {name}
        </button>
      ))}
    </div>
  )
}
