import { useEffect, useRef, useState } from 'react'
import { Countdown } from '@/platform/time/countdown'
import './circular-percent-indicator.css'

interface CircularPercentIndicatorProps {
  onEnd: () => void
  /** CSS colours of the growing arc, from its start to its end. */
  colors?: readonly [string, string]
}

/** Counts a minute down inside a ring that closes meanwhile. Another `key` starts it again. */
export function CircularPercentIndicator({
  onEnd,
  colors: [first, last] = ['#e30000', '#fad961'],
}: CircularPercentIndicatorProps) {
  const [seconds, setSeconds] = useState(minute - 1)
  const end = useRef(onEnd)
  useEffect(() => {
    end.current = onEnd
  })
  useEffect(() => {
    const countdown = new Countdown(Date.now() + minute * 1000, (left) => {
      setSeconds(Math.max(left / 1000 - 1, 0))
      if (left === 0) end.current()
    })
    return () => countdown.stop()
  }, [])

  return (
    <div role="timer" className="relative flex h-44 w-40 items-center justify-center text-10">
      <div
        className="ring-closing absolute inset-x-0 inset-y-2 rounded-full"
        style={{ '--first': first, '--last': last }}
      />
      {seconds}
    </div>
  )
}

const minute = 60
