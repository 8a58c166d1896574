import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { ZoomGestures } from './zoom-gestures'

interface ZoomAreaProps {
  label: string
  /** The tap before it has done what single taps do. */
  onDoubleTap: () => void
  children: ReactNode
}

/** A scroller whose content two fingers or a double tap enlarge. */
export function ZoomArea({ label, onDoubleTap, children }: ZoomAreaProps) {
  const area = useRef<HTMLElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const doubleTap = useEffectEvent(onDoubleTap)
  useEffect(() => {
    if (!area.current || !content.current) return
    const gestures = new ZoomGestures(area.current, content.current, () => doubleTap())
    return () => gestures.stop()
  }, [])
  return (
    <section
      ref={area}
      aria-label={label}
      className="size-full touch-pan-x touch-pan-y overflow-auto overscroll-none [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      <div ref={content} className="origin-top-left">
        {children}
      </div>
    </section>
  )
}
