import { type ReactNode, useEffect, useRef, useState } from 'react'
import { tween } from '@/common/ui/scroll/tween'

interface CountedTextProps {
  before: string
  count: number
  after: string
  /** Milliseconds in which a new number is reached. */
  duration: number
  /** At the end of the line. */
  trailing?: ReactNode
}

/** A number inside a sentence, which counts from the last one to the next. */
export function CountedText({ before, count, after, duration, trailing }: CountedTextProps) {
  const [shown, setShown] = useState(count)
  const latest = useRef(count)
  useEffect(() => {
    const from = latest.current
    if (from === count) return
    return tween({ duration }, (progress) => {
      latest.current = Math.round(from + (count - from) * progress)
      setShown(latest.current)
    })
  }, [count, duration])
  return (
    <div className="flex items-center justify-between gap-8 border-success border-b bg-success-tint px-16 py-10 text-14 text-success">
      <p role="status" aria-busy={shown !== count} className="truncate">
        {before}
        <b>{shown}</b>
        {after}
      </p>
      {trailing}
    </div>
  )
}
