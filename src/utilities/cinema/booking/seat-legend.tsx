import type { Room, Seat } from '../room'
import { chosenColor, closedColor, colorOf } from './seat-picture'

/** What the colours of the seats mean, as far as the room has such seats. */
export const SeatLegend = ({ rows }: Pick<Room, 'rows'>) => (
  <ul className="flex flex-wrap gap-12 text-12 text-utility-muted">
    {entries
      .filter(({ type }) => type === undefined || rows.flat().some((seat) => legendType(seat) === type))
      .map(({ title, type = 0, color = colorOf(type), isCrossed }) => (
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
  title: string
  /** Of the seats that look so; the other entries stand for what became of a seat. */
  type?: number
  color?: string
  isCrossed?: boolean
}

const entries: readonly Entry[] = [
  { title: 'Ghế trống', type: 0 },
  { title: 'Không thể chọn', color: closedColor },
  { title: 'Đã chọn', color: closedColor, isCrossed: true },
  { title: 'Đang chọn', color: chosenColor },
  { title: 'Ghế VIP', type: 1 },
  { title: 'Ghế đôi', type: 3 },
  { title: 'Ghế sofa', type: 7 },
  { title: 'Ghế deluxe', type: 5 },
  { title: 'Ghế first class', type: 6 },
]
