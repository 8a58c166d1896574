import type { ReactNode } from 'react'
import { minutesText } from '@/platform/format/time-texts'
import { useCountdown } from './use-countdown'

interface CountdownBuilderProps {
  /** Milliseconds since 1970. */
  startTime: number
  /** Milliseconds. */
  duration: number
  onFinish?: () => void
  /** Draws the milliseconds that are left. */
  children: (remaining: number) => ReactNode
}

/** Counts down the time for which something is held: seats, a price, a payment. */
export function CountdownBuilder({ startTime, duration, onFinish, children }: CountdownBuilderProps) {
  return children(useCountdown(startTime + duration, onFinish))
}

interface ActionAppBarCountdownProps {
  startTime: number
  duration: number
  onTimeout?: () => void
}

/** The same as a clock in an app bar. */
export const ActionAppBarCountdown = ({ startTime, duration, onTimeout }: ActionAppBarCountdownProps) => (
  <CountdownBuilder startTime={startTime} duration={duration} {...(onTimeout && { onFinish: onTimeout })}>
    {(remaining) => (
      <span role="timer" className="mr-8 text-22 font-bold text-white tabular-nums">
        {minutesText(remaining)}
      </span>
    )}
  </CountdownBuilder>
)
