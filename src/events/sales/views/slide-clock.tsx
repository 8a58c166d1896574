import { Fragment, useLayoutEffect, useRef, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { clockParts } from '@/platform/format/time-texts'

interface SlideClockProps {
  /** Milliseconds since 1970. */
  endsAt: number
  onEnd?: () => void
  /** Of the boxes: their ground and their text. */
  boxClassName?: string
  /** Of the signs between them, and of the whole. */
  className?: string
}

/** Counts hours, minutes and seconds down. A digit that changes slides out downwards before the next one. */
export function SlideClock({
  endsAt,
  onEnd,
  boxClassName = 'bg-ink-soft text-white',
  className = '',
}: SlideClockProps) {
  const parts = clockParts(useCountdown(endsAt, onEnd) / 1000)
  return (
    <div
      role="timer"
      aria-label={parts.join(':')}
      className={`flex items-center gap-3 font-bold ${className}`}
    >
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places
        <Fragment key={place}>
          {place > 0 && <span aria-hidden>:</span>}
          <span aria-hidden className={`flex h-24 items-center rounded-6 px-5 tabular-nums ${boxClassName}`}>
            {[...part].map((digit, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: as above
              <Digit key={at} digit={Number(digit)} />
            ))}
          </span>
        </Fragment>
      ))}
    </div>
  )
}

function Digit({ digit }: { digit: number }) {
  const [shown, setShown] = useState({ digit, before: digit })
  if (shown.digit !== digit) setShown({ digit, before: shown.digit })
  const strip = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    // The last digit stands below the new one.
    const slide = [{ transform: 'translateY(-50%)' }, { transform: 'none' }]
    if (shown.digit !== shown.before) strip.current?.animate(slide, { duration: 450, easing: 'linear' })
  }, [shown])
  return (
    <span className="h-24 overflow-clip text-center leading-24">
      <span ref={strip} className="block">
        <span className="block">{shown.digit}</span>
        <span className="block">{shown.before}</span>
      </span>
    </span>
  )
}
