import type { LabelView } from './card-records'
import { imgProduct } from './product-display'
import type { ProductEntity } from './product-entity'
import type { BaseProduct } from './promotion-rules'

/** What the sheets in which a new buyer chooses a product need of it, whether it comes from a list or its own page. */
export interface ProductNewBuyer extends BaseProduct {
  readonly name: string
  readonly img: string
  readonly price: number
  readonly hash: string
  readonly isFridge: boolean
  readonly labelView: LabelView
  /** Units in stock. */
  readonly quantity: number
  readonly sourceInfo: string
}

export const toProductNewBuyer = (product: ProductEntity): ProductNewBuyer => ({
  id: product.id,
  cartType: product.cartType,
  quantityInCart: product.quantityInCart,
  finalPrice: product.finalPrice,
  promotionInfo: product.promotionInfo,
  name: product.name,
  img: imgProduct(product),
  price: product.price,
  hash: product.productHash,
  isFridge: product.isSupportColdStorage,
  labelView: product.labelView,
  quantity: product.quantity,
  sourceInfo: product.trackingInternal?.sourceInfo ?? '',
})
