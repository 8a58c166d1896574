/*
 * Lays out a card in two parts, the right one of a fixed width, with half-round bites where they
 * meet. The outer element sets the CSS variables --stub, --border and --line, and the mask, the
 * dashed line and the outline read them, so all of them stay aligned at any width. The shadow also
 * belongs to the outer element, because a mask on the same element would cut it away.
 */
import type { ReactNode } from 'react'

interface TicketProps {
  /** What stands on the stub. */
  stub?: ReactNode
  /** Pixels. */
  stubWidth: number
  look?: 'raised' | 'grey' | 'selected'
  className?: string
  children: ReactNode
}

/** A paper ticket with a stub, notched where it is torn off. */
export function Ticket({ stub, stubWidth, look = 'raised', className = '', children }: TicketProps) {
  const { ground, line, border } = looks[look]
  return (
    <div
      className={`${look === 'raised' ? 'drop-shadow-[0_1px_3px_rgb(111_120_126/45%)]' : ''} ${className}`}
      style={{ '--stub': `${stubWidth}px`, '--border': border, '--line': line }}
    >
      <div className={`relative flex h-full rounded-10 ${ground} ${notches}`}>
        <div className="min-w-0 grow">{children}</div>
        <div className="relative flex w-(--stub) shrink-0 items-center justify-center before:absolute before:inset-y-12 before:left-0 before:border-l before:border-dashed before:border-(--line)">
          {stub}
        </div>
        {look !== 'raised' && (
          <div className={`pointer-events-none absolute inset-0 rounded-10 ${outline}`} />
        )}
      </div>
    </div>
  )
}

/**
 * The raised look can leave --border unset because the outline that reads it is drawn for the
 * other looks alone.
 */
const looks = {
  raised: { ground: 'bg-white', border: undefined, line: 'var(--color-line-strong)' },
  grey: { ground: 'bg-surface', border: '1px', line: 'var(--color-line-strong)' },
  selected: { ground: 'bg-white', border: '2px', line: 'var(--color-brand)' },
}

/**
 * Each gradient is clear inside a 10px circle centred on the top or bottom edge, at the stub's
 * left side: x = 220 for a stub of 80 in a ticket 300 wide. The masks must intersect, as adding
 * them would let each one fill the other's notch.
 */
const notches =
  'mask-[radial-gradient(circle_10px_at_calc(100%-var(--stub))_0,#0000_97%,#000),radial-gradient(circle_10px_at_calc(100%-var(--stub))_100%,#0000_97%,#000)] mask-intersect'

// The border goes around the notches, too.
const outline =
  'border-(length:--border) border-(--line) bg-origin-border [background-image:radial-gradient(circle_at_calc(100%-var(--stub))_0,var(--line)_calc(10px+var(--border)),#0000_calc(10.5px+var(--border))),radial-gradient(circle_at_calc(100%-var(--stub))_100%,var(--line)_calc(10px+var(--border)),#0000_calc(10.5px+var(--border)))]'
