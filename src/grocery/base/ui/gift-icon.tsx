/**
 * Draws a gift box as outlines in the current text colour. A `className` replaces the default
 * `size-16`, so it has to bring a size itself.
 */
interface GiftIconProps {
  /** Size and colour. */
  className?: string
}

export const GiftIcon = ({ className = 'size-16' }: GiftIconProps) => (
  <svg viewBox="0 0 16 16" className={`shrink-0 ${className}`} aria-hidden="true">
    <path
      d="M2 5.2h12v3H2zM3 8.2h10v5.6H3zM8 5.2v8.6M8 5.2C6.6 5.2 4.6 4.7 4.6 3.3 4.6 1.5 7.4 1.7 8 5.2 8.6 1.7 11.4 1.5 11.4 3.3 11.4 4.7 9.4 5.2 8 5.2"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.3"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </svg>
)
