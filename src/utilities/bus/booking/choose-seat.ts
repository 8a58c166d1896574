import type { CoachSeat, SeatMap } from '../seat-map'

/** The seats after one of them was tapped; nothing when the order can't take another. */
export function chooseSeat(
  chosen: readonly CoachSeat[],
  seat: CoachSeat,
  { maxSeats = Infinity }: SeatMap,
): readonly CoachSeat[] | undefined {
  if (chosen.includes(seat)) return chosen.filter((one) => one !== seat)
  return chosen.length < maxSeats ? [...chosen, seat] : undefined
}
