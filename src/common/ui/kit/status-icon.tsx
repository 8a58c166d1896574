/** What a message or a step is about. */
export type Status = 'information' | 'success' | 'warning' | 'error' | 'waiting'

interface StatusIconProps {
  status: Status
  size?: number
  /** Replaces the status's own colour. */
  color?: string | undefined
  /** The colour of the sign on the disc. */
  signColor?: string
}

/** A disc with the sign of a status. It says nothing to screen readers: a text beside it does. */
export function StatusIcon({ status, size = 16, color, signColor = 'white' }: StatusIconProps) {
  return (
    <svg viewBox="0 0 16 16" width={size} height={size} className="shrink-0" aria-hidden="true">
      <circle cx="8" cy="8" r="8" fill={color ?? colors[status]} />
      <path
        d={signs[status]}
        fill="none"
        stroke={signColor}
        strokeWidth="1.75"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  )
}

const colors: Record<Status, string> = {
  information: 'var(--color-info)',
  success: 'var(--color-success)',
  warning: '#f1893f',
  error: 'var(--color-brand)',
  waiting: '#f1893f',
}

const exclamation = 'M8 4.1v4.4M8 11.7v.1'

const signs: Record<Status, string> = {
  information: 'M8 7.6v4.3M8 4.3v.1',
  success: 'M4.6 8.3l2.3 2.3 4.5-4.9',
  warning: exclamation,
  error: exclamation,
  waiting: 'M8 4.3V8l2.4 1.6',
}
