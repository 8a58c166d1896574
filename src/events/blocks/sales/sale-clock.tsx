import { Fragment } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { clockParts } from '@/platform/format/time-texts'

interface SaleClockProps {
  /** Milliseconds since 1970. */
  endsAt: number
  onEnd?: () => void
  /** CSS colours. */
  background: string
  color: string
}

/** Counts a sale's hours, minutes and seconds down in boxes. */
export function SaleClock({ endsAt, onEnd, background, color }: SaleClockProps) {
  const seconds = useCountdown(endsAt, onEnd) / 1000
  return (
    <div role="timer" className="flex items-center">
      {clockParts(seconds).map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places
        <Fragment key={place}>
          {place > 0 && (
            <span className="w-10 text-center text-11" style={{ color: background }}>
              :
            </span>
          )}
          <span
            className="flex h-20 items-center rounded-4 px-4 font-medium text-14 tabular-nums"
            style={{ background, color }}
          >
            {part}
          </span>
        </Fragment>
      ))}
    </div>
  )
}
