import { useEffect, useRef, useState } from 'react'

/** One line of text. One that is too long runs past, rests and begins again. */
export function Marquee({ text }: { text: string }) {
  const frame = useRef<HTMLSpanElement>(null)
  const line = useRef<HTMLSpanElement>(null)
  const [textWidth, setTextWidth] = useState(0)

  useEffect(() => {
    const element = frame.current
    if (!element) return
    const observer = new ResizeObserver(() => {
      const width = line.current?.firstElementChild?.scrollWidth ?? 0
      setTextWidth(width > element.clientWidth ? width : 0)
    })
    observer.observe(element)
    return () => observer.disconnect()
  }, [])

  useEffect(() => {
    if (textWidth === 0) return
    const way = textWidth + gap
    const duration = (way / speed) * 1000
    const end = `translateX(${-way}px)`
    const running = line.current?.animate(
      [{ transform: 'none' }, { transform: end, offset: duration / (duration + rest) }, { transform: end }],
      { duration: duration + rest, delay: 1500, iterations: Infinity },
    )
    return () => running?.cancel()
  }, [textWidth])

  return (
    <span ref={frame} className="block overflow-hidden leading-32 whitespace-nowrap">
      <span ref={line} className={textWidth > 0 ? 'flex w-max' : 'block'} style={{ gap }}>
        <span className={textWidth > 0 ? '' : 'block truncate'}>{text}</span>
        {/* The end of the text is followed by its beginning. */}
        {textWidth > 0 && <span aria-hidden="true">{text}</span>}
      </span>
    </span>
  )
}

const gap = 40
/** Pixels in a second. */
const speed = 45
/** Milliseconds. */
const rest = 3000
