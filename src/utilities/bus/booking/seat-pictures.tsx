/*
 * Draws the seats of a coach, seen from above, and its steering wheel as inline SVG. The kind of a
 * seat picks its outline and the viewBox, its look picks the two colours, and the shapes take fill
 * and stroke from the svg around them. The pictures are hidden from screen readers, so what they
 * mean has to be told in text elsewhere.
 */
import type { ReactNode } from 'react'
import type { SeatKind } from '../seat-map'

export type SeatLook = 'free' | 'taken' | 'chosen'

interface SeatPictureProps {
  kind: SeatKind
  look: SeatLook
  /** Its height; the width follows. */
  className: string
}

/** A seat from above, its head at the top. */
export const SeatPicture = ({ kind, look, className }: SeatPictureProps) => (
  <svg
    viewBox={kind === 'chair' ? '0 0 58 58' : '0 0 45 70'}
    className={className}
    fill={looks[look].ground}
    stroke={looks[look].line}
    strokeWidth="1.5"
    aria-hidden="true"
  >
    {drawings[kind]}
  </svg>
)

/**
 * Read only when a picture renders, so it may stand below the component.
 */
const looks: Record<SeatLook, { ground: string; line: string }> = {
  free: { ground: '#ffffff', line: '#9aa3a9' },
  taken: { ground: '#cfd2d4', line: '#b7bbbf' },
  chosen: { ground: '#55ba78', line: '#3f9c61' },
}

/**
 * Coordinates belong to the kind's viewBox: 58x58 for a chair, 45x70 for both beds. Later shapes
 * cover earlier ones, so the chair's rect has to come second.
 */
const drawings: Record<SeatKind, ReactNode> = {
  chair: (
    <>
      <path d="M2 34a4 4 0 0 1 4-4h46a4 4 0 0 1 4 4v14a8 8 0 0 1-8 8H10a8 8 0 0 1-8-8z" />
      <rect x="6" y="2" width="46" height="47" rx="8" />
    </>
  ),
  bed: (
    <>
      <rect x="2" y="2" width="41" height="66" rx="8" />
      <rect x="9" y="6" width="27" height="9" rx="4" />
      <path d="M2 58h41" />
    </>
  ),
  'double bed': (
    <>
      <rect x="2" y="2" width="41" height="66" rx="8" />
      <rect x="6" y="6" width="15" height="9" rx="4" />
      <rect x="24" y="6" width="15" height="9" rx="4" />
      <path d="M2 58h41M22.500 58v10" />
    </>
  ),
}

export const SteeringWheel = () => (
  <svg
    viewBox="0 0 40 40"
    className="size-40"
    fill="none"
    stroke="#9aa3a9"
    strokeWidth="3"
    aria-hidden="true"
  >
    <circle cx="20" cy="20" r="17" />
    <circle cx="20" cy="20" r="5" />
    <path d="M3.500 17l11.500 2M36.500 17L25 19M20 25v12" />
  </svg>
)
