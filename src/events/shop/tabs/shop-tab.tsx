import type { MenuItem } from '../base/shop-menu'

/** The content of one of the page's tabs. It stands in the page's scroller. */
export function ShopTab({ tab }: { tab: MenuItem }) {
  return <h2 className="p-16">{tab.name}</h2>
}
