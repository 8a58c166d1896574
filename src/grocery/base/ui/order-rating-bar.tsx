/*
 * Shows a rating as five faces, either as one picture or as a list of buttons. Each face is drawn
 * once by `Face`, and the presence of `onRatingChanged` decides what it is wrapped in. The rating
 * belongs to the caller: a tap only reports a number, and the bar changes when the new `rating`
 * comes back in.
 */
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

/**
 * The rating has to be a whole number, as it is compared with each face's place for equality.
 */
interface OrderRatingBarProps {
  /** From 1 to 5; none is chosen without it, or with 0. */
  rating?: number | undefined
  /** Only the large one names its faces. */
  size?: 'large' | 'small'
  /** Without it, the bar only shows. */
  onRatingChanged?: (stars: number) => void
  className?: string
}

/** Five faces from bad to very good. */
export const OrderRatingBar = ({
  rating = 0,
  size = 'large',
  onRatingChanged,
  className = '',
}: OrderRatingBarProps) => {
  const look = `mx-auto flex w-fit max-w-full overflow-x-auto ${size === 'large' ? 'gap-12 max-[360px]:gap-4' : ''} ${className}`
  const drawn = faces.map(([face, label], index) => ({
    label,
    stars: index + 1,
    view: (
      <Face face={face} label={label} size={size} isChosen={rating === index + 1} isAnyChosen={rating > 0} />
    ),
  }))
  // As a picture the bar has one name for all faces: a rating of 4 reads `faces[3]`, "Tốt", while
  // 0 finds nothing and falls back to "Chưa đánh giá".
  if (!onRatingChanged)
    return (
      <div role="img" aria-label={faces[rating - 1]?.[1] ?? 'Chưa đánh giá'} className={look}>
        {drawn.map(({ label, view }) => (
          <span key={label}>{view}</span>
        ))}
      </div>
    )
  return (
    <ul className={look}>
      {drawn.map(({ label, stars, view }) => (
        <li key={label}>
          <button
            type="button"
            aria-label={label}
            aria-pressed={stars === rating}
            onClick={() => onRatingChanged(stars)}
          >
            {view}
          </button>
        </li>
      ))}
    </ul>
  )
}

interface FaceProps {
  face: NameImage
  label: string
  size: 'large' | 'small'
  isChosen: boolean
  isAnyChosen: boolean
}

function Face({ face, label, size, isChosen, isAnyChosen }: FaceProps) {
  const isLarge = size === 'large'
  // The chosen face is green in both sizes; the others have a grey ground only when large.
  const ground = isChosen ? 'bg-[#bbf3b9]' : isLarge ? 'bg-surface' : ''
  return (
    <span
      className={`flex flex-col items-center gap-4 transition-opacity ${isAnyChosen && !isChosen ? 'opacity-50' : ''}`}
    >
      <span className={`rounded-full ${isLarge ? 'p-16' : 'p-4'} ${ground}`}>
        <ZVResourceImage image={face} width={isLarge ? 24 : 16} height={isLarge ? 24 : 16} />
      </span>
      {isLarge && <span className={`text-12 text-body ${isChosen ? 'font-bold' : ''}`}>{label}</span>}
    </span>
  )
}

/**
 * The order is the scale: the first face counts as 1 star, the last as 5. The labels also serve as
 * keys, so they must differ.
 */
const faces = [
  ['icon24_1_star', 'Tệ'],
  ['icon24_2_star', 'Chưa tốt'],
  ['icon24_3_star', 'Tạm ổn'],
  ['icon24_4_star', 'Tốt'],
  ['icon24_5_star', 'Rất tốt'],
] satisfies readonly [NameImage, string][]
