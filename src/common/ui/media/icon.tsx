export type IconName = keyof typeof drawings

interface IconProps {
  name: IconName
  /** Its size and colour: `size-20 text-faint`. */
  className?: string
}

/**
 * A plain sign in the colour of the text. It says nothing to screen readers: what holds it has the name. Taps reach what
 * lies behind it: a turned icon would cover the button of its row.
 */
export function Icon({ name, className = 'size-24' }: IconProps) {
  return (
    <svg
      viewBox="0 0 24 24"
      className={`pointer-events-none shrink-0 ${className}`}
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      {drawings[name]}
    </svg>
  )
}

const drawings = {
  addCircle: (
    <>
      <circle cx="12" cy="12" r="10" />
      <path d="M7.5 12h9M12 7.5v9" />
    </>
  ),
  check: <path d="M5 12.5l4.5 4.5L19 7.5" />,
  chevronDown: <path d="M6 9l6 6 6-6" />,
  clear: (
    <>
      <circle cx="12" cy="12" r="10" fill="currentColor" stroke="none" />
      <path d="M8.5 8.5l7 7M15.5 8.5l-7 7" stroke="white" />
    </>
  ),
  close: <path d="M6 6l12 12M18 6L6 18" />,
  eye: (
    <path d="M2.5 12s3.5-6.5 9.5-6.5 9.5 6.5 9.5 6.5-3.5 6.5-9.5 6.5S2.5 12 2.5 12zM15 12a3 3 0 1 1-6 0 3 3 0 0 1 6 0z" />
  ),
  eyeOff: (
    <path d="M9.5 5.8A9 9 0 0 1 12 5.5c6 0 9.5 6.5 9.5 6.5a15 15 0 0 1-2.6 3.3M6 7.4A15 15 0 0 0 2.5 12s3.5 6.5 9.5 6.5a9 9 0 0 0 5-1.5M10 10a3 3 0 0 0 4.1 4.1M4 4l16 16" />
  ),
  minus: <path d="M5 12h14" />,
  picture: <path d="M3.5 5h17v14h-17zM3.5 16l5-5 4 4 3-3 5 5M16.5 9h.01" />,
  plus: <path d="M5 12h14M12 5v14" />,
  radioOff: <circle cx="12" cy="12" r="9" />,
  radioOn: (
    <>
      <circle cx="12" cy="12" r="9" />
      <circle cx="12" cy="12" r="5" fill="currentColor" stroke="none" />
    </>
  ),
  search: <path d="M16 16l4.5 4.5M17.5 10.5a7 7 0 1 1-14 0a7 7 0 0 1 14 0z" />,
}
