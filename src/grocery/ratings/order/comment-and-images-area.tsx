/*
 * Takes the buyer's comment and photos for a rating. The text field keeps its own value and
 * reports the whole text at each change, while the photos go through the cubit that is handed on.
 */
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { capitalize } from '@/platform/format/text'
import type { OrderRatingCubit } from './order-rating-cubit'
import { OrderRatingUploadImage } from './order-rating-upload-image'

interface CommentAndImagesAreaProps {
  cubit: OrderRatingCubit
  /**
   * Gets the full text each time, not the part that was added; an emptied field gives an empty
   * string.
   */
  onChanged: (comment: string) => void
}

/** What the buyer tells in their own words and photos. */
export const CommentAndImagesArea = ({ cubit, onChanged }: CommentAndImagesAreaProps) => (
  <section className="flex flex-col gap-8 border-t border-line px-16 pt-16 pb-24">
    <label className="flex flex-col gap-8 text-body">
      Giúp Grelby phục vụ {genderTitle()} tốt hơn
      <textarea
        rows={5}
        maxLength={maxLength}
        placeholder={`Giúp Grelby cải thiện bằng đánh giá của ${genderTitle()} nhé.`}
        onChange={({ target }) => {
          // The field itself cuts at the limit, so a longer text never gets here. The warning
          // therefore comes on reaching exactly 1000, and again at each change that leaves it
          // there.
          if (target.value.length === maxLength) warnOfLength()
          onChanged(target.value)
        }}
        className="w-full scroll-mb-80 resize-none rounded-4 border border-line px-12 py-8 leading-20 outline-none placeholder:text-muted focus:border-faint"
      />
    </label>
    <OrderRatingUploadImage cubit={cubit} />
  </section>
)

/**
 * Shared by the field, the check and the warning, which must agree.
 */
const maxLength = 1000

const warnOfLength = () =>
  showSnackBar({
    type: 'warning',
    message: `${capitalize(genderTitle())} chỉ được nhập tối đa ${maxLength} ký tự`,
    bottomPadding: 64,
  })
