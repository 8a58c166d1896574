import { useCountdown } from '@/common/ui/countdown/use-countdown'

interface ResendCodeProps {
  /** When another code can be asked for: a moment as `Date.now()` tells it. */
  from: number
  /** Sends another one. Its owner then gives a later moment. */
  onResend: () => void
  label?: string
}

/** Counts down to where another code can be sent, and then offers that. */
export function ResendCode({ from, onResend, label = 'Gửi lại mã xác nhận' }: ResendCodeProps) {
  const seconds = useCountdown(from) / 1000
  return seconds > 0 ? (
    <p role="timer" className="py-12 text-center text-14 font-medium tabular-nums">
      Gửi lại mã sau {seconds}s
    </p>
  ) : (
    <button type="button" onClick={onResend} className="mx-auto block p-12 text-14 font-medium text-wallet">
      {label}
    </button>
  )
}
