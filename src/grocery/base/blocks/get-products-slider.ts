import { mapResult, type Result } from '@/platform/result/result'
import { remoteConfig } from '../core/remote-config'
import type { HomeItem } from '../goods/home-item'
import { ListProduct } from '../goods/list-product'
import type { ProductEntity } from '../goods/product-entity'
import { type BlockFailure, getBlock } from './get-block'

type Kind = 'og_home_product_slider' | 'og_home_basic_product_slider'

/** The products of a slider, a strip or a row of cards. */
export async function getProductsSlider(
  block: HomeItem,
  kind: Kind = 'og_home_product_slider',
): Promise<Result<readonly ProductEntity[], BlockFailure>> {
  const { isCachedConfig } = block.cachedParams
  const answer = await getBlock(block, {
    path: '/product/collection/list',
    as: ListProduct,
    // The cache needn't wait for what only the server asks for.
    query: isCachedConfig ? {} : { og_collection: await remoteConfig('collection') },
    cacheTag: `${kind}-${block.params}`,
  })
  return mapResult(answer, ({ products }) => products)
}
