/*
 * Draws the cards of the two rating tabs, one for orders that wait and one for those already
 * rated. Both share a frame with the order's number and date, and a picture that stands for all
 * its products. In a waiting card an invisible button covers the whole frame and the star bar lies
 * above it, so a tap on the stars doesn't reach the button. Either way the page learns of it
 * through the same callback.
 */
import { type ReactNode, useState } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { OrderRatingBar } from '@/grocery/base/ui/order-rating-bar'
import type { OrderRatingHistory, OrderWaitRating } from './user-rating-api'

interface RatingOrderItemProps {
  order: OrderWaitRating
  /** Without stars, they are chosen on the next page. */
  onRate: (stars: number) => void
}

/** An order that waits to be rated: by its stars, or by the whole card. */
export function RatingOrderItem({ order, onRate }: RatingOrderItemProps) {
  const { product, totalProduct } = order
  // Remembers the last stars chosen, so that a later tap on the card hands them on again; 0 means
  // none yet.
  const [stars, setStars] = useState(0)
  return (
    <Card order={order}>
      <button
        type="button"
        aria-label={`Đánh giá đơn hàng ${order.orderNumber}`}
        onClick={() => onRate(stars)}
        className="absolute inset-0"
      />
      <div className="flex gap-12 px-16 pt-12">
        <ProductImage {...product} totalProduct={totalProduct} className="size-56" />
        <p className="line-clamp-2 leading-20">{product.productName}</p>
      </div>
      <OrderRatingBar
        onRatingChanged={(chosen) => {
          // State changes take effect with the next render, so the chosen number is passed on
          // directly instead of being read back from the state.
          setStars(chosen)
          onRate(chosen)
        }}
        className="relative py-16"
      />
    </Card>
  )
}

/** What the buyer told of an order. */
export const HistoryRatingOrderItem = ({ order }: { order: OrderRatingHistory }) => (
  <Card order={order}>
    <div className="flex gap-12 px-16 py-12">
      <ProductImage {...order.product} totalProduct={order.totalProduct} className="size-80" />
      <div className="min-w-0 grow">
        <p className="flex items-baseline gap-8">
          <b className="min-w-0 grow">{order.ratingStarMessage}</b>
          <span className="shrink-0 text-12 text-muted">{order.ratingTime}</span>
        </p>
        <OrderRatingBar size="small" rating={order.ratingStar} className="-mx-4! py-4" />
        <p className="line-clamp-2 text-body">{order.ratingDescription}</p>
      </div>
    </div>
  </Card>
)

/**
 * Must stay positioned, as the button of a waiting card stretches to its edges. A rated order fits
 * as well, since it has all the fields of a waiting one.
 */
const Card = ({ order, children }: { order: OrderWaitRating; children: ReactNode }) => (
  <article aria-label={`Đơn hàng ${order.orderNumber}`} className="relative bg-white">
    <header className="mx-16 flex justify-between gap-8 border-b border-line py-12 text-12 text-muted">
      <span className="truncate">Mã ĐH: {order.orderNumber}</span>
      <span className="shrink-0">{order.orderCreatedAt}</span>
    </header>
    {children}
  </article>
)

interface ProductImageProps {
  productImage: string
  productName: string
  /**
   * Counts the pictured product too: 3 gives "+2" over the picture, 1 gives no overlay.
   */
  totalProduct: number
  className: string
}

/**
 * Lets pointer events through, because it is positioned and comes after the card's button, and
 * would otherwise swallow taps on the picture.
 */
const ProductImage = ({ productImage, productName, totalProduct, className }: ProductImageProps) => (
  <span
    className={`pointer-events-none relative shrink-0 overflow-hidden rounded-4 border border-line ${className}`}
  >
    <GroceryPicture url={productImage} alt={productName} className="size-full" />
    {totalProduct > 1 && (
      <span className="absolute inset-0 flex items-center justify-center bg-black/30 font-bold text-white">
        +{totalProduct - 1}
      </span>
    )}
  </span>
)
