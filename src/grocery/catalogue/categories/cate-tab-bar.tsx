/*
 * Draws the row of categories above the pages, and the grey boxes that hold its place while they
 * load. The bar shares its controller with the pages below, and each item works out its colours in
 * CSS from the position the bar tells, so a swipe needs no new render to blend them.
 */
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import type { IconEntity } from '@/grocery/base/goods/icons'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import type { CateProducts } from './listing-category-bloc'

interface CateTabBarProps {
  categories: readonly CateProducts[]
  tabs: TabController
  /**
   * Used by the head to report the change of tab; moving the pages is left to the controller.
   */
  onTap: (position: number) => void
}

/** The categories beside each other; their colours move along with the pages. */
export const CateTabBar = ({ categories, tabs, onTap }: CateTabBarProps) => (
  <TabBar
    controller={tabs}
    isScrollable
    label="Danh mục"
    className="h-48 pr-8"
    tabClassName="pl-8"
    indicator={<div className="absolute right-0 bottom-0 left-8 h-2 bg-[#a61a19]" />}
    onTap={onTap}
  >
    {categories.map(({ icon }, position) => (
      <CateItem key={icon.id} icon={icon} position={position} />
    ))}
  </TabBar>
)

/**
 * The nearer the pages stand to this position, the stronger the red. With --tab at 1.25, position
 * 1 gets 1 - 0.25 = 75%, position 2 gets 1 - 0.75 = 25%, and position 0 would get -0.25, which
 * clamp raises to 0.
 */
const CateItem = ({ icon: { name, image }, position }: { icon: IconEntity; position: number }) => (
  <span
    className="flex items-center gap-8 overflow-hidden rounded-4 border pr-12 text-12 font-bold whitespace-nowrap"
    style={{
      // How much of the tab is chosen, from 0 to 1. The bar tells in --tab where its pages stand.
      '--on': `calc(100% * clamp(0, 1 - max(var(--tab) - ${position}, ${position} - var(--tab)), 1))`,
      background: 'color-mix(in srgb, #a61a19 var(--on), #f2f3f4)',
      borderColor: 'color-mix(in srgb, #a61a19 var(--on), #cfd2d4)',
      color: 'color-mix(in srgb, white var(--on), #3f4b53)',
    }}
  >
    <GroceryPicture url={image} alt="" width={30} height={30} />
    {name}
  </span>
)

/**
 * The boxes carry no text, so the label tells screen readers what is going on.
 */
export const CateTabBarLoading = () => (
  <div role="status" aria-label="Đang tải danh mục" className="flex gap-8 p-8">
    {[0, 1, 2].map((place) => (
      <Shimmer key={place} className="h-36 flex-1 rounded-8" />
    ))}
  </div>
)
