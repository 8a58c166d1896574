import { type RefObject, useEffect, useRef } from 'react'

interface Point {
  x: number
  y: number
}

interface Pan {
  /** A finger has come down; it may only tap. */
  onDown?: (x: number) => void
  onStart: () => void
  /** By how much the finger has moved since it was last told. */
  onMove: (moved: Point) => void
  /** With its speed in pixels a second. */
  onEnd: (speed: Point) => void
}

/** Follows a finger that drags an element about. What it drags takes no tap from it; the element needs `touch-pinch-zoom`. */
export function usePan(element: RefObject<HTMLElement | null>, pan: Pan): void {
  const latest = useRef(pan)
  useEffect(() => {
    latest.current = pan
  })
  useEffect(() => {
    const view = element.current
    if (!view) return
    const listening = new AbortController()
    const { signal } = listening
    let finger: number | undefined
    let isPanning = false
    /** Of the last tenth of a second, the newest last. */
    let trail: readonly PointerEvent[] = []

    const down = (event: PointerEvent) => {
      if (!event.isPrimary || event.button !== 0) return
      finger = event.pointerId
      isPanning = false
      trail = [event]
      latest.current.onDown?.(event.clientX)
    }
    const move = (event: PointerEvent) => {
      const last = trail.at(-1)
      if (event.pointerId !== finger || !last) return
      const moved = between(last, event)
      if (!isPanning) {
        if (Math.hypot(moved.x, moved.y) < slop) return
        isPanning = true
        view.setPointerCapture(finger)
        latest.current.onStart()
      }
      trail = [...trail.filter(({ timeStamp }) => event.timeStamp - timeStamp < 100), event]
      latest.current.onMove(moved)
    }
    const lift = (event: PointerEvent) => {
      if (event.pointerId !== finger) return
      finger = undefined
      if (isPanning) latest.current.onEnd(speedOf(trail, event.timeStamp))
    }
    // The click that ends a drag.
    const click = (event: MouseEvent) => {
      if (isPanning) event.stopPropagation()
      isPanning = false
    }
    // A drag from the screen's edge is no way back to the page before.
    view.addEventListener('touchstart', (event) => event.stopPropagation(), { signal, passive: true })
    view.addEventListener('pointerdown', down, { signal })
    view.addEventListener('pointermove', move, { signal })
    view.addEventListener('pointerup', lift, { signal })
    view.addEventListener('pointercancel', lift, { signal })
    view.addEventListener('click', click, { signal, capture: true })
    return () => listening.abort()
  }, [element])
}

const slop = 8

const between = (from: PointerEvent, to: PointerEvent): Point => ({
  x: to.clientX - from.clientX,
  y: to.clientY - from.clientY,
})

/** A finger that has rested before it was lifted flings nothing. */
function speedOf(trail: readonly PointerEvent[], now: number): Point {
  const [first, last] = [trail[0], trail.at(-1)]
  if (!first || !last || first === last || now - last.timeStamp > 50) return { x: 0, y: 0 }
  const seconds = Math.max(last.timeStamp - first.timeStamp, 1) / 1000
  const moved = between(first, last)
  return { x: moved.x / seconds, y: moved.y / seconds }
}
