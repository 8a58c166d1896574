import type { Room, Seat } from '../room'
import { chosenColor } from './seat-picture'

/** What the colours of the seats mean, as far as the room has such seats. */
export const SeatLegend = ({ rows }: Pick<Room, 'rows'>) => (
  <ul className="flex flex-wrap gap-12 text-12 text-utility-muted">
    {entries
      .filter(({ type }) => type === undefined || rows.flat().some((seat) => legendType(seat) === type))
      .map(({ title, color, isCrossed }) => (
        <li key={title} className="flex items-center gap-4">
          <span
            className="flex size-11 items-center justify-center rounded-full text-[#9b9b9b] text-10 leading-none"
            style={{ background: color }}
          >
            {isCrossed && '×'}
          </span>
          {title}
        </li>
      ))}
  </ul>
)

/** There are two types of double seats, which look alike. */
const legendType = ({ type }: Seat) => (type === 2 ? 3 : type)

interface Entry {
  /** Those without one stand for what became of a seat. */
  type?: number
  title: string
  color: string
  isCrossed?: boolean
}

const entries: readonly Entry[] = [
  { type: 0, title: 'Ghế trống', color: '#9b9b9b' },
  { title: 'Không thể chọn', color: '#e1e1e1' },
  { title: 'Đã chọn', color: '#e1e1e1', isCrossed: true },
  { title: 'Đang chọn', color: chosenColor },
  { type: 1, title: 'Ghế VIP', color: '#f9c80e' },
  { type: 3, title: 'Ghế đôi', color: '#846075' },
  { type: 7, title: 'Ghế sofa', color: '#c2714f' },
  { type: 5, title: 'Ghế deluxe', color: '#4a90e2' },
  { type: 6, title: 'Ghế first class', color: '#51a3a3' },
]
