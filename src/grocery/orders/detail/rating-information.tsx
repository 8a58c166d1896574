import { StarRating } from '@/common/ui/kit/star-rating'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { OrderRatingInfo } from './order-detail'

/** What the buyer has said about the order. */
export const RatingInformation = ({ rating }: { rating: OrderRatingInfo }) => (
  <section aria-label="Đánh giá của bạn" className="flex flex-col gap-12 bg-white p-16">
    <p className="flex justify-between gap-8">
      <strong className="min-w-0">{rating.ratingStarMessage}</strong>
      <span className="shrink-0 text-muted">{rating.ratingTime}</span>
    </p>
    <StarRating rating={rating.ratingStar} maxRating={5} starSize={24} starSpacing={8} showLabel={false} />
    {rating.ratingDescription && <p className="text-body">{rating.ratingDescription}</p>}
    {rating.images.length > 0 && (
      <ul className="flex gap-4 overflow-x-auto [scrollbar-width:none]">
        {rating.images.map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
          <li key={place} className="size-36 shrink-0 overflow-hidden rounded-4 border border-surface">
            <GroceryPicture url={image} width={36} height={36} fit="cover" />
          </li>
        ))}
      </ul>
    )}
  </section>
)
