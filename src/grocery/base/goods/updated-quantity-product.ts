import { finalPriceToDisplay, prices } from './product-display'
import type { ProductEntity } from './product-entity'
import type { PromotionPrice } from './promotion-info'

/** A line of the saved cart. */
export interface SavedCartProduct {
  readonly id: string
  readonly cartType: string
  readonly quantityInCart: number
  readonly finalPrice: number
  /** The server's name for the line. */
  readonly hash: string
  readonly prices: readonly PromotionPrice[]
  readonly isFridgeProduct: boolean
}

/** A new quantity on its way to the cart, and to the pages that show the product. */
export interface UpdatedQuantityProduct extends SavedCartProduct {
  readonly isPreOrder: boolean
  readonly productType?: number | undefined
  readonly sourceInfo?: string | undefined
  readonly deeplink?: string | undefined
  /** Who tells of it: a page doesn't listen to itself. */
  readonly pageId?: string | undefined
  readonly tag?: string | undefined
}

export const toUpdatedQuantityProduct = (
  product: ProductEntity,
  quantityInCart: number,
  sourceInfo?: string,
): UpdatedQuantityProduct => ({
  id: product.id,
  cartType: product.cartType,
  quantityInCart,
  finalPrice: finalPriceToDisplay(product),
  hash: product.productHash,
  prices: prices(product),
  isFridgeProduct: product.isSupportColdStorage,
  isPreOrder: product.cartType === 'pre_order',
  productType: 0,
  sourceInfo,
  deeplink: product.trackingInternal?.deeplink,
})
