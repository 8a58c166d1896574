import type { TakenSeat } from '../seat'

/** A taken seat's wagon above its number. */
export const SeatTile = ({ wagon, seat }: Pick<TakenSeat, 'wagon' | 'seat'>) => (
  <span className="flex size-45 shrink-0 flex-col items-center justify-center rounded-4 border border-line bg-surface text-utility-ink">
    <span className="text-10 leading-12">Toa {wagon.name}</span>
    <span className="font-bold text-18 leading-20">{seat.number}</span>
  </span>
)
