/*
 * Draws one card of the best sellers' grid from a shop product: picture, name, prices, rating and
 * sales. The frame around it opens the product, while the cart button lies above that and puts the
 * product into the cart. The name keeps two lines of 18 and the row of rating and sales a height
 * of 20, even when empty, so that neighbouring cards line up.
 */
import { StarRating } from '@/common/ui/kit/star-rating'
import { formatCurrencyD } from '@/platform/format/money'
import type { ShopProduct } from '../../base/shop-products'
import { wholeCount } from '../../base/short-amounts'
import { BagSign } from '../../base/signs'
import { ProductCardBottomButton } from '../../product-card/product-card-bottom-button'
import { putIntoCart } from '../products/product-cell'
import { CardFrame } from './card-frame'
import { CardPicture } from './card-picture'
import { OldPrice } from './old-price'

/** A product in the grid of those that sell best: what others think of it, and how many have bought it. */
export function BestSeller({ product }: { product: ShopProduct }) {
  // `rating` is the average and `ratings` how many there are. The count depends on both: 12
  // ratings with an average of 0 show neither stars nor number.
  const { name, finalPrice, rating, ratings, orderCount } = product
  return (
    <CardFrame product={product}>
      <CardPicture product={product} />
      <div className="p-8">
        <h3 className="line-clamp-2 h-36 text-14 leading-18 text-ink">{name}</h3>
        <p className="truncate text-16 leading-22 font-medium text-ink">{formatCurrencyD(finalPrice)}</p>
        <OldPrice product={product} />
        <div className="flex h-20 items-center justify-between gap-4 text-11 text-muted">
          <span className="flex items-center gap-4">
            {rating > 0 && (
              <StarRating rating={rating} maxRating={5} starSize={12} starSpacing={0} showLabel={false} />
            )}
            {rating > 0 && ratings >= 1 && wholeCount(ratings)}
          </span>
          {orderCount > 0 && (
            <span className="flex items-center gap-2 [&>svg]:size-12">
              <BagSign />
              <span className="sr-only">Đã bán</span>
              {wholeCount(orderCount)}
            </span>
          )}
        </div>
        <ProductCardBottomButton onAddToCart={() => putIntoCart(product)} />
      </div>
    </CardFrame>
  )
}
