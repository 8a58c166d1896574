/*
 * Lays out one product of a horizontal row: picture, name, old and final price, sales, rating with
 * warehouse, and a cart button. The product reaches the frame, picture and old price as it is,
 * while the other parts read the flattened values of productUi.
 */
import type { ShopProduct } from '../../base/shop-products'
import { ProductCardBottomButton } from '../../product-card/product-card-bottom-button'
import { ProductCardFinalPrice } from '../../product-card/product-card-prices'
import { ProductCardRatingAndWarehouse, ProductCardSold } from '../../product-card/product-card-sold'
import { productUi, putIntoCart } from '../products/product-cell'
import { CardFrame } from './card-frame'
import { CardPicture } from './card-picture'
import { OldPrice } from './old-price'

/** A product in a collection's row. */
export function SlideCard({ product }: { product: ShopProduct }) {
  // Called without showsStock, so the result has no remaining or stockTotal.
  const shown = productUi(product)
  return (
    <CardFrame product={product}>
      <CardPicture product={product} />
      <div className="p-8">
        <h3 className="line-clamp-2 h-36 text-13 leading-18 text-ink">{product.name}</h3>
        <OldPrice product={product} />
        <ProductCardFinalPrice {...shown} />
        <ProductCardSold {...shown} />
        <ProductCardRatingAndWarehouse {...shown} />
        <ProductCardBottomButton onAddToCart={() => putIntoCart(product)} />
      </div>
    </CardFrame>
  )
}
