import { goToUrl } from '@/grocery/core/links/go-to-url'
import { goToPage } from '@/grocery/core/og-router'
import type { ProductEntity } from './product-entity'
import { sourceInfoWithIndex } from './tracking-internal-entity'

/** Opens a product from its place in a list, and completes when the buyer comes back. */
export async function goToProductDetail(product: ProductEntity, position: number): Promise<unknown> {
  const { id: productId, quantityInCart, trackingInternal } = product
  const sourceInfo = sourceInfoWithIndex(trackingInternal, position)
  return trackingInternal?.deeplink
    ? goToUrl(trackingInternal.deeplink, {
        quantity_in_cart: quantityInCart,
        source_position: position,
        source_info: sourceInfo,
      })
    : goToPage('ogProductDetail', { productId, quantityInCart, sourcePosition: position, sourceInfo })
}
