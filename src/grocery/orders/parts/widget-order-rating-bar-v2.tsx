/*
 * Offers a rating as a row of faces and reports a tap as a number of stars. It keeps no choice of
 * its own, so what follows a tap is up to the caller.
 */
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface WidgetOrderRatingBarV2Props {
  /** From 1 to 5. */
  onRatingChanged: (stars: number) => void
  /**
   * Added after the list's own classes.
   */
  className?: string
}

/** Five faces from bad to very good, none of them chosen. */
export const WidgetOrderRatingBarV2 = ({ onRatingChanged, className = '' }: WidgetOrderRatingBarV2Props) => (
  <ul className={`flex justify-center gap-12 ${className}`}>
    {faces.map(([face, label], index) => (
      <li key={face}>
        <button
          type="button"
          onClick={() => onRatingChanged(index + 1)}
          className="flex flex-col items-center gap-4 text-12 text-body"
        >
          <span className="flex size-56 items-center justify-center rounded-full bg-surface">
            <ZVResourceImage image={face} width={24} height={24} />
          </span>
          {label}
        </button>
      </li>
    ))}
  </ul>
)

/**
 * The order is the rating: the place plus 1 is what `onRatingChanged` gets, so "Tệ" gives 1 and
 * "Rất tốt" gives 5. `satisfies` checks the icon names against `NameImage`.
 */
const faces = [
  ['icon24_1_star', 'Tệ'],
  ['icon24_2_star', 'Chưa tốt'],
  ['icon24_3_star', 'Tạm ổn'],
  ['icon24_4_star', 'Tốt'],
  ['icon24_5_star', 'Rất tốt'],
] satisfies readonly [NameImage, string][]
