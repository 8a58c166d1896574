/**
 * Draws two decorative pictures on a 16-unit grid, which take their main colour from the
 * surrounding text through `currentColor`. Both are hidden from screen readers, so the control
 * around them has to carry the label.
 */
interface IconProps {
  /** Size and colour. */
  className?: string
}

/**
 * A given `className` replaces the default `size-16`, so it should bring a size too.
 */
export const TrashIcon = ({ className = 'size-16' }: IconProps) => (
  <svg viewBox="0 0 16 16" className={`shrink-0 ${className}`} aria-hidden="true">
    <path
      d="M2.5 4h11M6 4V2.5h4V4M4 4l.6 9.5h6.8L12 4M6.7 6.8v4M9.3 6.8v4"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.2"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </svg>
)

export const SaleOffIcon = ({ className = 'size-16' }: IconProps) => (
  <svg viewBox="0 0 16 16" className={`shrink-0 ${className}`} aria-hidden="true">
    <circle cx="8" cy="8" r="7" fill="currentColor" />
    <path d="M10.5 5.5l-5 5" stroke="white" strokeWidth="1.3" strokeLinecap="round" />
    <circle cx="5.9" cy="5.9" r="1.1" fill="white" />
    <circle cx="10.1" cy="10.1" r="1.1" fill="white" />
  </svg>
)
