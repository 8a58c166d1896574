/*
 * Draws a white card with a picture, hidden from screen readers, above whatever the caller passes,
 * be it a sentence or a button too. A given `className` replaces the default padding, so it must
 * bring its own.
 */
import type { ReactNode } from 'react'

/** Stands where nothing is shown, with the reason. */
export const NoShowings = ({
  children,
  className = 'py-64',
}: {
  children: ReactNode
  className?: string
}) => (
  <div
    className={`mx-12 flex flex-col items-center justify-center gap-4 rounded-4 bg-white text-center text-14 text-utility-muted ${className}`}
  >
    <svg viewBox="0 0 96 96" className="size-96" aria-hidden="true">
      <path d="M14 38h68v42a6 6 0 0 1-6 6H20a6 6 0 0 1-6-6z" fill="#e1e1e1" />
      <path d="M11 25l66-15 3 13-66 15z" fill="#bdbdbd" />
      <path d="M23 22l10 11M41 18l10 11M59 14l10 11" stroke="white" strokeWidth="5" />
      <path d="M38 54l20 20M58 54L38 74" stroke="#9b9b9b" strokeWidth="5" strokeLinecap="round" />
    </svg>
    {children}
  </div>
)
