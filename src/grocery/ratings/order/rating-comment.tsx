/**
 * Draws one ready comment as a toggle button; it holds no state, so the owner must answer onTap
 * with a changed isSelected.
 */
interface RatingCommentProps {
  text: string
  isSelected: boolean
  onTap: () => void
}

/** A ready comment that the buyer can agree with. */
export const RatingComment = ({ text, isSelected, onTap }: RatingCommentProps) => (
  <button
    type="button"
    aria-pressed={isSelected}
    onClick={onTap}
    className="h-42 rounded-4 border-2 border-transparent bg-surface px-12 whitespace-nowrap text-body aria-pressed:border-brand aria-pressed:bg-transparent aria-pressed:font-bold aria-pressed:text-brand"
  >
    {text}
  </button>
)
