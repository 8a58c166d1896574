import { StarRating } from '@/common/ui/kit/star-rating'

interface FilmRatingProps {
  /** Out of 10; 0 while nobody has rated the film. */
  rating: number
  starSize?: number
}

export const FilmRating = ({ rating, starSize = 11 }: FilmRatingProps) =>
  rating > 0 && <StarRating rating={rating} maxRating={10} starSize={starSize} />
