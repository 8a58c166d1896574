/*
 * Draws the bar that sums up the seats chosen for one way: a tile for each, the total price and a
 * count by seat group. It holds no state and works from its props alone. Until the railway's lists
 * are there the summary is empty, but tiles and total still show.
 */
import { formatCurrencyD, normalizePrice } from '@/platform/format/money'
import type { Railway } from '../railway'
import type { TakenSeat } from '../seat'
import { groupSummary } from './seat-groups'
import { SeatTile } from './seat-tile'

interface ChosenSeatsProps {
  seats: readonly TakenSeat[]
  railway: Railway | undefined
}

/** What has been chosen for one way, and what it costs. */
export function ChosenSeats({ seats, railway }: ChosenSeatsProps) {
  // With nothing chosen the whole bar goes, not just its tiles.
  if (seats.length === 0) return null
  // Prices are in thousands of đồng: 350 and 420 make 770, which goes to normalizePrice as it is.
  const total = seats.reduce((sum, { seat }) => sum + seat.price, 0)
  return (
    <section
      aria-label="Chỗ đã chọn"
      className="flex shrink-0 items-center gap-12 bg-white px-16 py-8 shadow-[0_-1px_4px_#0000001f]"
    >
      <ul className="flex min-w-0 grow gap-[clamp(4px,2vw,8px)]">
        {seats.map((taken) => (
          <li key={`${taken.wagon.id} ${taken.seat.number}`} className="min-w-0 basis-45 *:w-full">
            <SeatTile {...taken} />
          </li>
        ))}
      </ul>
      <div className="max-w-110 shrink-0 text-right">
        <p className="font-bold text-16 text-utility-red">{formatCurrencyD(normalizePrice(total))}</p>
        <p className="text-11 text-utility-muted">{groupSummary(seats, railway)}</p>
      </div>
    </section>
  )
}
