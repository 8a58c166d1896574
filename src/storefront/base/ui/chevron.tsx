/** Says that a row leads on. */
export const Chevron = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-20 shrink-0 text-muted"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M9 5l7 7-7 7" />
  </svg>
)
