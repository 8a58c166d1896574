import { clockEnd, isSelling, type SaleState, slotOf } from '../sale-state'
import { SlideClock } from './slide-clock'

/** How long the chosen slot goes on selling, or how long it is until it does. */
export function SlotClock({ state, className = '' }: { state: SaleState; className?: string }) {
  const slot = slotOf(state)
  if (!slot) return null
  return (
    <div className={`flex items-center gap-16 text-14 ${className}`}>
      <span className="min-w-0">{isSelling(state.session, slot) ? 'Kết thúc trong' : 'Bắt đầu trong'}</span>
      <SlideClock endsAt={clockEnd(state, slot)} />
    </div>
  )
}
