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
export const ShopTab = ({ tab: { blocks } }: { tab: Pick<MenuItem, 'blocks'> }) => (
  <RefreshableTab>{contentOf(blocks)}</RefreshableTab>
)

/** Some blocks fill a tab of their own, each with a list. It begins anew when the server keeps that elsewhere. */
function contentOf(blocks: readonly ShopBlock[]): ReactNode {
  const collections = findBlock(blocks, 'collection_list')
  if (collections)
    return hasAddress(collections) ? (
      <CollectionsTab key={addressOf(collections)} block={collections} />
    ) : (
      <NoItems>Không có bộ sưu tập nào.</NoItems>
    )
  const live = findBlock(blocks, 'zor_live_list')
  if (live)
    return hasAddress(live) ? (
      <LiveTab key={addressOf(live)} block={live} />
    ) : (
      <NoItems picture="live_streaming">Không có video Lumvra nào.</NoItems>
    )
  const sale = findBlock(blocks, 'today_sale_list')
  if (sale && hasAddress(sale)) return <TodaySaleTab key={addressOf(sale)} block={sale} />
  if (sale || blocks.length === 0) return <NoItems>Không có sản phẩm nào.</NoItems>
  return <HomeTab blocks={blocks} />
}

const hasAddress = ({ url }: { url: string }) => url.trim() !== ''
const addressOf = ({ url, query }: { url: string; query: string }) => `${url}?${query}`
