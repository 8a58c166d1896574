import { remoteConfig } from '@/grocery/core/og-remote-config'
import type { HomeItemWidgetEntity } from '@/grocery/product/home-item-widget-entity'
import { ListProductEntity } from '@/grocery/product/list-product-entity'
import type { ProductEntity } from '@/grocery/product/product-entity'
import { mapResult, type Result } from '@/platform/result/result'
import { type BlockFailure, getBlock } from '../get-block'

type Kind = 'og_home_product_slider' | 'og_home_basic_product_slider'

/** The products of a slider, a strip or a row of cards. */
export async function getProductsSlider(
  block: HomeItemWidgetEntity,
  kind: Kind = 'og_home_product_slider',
): Promise<Result<readonly ProductEntity[], BlockFailure>> {
  const { isCachedConfig } = block.cachedParams
  const answer = await getBlock(block, {
    path: '/product/collection/list',
    as: ListProductEntity,
    // The cache needn't wait for what only the server asks for.
    query: isCachedConfig ? {} : { og_collection: await remoteConfig('collection') },
    cacheTag: `${kind}-${block.params}`,
  })
  return mapResult(answer, ({ products }) => products)
}
