/**
 * Draws toolbar signs as inline SVG. They take the surrounding text's colour through currentColor,
 * and aria-hidden keeps them from screen readers, to whom they would say nothing.
 */
export const BagSign = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.8"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M4.5 8h15l1 13h-17zM8.5 10.5v-4a3.5 3.5 0 0 1 7 0v4" />
  </svg>
)

export const DotsSign = () => (
  <svg viewBox="0 0 24 24" className="size-24" fill="currentColor" aria-hidden="true">
    <path d="M7 12a2 2 0 1 1-4 0a2 2 0 0 1 4 0zM14 12a2 2 0 1 1-4 0a2 2 0 0 1 4 0zM21 12a2 2 0 1 1-4 0a2 2 0 0 1 4 0z" />
  </svg>
)
