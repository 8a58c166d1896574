/*
 * Draws a slot's categories as a scrollable row of tabs, the chosen one filled with red and
 * underlined. The selection lives in the `TabController` that is handed in, so whoever else holds
 * it sees the same choice.
 */
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import type { FlashSaleCateTab } from './flash-sale'

interface FlashSaleCateTabBarProps {
  categories: readonly FlashSaleCateTab[]
  /**
   * Must count as many places as there are categories, in the same order, since tabs are matched
   * by position.
   */
  tabs: TabController
}

/** The categories of a time slot. */
export const FlashSaleCateTabBar = ({ categories, tabs }: FlashSaleCateTabBarProps) => (
  <div className="bg-white shadow-[inset_0_-2px_var(--color-line)]">
    <TabBar
      controller={tabs}
      isScrollable
      label="Danh mục"
      className="h-48 pr-8"
      tabClassName="group pl-8"
      indicator={<div className="absolute right-0 bottom-0 left-8 h-2 bg-[#a61a19]" />}
    >
      {categories.map(({ id, name }) => (
        <span
          key={id}
          className="block rounded-4 border border-line-strong bg-white px-12 py-7 text-12 leading-16 font-bold whitespace-nowrap text-body group-aria-selected:border-[#a61a19] group-aria-selected:bg-[#a61a19] group-aria-selected:text-white"
        >
          {name}
        </span>
      ))}
    </TabBar>
  </div>
)
