import type { ReactNode } from 'react'
import { findBlock, type ShopBlock } from '../base/shop-blocks'
import type { MenuItem } from '../base/shop-menu'
import { HomeTab } from './home-tab'
import { CollectionsTab } from './lists/collections-tab'
import { LiveTab } from './lists/live-tab'
import { NoItems } from './lists/no-items'
import { TodaySaleTab } from './lists/today-sale-tab'
import { RefreshableTab } from './refreshable-tab'

/** The content of one of the page's tabs. It stands in the page's scroller. */
export const ShopTab = ({ tab: { blocks } }: { tab: MenuItem }) => (
  <RefreshableTab>{contentOf(blocks)}</RefreshableTab>
)

/** Some blocks fill a tab of their own. When such a one lies elsewhere on the server, it is another list. */
function contentOf(blocks: readonly ShopBlock[]): ReactNode {
  const collections = findBlock(blocks, 'collection_list')
  const sale = findBlock(blocks, 'today_sale_list')
  const live = findBlock(blocks, 'zor_live_list')
  const { url = '', query = '' } = collections ?? sale ?? live ?? {}
  const key = `${url}?${query}`
  if (url.trim() !== '') {
    if (collections) return <CollectionsTab key={key} block={collections} />
    if (sale) return <TodaySaleTab key={key} block={sale} />
    if (live) return <LiveTab key={key} block={live} />
  }
  if (collections) return <NoItems>Không có bộ sưu tập nào.</NoItems>
  if (live) return <NoItems picture="live_streaming">Không có video Lumvra nào.</NoItems>
  if (sale || blocks.length === 0) return <NoItems>Không có sản phẩm nào.</NoItems>
  return <HomeTab blocks={blocks} />
}
