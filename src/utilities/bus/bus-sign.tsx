/**
 * Draws a bus in the colour of the surrounding text; the caller's class sets its size, and a flex
 * row can't shrink it.
 */
export const BusSign = ({ className }: { className: string }) => (
  <svg
    viewBox="0 0 24 24"
    className={`shrink-0 ${className}`}
    fill="none"
    stroke="currentColor"
    strokeWidth="1.6"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M5 4h14a2 2 0 0 1 2 2v11H3V6a2 2 0 0 1 2-2zM3 11h18M6 17v3M18 17v3M12 4v7" />
    <path d="M6.500 14h1M16.500 14h1" strokeLinecap="round" />
  </svg>
)
