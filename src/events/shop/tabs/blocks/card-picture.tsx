import type { ShopProduct } from '../../base/shop-products'
import { ProductCardImageSquare } from '../../product-card/product-card-picture'

/** A product's picture, framed as long as the product is part of an event. */
export const CardPicture = ({
  product: { image, hasVideo, isEvent, eventFrame },
}: {
  product: ShopProduct
}) => (
  <ProductCardImageSquare image={image} hasVideo={hasVideo} eventFrame={isEvent ? eventFrame.trim() : ''} />
)
