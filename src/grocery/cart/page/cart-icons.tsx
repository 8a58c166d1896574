interface IconProps {
  /** Size and colour. */
  className?: string
}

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

export const GiftIcon = ({ className = 'size-16' }: IconProps) => (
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

export const SaleOffIcon = ({ className = 'size-16' }: IconProps) => (
  <svg viewBox="0 0 16 16" className={`shrink-0 ${className}`} aria-hidden="true">
    <circle cx="8" cy="8" r="7" fill="currentColor" />
    <path d="M10.5 5.5l-5 5" stroke="white" strokeWidth="1.3" strokeLinecap="round" />
    <circle cx="5.9" cy="5.9" r="1.1" fill="white" />
    <circle cx="10.1" cy="10.1" r="1.1" fill="white" />
  </svg>
)
