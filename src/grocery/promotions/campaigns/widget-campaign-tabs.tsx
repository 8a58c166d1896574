import { useLayoutEffect, useRef } from 'react'
import type { CampaignTabEntity } from '@/grocery/product/campaign-entity'

interface WidgetCampaignTabsProps {
  tabs: readonly CampaignTabEntity[]
  onSelected: (index: number) => void
}

/** The parts of a campaign. A tap on one that is cut off brings more of the row into view. */
export function WidgetCampaignTabs({ tabs, onSelected }: WidgetCampaignTabsProps) {
  const row = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const chip = row.current?.querySelector<HTMLElement>('[aria-selected=true]')
    if (!row.current || !chip) return
    const hidden = chip.offsetLeft + chip.offsetWidth - row.current.clientWidth
    if (hidden > 0) row.current.scrollLeft = hidden + 8
  }, [])

  const select = (index: number, chip: HTMLElement) => {
    onSelected(index)
    if (!row.current) return
    const { scrollLeft, clientWidth } = row.current
    const isCutAtStart = chip.offsetLeft < scrollLeft
    const isCutAtEnd = chip.offsetLeft + chip.offsetWidth > scrollLeft + clientWidth
    if (isCutAtStart || isCutAtEnd)
      row.current.scrollBy({ left: (isCutAtStart ? -clientWidth : clientWidth) / 2, behavior: 'smooth' })
  }
  return (
    <div
      ref={row}
      role="tablist"
      aria-label="Nhóm sản phẩm"
      className="relative flex shrink-0 gap-8 overflow-x-auto overscroll-x-contain border-b border-line px-16 py-8 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {tabs.map(({ name, params, isSelected }, index) => (
        <button
          key={params}
          type="button"
          role="tab"
          aria-selected={isSelected}
          onClick={({ currentTarget }) => select(index, currentTarget)}
          className="h-32 shrink-0 rounded-8 border border-transparent bg-surface px-8 text-12 font-bold text-body aria-selected:border-[#a61a19] aria-selected:bg-brand-tint aria-selected:text-[#a61a19]"
        >
          {name}
        </button>
      ))}
    </div>
  )
}
