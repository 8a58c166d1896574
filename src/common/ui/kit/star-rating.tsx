import './keyframes.css'

interface StarRatingProps {
  rating: number
  maxRating: number
  starSize: number
  starSpacing?: number
  /** The rating in figures, before the stars. */
  showLabel?: boolean
  /** Adds what the rating is out of: "4.5/5". */
  showMaxRating?: boolean
  /** The label's ground, corners and letters, as classes. */
  labelStyle?: string
  /** Milliseconds in which the stars pop up, once; 0 for none. */
  duration?: number
}

/** Five stars, filled as far as a rating goes. */
export function StarRating({
  rating,
  maxRating,
  starSize,
  starSpacing = 2,
  showLabel = true,
  showMaxRating = false,
  labelStyle = 'rounded-10 bg-utility-muted text-12 text-white',
  duration = 0,
}: StarRatingProps) {
  const figures = Number.isInteger(rating) ? rating.toFixed(1) : String(rating)
  const part = Math.min(Math.max(rating / maxRating, 0), 1)
  return (
    <span role="img" aria-label={`${figures}/${maxRating} sao`} className="flex w-fit items-center">
      {showLabel && (
        <span className={`mr-8 px-8 py-1 ${labelStyle}`}>
          {figures}
          {showMaxRating && `/${maxRating}`}
        </span>
      )}
      <Stars size={starSize} margin={`0 ${starSpacing / 2}px`} shown={`${part * 100}%`} duration={duration} />
    </span>
  )
}

interface RatingBarProps {
  rating: number
  /** CSS colours. */
  color?: string
  unratedColor?: string
}

/** Five stars in steps of a half. */
export function RatingBar({ rating, color, unratedColor }: RatingBarProps) {
  const halves = Math.min(Math.max(Math.ceil(rating * 2), 0), 10)
  const shown = Math.floor(halves / 2) * 18 + (halves % 2) * 8
  return (
    <span role="img" aria-label={`${rating}/5 sao`} className="flex w-fit">
      <Stars size={16} margin="0 2px 0 0" shown={`${shown}px`} color={color} unratedColor={unratedColor} />
    </span>
  )
}

interface StarsProps {
  size: number
  margin: string
  /** How far the filled stars are shown, from the left. */
  shown: string
  duration?: number
  color?: string | undefined
  unratedColor?: string | undefined
}

function Stars({
  size,
  margin,
  shown,
  duration = 0,
  color = '#ffc600',
  unratedColor = 'var(--color-line)',
}: StarsProps) {
  const row = (fill: string, pops: boolean) =>
    [0, 1, 2, 3, 4].map((index) => (
      <svg
        key={index}
        viewBox="0 0 24 24"
        width={size}
        height={size}
        className={pops ? 'animate-[star-popping_linear_backwards]' : ''}
        style={{
          margin,
          ...(pops && {
            animationDelay: `${0.15 * index * duration}ms`,
            animationDuration: `${(1 - 0.15 * index) * duration}ms`,
          }),
        }}
        aria-hidden="true"
      >
        <path fill={fill} d={star} />
      </svg>
    ))
  return (
    <span className="relative flex">
      {row(unratedColor, false)}
      <span
        className="absolute inset-0 flex"
        // Only the right side is cut: a star that pops up is taller than its place.
        style={{ clipPath: `inset(-100% calc(100% - ${shown}) -100% -100%)` }}
      >
        {row(color, duration > 0)}
      </span>
    </span>
  )
}

const star =
  'M12 1.5l3.24 6.56 7.24 1.05-5.24 5.11 1.24 7.21L12 18.02l-6.48 3.41 1.24-7.21-5.24-5.11 7.24-1.05z'
