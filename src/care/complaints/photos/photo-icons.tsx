/*
 * Draws the line icons of the photo pages on one shared SVG frame, which sets size and stroke, so
 * that an icon brings only its shapes.
 */
import type { ReactNode } from 'react'

/**
 * Strokes take the text colour of whatever holds the sign. Screen readers skip it, so a button
 * without text needs its own aria-label.
 */
const Sign = ({ children }: { children: ReactNode }) => (
  <svg
    viewBox="0 0 24 24"
    className="size-24 shrink-0"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.75"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    {children}
  </svg>
)

export const CameraIcon = () => (
  <Sign>
    <path d="M3 7.5h4L8.5 5h7L17 7.5h4V19H3z" />
    <circle cx="12" cy="13" r="3.5" />
  </Sign>
)

/** From one camera to the next. */
export const TurnIcon = () => (
  <Sign>
    <path d="M4 12a8 8 0 0 1 14-5.3L20 9M20 4v5h-5M20 12a8 8 0 0 1-14 5.3L4 15M4 20v-5h5" />
  </Sign>
)

export const RetryIcon = () => (
  <Sign>
    <path d="M5 12a7 7 0 1 0 2.5-5.4L5 9M5 4v5h5" />
  </Sign>
)
