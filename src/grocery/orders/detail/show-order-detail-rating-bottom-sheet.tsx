/*
 * Opens a sheet with a bar of stars and sends the chosen number through rateOrder. A result closes
 * the sheet and becomes its answer; without one the sheet stays open, so the buyer can try again.
 */
import { useRef } from 'react'
import { OrderRatingBar } from '@/grocery/base/ui/order-rating-bar'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { type RatingResult, rateOrder } from '../parts/rate-order'
import type { RatingBottomSheet } from './order-detail'

/** Asks how the order was, and lets the buyer rate it. It stays until that is done or the buyer closes it. */
export const showOrderDetailRatingBottomSheet = (rating: RatingBottomSheet, orderNumber: string) =>
  showOGBottomSheet<RatingResult>(
    <OrderDetailRatingBottomSheet rating={rating} orderNumber={orderNumber} />,
    { label: rating.title },
  )

interface OrderDetailRatingBottomSheetProps {
  rating: RatingBottomSheet
  orderNumber: string
}

export function OrderDetailRatingBottomSheet({ rating, orderNumber }: OrderDetailRatingBottomSheetProps) {
  const close = useClose<RatingResult>()
  // Holds -1 until a star is tapped. It is a ref because nothing drawn depends on it.
  const lastStars = useRef(-1)
  const rate = async (stars: number) => {
    // Kept before the request, so that it outlasts a failed one: after a tap on 4 stars, a tap
    // beside the bar sends 4 again. The bar is relative and comes after the button that fills the
    // area, so it lies on top and gets its own taps.
    lastStars.current = stars
    const result = await rateOrder(orderNumber, stars)
    if (result) close(result)
  }
  return (
    <section>
      <SheetHeading title={rating.title} showBottomBorder />
      <div className="relative px-16 pt-24 pb-32 text-center">
        <button
          type="button"
          aria-label="Đánh giá đơn hàng"
          onClick={() => void rate(lastStars.current)}
          className="absolute inset-0"
        />
        <OrderRatingBar onRatingChanged={(stars) => void rate(stars)} className="relative" />
        <p className="mt-24 text-16 font-bold">{rating.message}</p>
        <p className="mt-8 text-body">{rating.note}</p>
      </div>
    </section>
  )
}
