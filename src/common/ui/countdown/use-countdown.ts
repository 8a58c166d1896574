import { useEffect, useEffectEvent, useState } from 'react'
import { Countdown } from '@/platform/time/countdown'

/**
 * The milliseconds left until a moment, in whole seconds and never below 0. `onEnd` runs once for each moment, soon
 * after the view was put in if it has passed already.
 */
export function useCountdown(deadline: number, onEnd?: () => void): number {
  const [remaining, setRemaining] = useState(() => leftUntil(deadline))
  const end = useEffectEvent(() => onEnd?.())

  useEffect(() => {
    const countdown = new Countdown(deadline, (left) => {
      setRemaining(left)
      if (left === 0) end()
    })
    setRemaining(countdown.remaining)
    return () => countdown.stop()
  }, [deadline])
  return remaining
}

const leftUntil = (deadline: number) => Math.max(0, Math.ceil((deadline - Date.now()) / 1000) * 1000)
