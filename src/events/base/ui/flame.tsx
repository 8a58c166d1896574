/** Marks what sells fast. */
export const Flame = ({ className }: { className: string }) => (
  <svg viewBox="0 0 24 24" className={className} aria-hidden="true">
    <path
      fill="#ffb800"
      d="M12 1.5c.8 4 6.5 6.2 6.5 12.5a6.5 6.5 0 0 1-13 0c0-2.6 1.2-4.3 2.5-5.6.2 1.6.8 2.6 1.8 3.1C9.6 7.6 10.3 4 12 1.5z"
    />
    <path
      fill="#ff5a1f"
      d="M12.2 10.5c.6 2 2.8 3 2.8 5.7a3 3 0 0 1-6 0c0-1.7 1-2.6 1.6-3.3.3.7.7 1 1.1 1.1-.1-1.2 0-2.4.5-3.5z"
    />
  </svg>
)
