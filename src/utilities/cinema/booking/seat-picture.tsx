/** How a seat looks to the buyer. */
export type SeatLook = 'free' | 'taken' | 'closed' | 'chosen'

interface SeatPictureProps {
  type: number
  look: SeatLook
  /** Among the seats that it is joined with, from 1. */
  index?: number
  size?: number
}

/** One seat, stretched to its place. Joined ones have their arms at the ends only. */
export function SeatPicture({ type, look, index = 1, size = 1 }: SeatPictureProps) {
  const color = look === 'chosen' ? chosenColor : look === 'free' ? colorOf(type) : closedColor
  const [isFirst, isLast] = [index === 1, index === size]
  // Joined seats reach into one another: else a line of the ground would shine through.
  const end = 20.5
  return (
    <svg
      viewBox="0 0 20 20"
      preserveAspectRatio="none"
      className="block size-full overflow-visible"
      aria-hidden="true"
    >
      <path
        d={`M${isFirst ? '3 14V5a4 4 0 0 1 4-4' : '0 14V1'}H${isLast ? '13a4 4 0 0 1 4 4' : end}V14z`}
        fill={`color-mix(in srgb, ${color} 70%, white)`}
      />
      <g fill={color}>
        <path
          d={`M${isFirst ? 1 : 0} 13H${isLast ? '19v3a3 3 0 0 1-3 3' : `${end}v6`}H${isFirst ? '4a3 3 0 0 1-3-3' : '0'}z`}
        />
        {isFirst && <rect x="1" y="8" width="3.5" height="8" rx="1.75" />}
        {isLast && <rect x="15.5" y="8" width="3.5" height="8" rx="1.75" />}
      </g>
      {look === 'taken' && <path d="m6.5 6.5 7 7m0-7-7 7" stroke="#9b9b9b" strokeWidth="1.8" />}
    </svg>
  )
}

export const chosenColor = '#ff4651'
export const closedColor = '#e1e1e1'

export const colorOf = (type: number) => colors.get(type) ?? '#9b9b9b'

/** By the seats' types. */
const colors: ReadonlyMap<number, string> = new Map([
  [1, '#f9c80e'],
  [2, '#846075'],
  [3, '#846075'],
  [5, '#4a90e2'],
  [6, '#51a3a3'],
  [7, '#c2714f'],
])
