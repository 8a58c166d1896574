import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { cancelClock } from './cancel-clock'

interface CancelOrderButtonProps {
  /** Until then the order can be cancelled. */
  endsAt: number | undefined
  onTap: () => void
  className?: string
}

/** Shows how long the order can still be cancelled. Afterwards it stays, to say that it is too late. */
export const CancelOrderButton = ({ endsAt = 0, onTap, className = 'w-full' }: CancelOrderButtonProps) => (
  <button
    type="button"
    data-testid="cancel_order_label"
    onClick={onTap}
    className={`h-48 rounded-4 bg-line font-bold text-body tabular-nums active:brightness-92 ${className}`}
  >
    Hủy đơn ({cancelClock(useCountdown(endsAt))})
  </button>
)
