/*
 * Follows a single finger and moves the sheet with it through an inline transform. The start of a
 * touch decides whether a drag may begin, its first move whether it is one, and its end either
 * calls close or lets the sheet glide back. The gesture lives in variables of the effect, so
 * dragging causes no render.
 */
import { type RefObject, useEffect, useRef } from 'react'

/** Lets a finger pull a sheet down and away, from wherever nothing can be scrolled back up. */
export function useDragDown(sheet: RefObject<HTMLElement | null>, close: () => void): void {
  // Holds the newest close, so that a new function from the caller doesn't re-run the listener
  // effect and lose a drag under way.
  const latest = useRef(close)
  useEffect(() => {
    latest.current = close
  })

  useEffect(() => {
    const element = sheet.current
    if (!element) return
    let start: { x: number; y: number; time: number } | undefined
    let moved = 0

    const down = ({ touches, target }: TouchEvent) => {
      const touch = touches[0]
      const isFree = touches.length === 1 && !isScrolled(target, element)
      start = touch && isFree ? { x: touch.clientX, y: touch.clientY, time: performance.now() } : undefined
      moved = 0
    }
    const move = (event: TouchEvent) => {
      const touch = event.touches[0]
      if (!start || !touch) return
      const way = touch.clientY - start.y
      // Only the first move is judged: 8px down and 5px across starts a drag, while 5px down and
      // 8px across leaves the touch to the browser until the next touchstart.
      if (moved === 0 && way <= Math.abs(touch.clientX - start.x)) {
        start = undefined
        return
      }
      event.preventDefault()
      moved = Math.max(way, 0)
      element.style.transform = `translateY(${moved}px)`
    }
    const up = () => {
      if (!start || moved === 0) return
      const isFlung = moved / (performance.now() - start.time) > fast
      start = undefined
      // Either speed or distance is enough: 60px in 80ms is 0.75 and closes, as does anything
      // beyond 150px on a sheet 300px high. The transform is kept then, so the sheet doesn't jump
      // back up first.
      if (isFlung || moved > element.offsetHeight / 2) return latest.current()
      element.style.transform = ''
      element.animate([{ transform: `translateY(${moved}px)` }, { transform: 'none' }], settling)
    }

    element.addEventListener('touchstart', down, { passive: true })
    // In a passive listener preventDefault would have no effect, and the browser could scroll
    // during the drag.
    element.addEventListener('touchmove', move, { passive: false })
    element.addEventListener('touchend', up)
    element.addEventListener('touchcancel', up)
    return () => {
      element.removeEventListener('touchstart', down)
      element.removeEventListener('touchmove', move)
      element.removeEventListener('touchend', up)
      element.removeEventListener('touchcancel', up)
    }
  }, [sheet])
}

// Pixels per millisecond.
const fast = 0.7

const settling = { duration: 200, easing: 'ease-out' }

function isScrolled(target: EventTarget | null, sheet: HTMLElement): boolean {
  for (let element = target; element instanceof Element; element = element.parentElement) {
    if (element.scrollTop > 0) return true
    if (element === sheet) break
  }
  return false
}
