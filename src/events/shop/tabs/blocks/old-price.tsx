import type { ShopProduct } from '../../base/shop-products'
import { ProductCardOldPrice, showsOldPrice } from '../../product-card/product-card-prices'
import { productUi } from '../products/product-cell'

/** What a product cost before. Its line stays empty where that is the same, so that cards match. */
export function OldPrice({ product }: { product: ShopProduct }) {
  const shown = productUi(product)
  if (!showsOldPrice(shown)) return <div className="h-20" />
  const percent = product.promotionPercent > 0 ? shown.promotionPercent : undefined
  return <ProductCardOldPrice {...shown} promotionPercent={percent} />
}
