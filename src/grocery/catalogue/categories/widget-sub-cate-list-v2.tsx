/*
 * Shows the parts of a category as a scrollable row of tabs whose selection lives in the given
 * TabController. On mount the selected chip is scrolled into view without animation; later, a tap
 * moves the controller first and then scrolls the row if the chip was cut off. The row is
 * positioned, so each chip's offsetLeft counts from the row itself, which both calculations rely
 * on.
 */
import { useLayoutEffect, useRef } from 'react'
import type { TabController } from '@/common/ui/frame/tab-controller'
import type { SubIconEntity } from '@/grocery/product/icons-entity'
import { useBloc } from '@/platform/state/use-bloc'

interface WidgetSubCateListV2Props {
  subIcons: readonly SubIconEntity[]
  controller: TabController
}

/** The parts of a category. A tap on one that is cut off brings more of the row into view. */
export function WidgetSubCateListV2({ subIcons, controller }: WidgetSubCateListV2Props) {
  const row = useRef<HTMLDivElement>(null)
  const { index } = useBloc(controller)

  // A layout effect runs before the browser paints, so the row never appears at its start and then
  // jumps. The empty dependencies keep later index changes from moving it.
  useLayoutEffect(() => {
    const chip = row.current?.querySelector<HTMLElement>('[aria-selected=true]')
    if (!row.current || !chip) return
    // A chip at 300 that is 80 wide in a row of 360 sticks out by 20, so the row scrolls to 28,
    // leaving 8 of space after it.
    const hidden = chip.offsetLeft + chip.offsetWidth - row.current.clientWidth
    if (hidden > 0) row.current.scrollLeft = hidden + 8
  }, [])

  const choose = (position: number, chip: HTMLElement) => {
    controller.animateTo(position, { duration: 0 })
    if (!row.current) return
    const { scrollLeft, clientWidth } = row.current
    // With the row scrolled to 0 and 360 wide, a chip from 300 to 380 is cut at the end.
    const isCutAtStart = chip.offsetLeft < scrollLeft
    const isCutAtEnd = chip.offsetLeft + chip.offsetWidth > scrollLeft + clientWidth
    if (!isCutAtStart && !isCutAtEnd) return
    // Moves by half the visible width, here 180, which also uncovers neighbours. A chip cut on
    // both sides scrolls towards its start.
    row.current.scrollBy({ left: isCutAtStart ? -clientWidth / 2 : clientWidth / 2, behavior: 'smooth' })
  }
  return (
    <div
      ref={row}
      role="tablist"
      aria-label="Nhóm hàng"
      className="relative z-1 flex h-46 shrink-0 items-center gap-8 overflow-x-auto overscroll-x-contain bg-white px-8 shadow-[0_1px_2px_var(--color-line)] [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {subIcons.map(({ id, name }, position) => (
        <button
          key={id}
          type="button"
          role="tab"
          aria-selected={position === index}
          onClick={({ currentTarget }) => choose(position, currentTarget)}
          className="h-30 shrink-0 rounded-4 border border-transparent bg-surface px-8 text-12 font-bold text-body aria-selected:border-brand aria-selected:bg-brand-tint aria-selected:text-brand"
        >
          {name}
        </button>
      ))}
    </div>
  )
}
