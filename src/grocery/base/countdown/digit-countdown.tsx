import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { clockParts } from '@/platform/format/time-texts'

interface CountDownProps {
  /** From when the view is first shown; another number doesn't change the count. */
  seconds: number
  onEnd: () => void
  /** CSS colours. */
  textColor: string
  boxColor: string
  colonColor: string
}

/** Hours, minutes and seconds in a box each. */
export function DigitCountdown({ seconds, onEnd, textColor, boxColor, colonColor }: CountDownProps) {
  // The last second is shown as 0.
  const [deadline] = useState(() => Date.now() + (Math.max(seconds, 0) + 1) * 1000)
  const left = Math.max(useCountdown(deadline, onEnd) / 1000 - 1, 0)
  return (
    <span role="timer" className="inline-flex items-center text-12 font-bold tabular-nums">
      {clockParts(left).map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes, seconds
        <span key={place} className="flex items-center" style={{ color: colonColor }}>
          {place > 0 && <span className="px-1 text-14">:</span>}
          <span className="rounded-4 p-4 leading-14" style={{ color: textColor, background: boxColor }}>
            {part}
          </span>
        </span>
      ))}
    </span>
  )
}
