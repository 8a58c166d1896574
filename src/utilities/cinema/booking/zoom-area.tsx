import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { ZoomGestures } from './zoom-gestures'

interface ZoomAreaProps {
  label: string
  /** Before the content gets it. */
  onTap: () => void
  /** The first of the two taps has done what single ones do. */
  onDoubleTap: () => void
  children: ReactNode
}

/** A scroller whose content two fingers or a double tap enlarge. */
export function ZoomArea({ label, onTap, onDoubleTap, children }: ZoomAreaProps) {
  const area = useRef<HTMLElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const tap = useEffectEvent(onTap)
  const doubleTap = useEffectEvent(onDoubleTap)
  useEffect(() => {
    if (!area.current || !content.current) return
    const gestures = new ZoomGestures(area.current, content.current, {
      onTap: () => tap(),
      onDoubleTap: () => doubleTap(),
    })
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
