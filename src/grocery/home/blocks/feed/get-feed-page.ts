import { type BlockFailure, getBlock } from '@/grocery/base/blocks/get-block'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { ListFeed } from '@/grocery/base/goods/list-feed'
import { ListProduct } from '@/grocery/base/goods/list-product'
import type { PageRequest } from '@/grocery/base/listing/product-listing-bloc'
import type { Result } from '@/platform/result/result'

type Block = Pick<HomeItem, 'params' | 'path' | 'cachedParams'>

/** A page of the one feed: products, banners and collections. The cache holds the first one only. */
export async function getOneFeed(
  block: Block,
  { page, apiSession, cursor }: PageRequest,
  pageId: string,
): Promise<Result<ListFeed, BlockFailure>> {
  const path = '/product/feed'
  const cacheTag = 'og_feed'
  const isFirst = page === 0
  if (isFirst && block.cachedParams.isCachedConfig) {
    const kept = await getBlock(block, { path, as: ListFeed, cacheTag })
    if (kept.ok) return kept
  }
  const [home, widget, card] = await Promise.all([
    remoteConfig('home'),
    remoteConfig('homeWidget'),
    remoteConfig('productCard'),
  ])
  const query = {
    ...(apiSession && { api_session: apiSession }),
    ...(cursor && { cursor }),
    ...(pageId && { page_id: pageId }),
    og_home: home,
    og_home_widget: widget,
    og_product_card: card,
  }
  const isKept = isFirst && !block.cachedParams.isCachedConfig
  return getBlock(block, { path, as: ListFeed, query, hasRetry: !isFirst, ...(isKept && { cacheTag }) })
}

/** A page of recommended products. */
export async function getRecommendProducts(
  block: Block,
  { page, apiSession }: PageRequest,
): Promise<Result<ListProduct, BlockFailure>> {
  const [home, card] = await Promise.all([remoteConfig('home'), remoteConfig('productCard')])
  const query = {
    page,
    limit: 20,
    ...(apiSession && { api_session: apiSession }),
    og_home: home,
    og_product_card: card,
  }
  return getBlock(block, { path: '/product/recommend/list', as: ListProduct, query, hasRetry: page > 0 })
}
