import { useEffect, useRef, useState } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'

interface MarqueeProps {
  text: string
  /** Pixels in a second. */
  speed?: number
  /** Pixels between the end of the text and its beginning. */
  gap?: number
  /** Milliseconds between two rounds. */
  rest?: number
}

/** One line of text. One that is too long runs past, rests and begins again. */
export function Marquee({ text, speed = 45, gap = 40, rest = 3000 }: MarqueeProps) {
  const frame = useRef<HTMLSpanElement>(null)
  const line = useRef<HTMLSpanElement>(null)
  /** Of a text that is too long; 0 for one that fits. */
  const [width, setWidth] = useState(0)

  useEffect(() => {
    const { current: outer } = frame
    const { current: inner } = line
    if (!outer || !inner) return
    const observer = new ResizeObserver(() =>
      setWidth(inner.offsetWidth > outer.clientWidth ? inner.offsetWidth : 0),
    )
    observer.observe(outer)
    observer.observe(inner)
    return () => observer.disconnect()
  }, [])

  useEffect(() => {
    if (width === 0 || wantsLessMotion()) return
    const duration = ((width + gap) / speed) * 1000
    const end = `translateX(calc(-100% - ${gap}px))`
    const running = line.current?.animate(
      [{ transform: 'none' }, { transform: end, offset: duration / (duration + rest) }, { transform: end }],
      { duration: duration + rest, delay: 1500, iterations: Infinity },
    )
    return () => running?.cancel()
  }, [width, speed, gap, rest])

  return (
    <span
      ref={frame}
      className="block overflow-hidden motion-reduce:overflow-x-auto leading-32 whitespace-nowrap"
    >
      <span ref={line} className="relative block w-max">
        {text}
        {/* The end of the text is followed by its beginning, which takes no room of its own. */}
        {width > 0 && (
          <span aria-hidden="true" className="absolute left-full" style={{ marginLeft: gap }}>
            {text}
          </span>
        )}
      </span>
    </span>
  )
}
