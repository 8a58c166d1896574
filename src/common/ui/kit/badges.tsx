/** A count on a red disc. */
export const NumberBadge = ({ number }: { number: string }) => (
  <span className="flex size-17 shrink-0 items-center justify-center rounded-full bg-brand text-12 font-medium text-white">
    {number}
  </span>
)

interface BadgeLabelSmProps {
  label: string
  /** CSS colours. */
  backgroundColor: string
  textColor: string
}

/**
 * Both colours go into the inline style unconverted, so they must already be valid CSS, whereas
 * `Badge` first passes its colour texts through `hexToColor` and `toTextColor`. The label has no
 * truncation, so a long one wraps.
 */
export const SmallBadgeLabel = ({ label, backgroundColor, textColor }: BadgeLabelSmProps) => (
  <span
    className="inline-block rounded-16 px-8 py-4 text-11 font-medium tracking-[0.4px]"
    style={{ background: backgroundColor, color: textColor }}
  >
    {label}
  </span>
)
