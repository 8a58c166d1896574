/*
 * Draws the row of tabs below the shop's header, with a button for further links beside it when
 * the menu has some. Until the menu is there, shimmering boxes of the same height hold the place,
 * so that the content below doesn't jump. A tap is reported to analytics under a name that depends
 * on the tab's place: the first is "home", and a sixth would be "tab 6".
 */
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { useProvided } from '@/platform/state/provide'
import { MenuButton } from '../base/menu-button'
import { openTarget } from '../base/open-target'
import { Shop } from '../base/shop'
import type { ShopMenu } from '../base/shop-menu'

interface MenuBarProps {
  /** Nothing until it has come. */
  menu: ShopMenu | undefined
  /**
   * Comes from ShopPage, which gives the same controller to FoldingTabs: bar and pages have to
   * share it to agree on the current tab.
   */
  tabs: TabController
}

/** The shop's tabs, and behind an arrow the links of its menu. */
export function MenuBar({ menu, tabs }: MenuBarProps) {
  // Stays above the early return, because hooks must run in the same order on every render.
  const shop = useProvided(Shop)
  if (!menu) return <ComingTabs />
  const { links } = menu
  return (
    <div className="relative flex h-40 border-line border-b bg-white">
      <TabBar
        controller={tabs}
        isScrollable
        label="Menu của Shop"
        className="h-40 min-w-0 grow"
        tabClassName="px-16 text-14 text-muted aria-selected:font-bold aria-selected:text-brand"
        indicator={<div className="absolute inset-x-0 bottom-0 h-2 bg-brand" />}
        onTap={(place) => shop.track('shophome_tab', { tab_name: tabNames[place] ?? `tab ${place + 1}` })}
      >
        {menu.tabs.map(({ name }) => name)}
      </TabBar>
      {links.length > 0 && (
        <MenuButton
          label="Thêm liên kết"
          entries={links.map((link) => ({ title: link.name, onChoose: () => openTarget(shop, link) }))}
          className="h-38 w-40 bg-white text-muted shadow-[-4px_0_4px_#0000000d]"
        >
          <Icon name="chevronDown" className="size-20" />
        </MenuButton>
      )}
    </div>
  )
}

/** What analytics call the tabs, by their places alone. */
const tabNames = ['home', 'product', 'collection', 'daily deal', 'livestream']

/**
 * Four boxes of 1/3.8 of the width each are wider than the row, so the last one is cut off at the
 * edge.
 */
const ComingTabs = () => (
  <div className="flex h-40 gap-1 overflow-hidden bg-white">
    {['first', 'second', 'third', 'last'].map((place) => (
      <ShimmerContainer
        key={place}
        className="h-full w-[calc(100%/3.8)] shrink-0"
        color="var(--color-line-strong)"
        highlightColor="var(--color-line)"
      />
    ))}
  </div>
)
