import { type RefObject, useEffect } from 'react'
import type { Navigator } from './navigator'
import type { Route } from './route'
import { placeAt, settleBack } from './route-transition'

interface SwipeBack {
  route: Route
  navigator: Navigator
  isEnabled: boolean
}

/** Lets a finger from the left edge push a sliding page away. */
export function useSwipeBack(
  layer: RefObject<HTMLElement | null>,
  { route, navigator, isEnabled }: SwipeBack,
): void {
  const slides = route.kind === 'page' && (route.options.transition ?? 'slide') === 'slide'
  useEffect(() => {
    const element = layer.current
    if (!element || !slides || !isEnabled) return
    let start: { x: number; y: number; time: number } | undefined
    let moved = 0

    const down = ({ touches }: TouchEvent) => {
      const touch = touches[0]
      // Two fingers enlarge the page, unless one has begun to push it.
      if (touches.length > 1 && moved === 0) start = undefined
      if (!touch || touches.length > 1) return
      const left = touch.clientX - element.getBoundingClientRect().left
      start = left <= edge ? { x: touch.clientX, y: touch.clientY, time: performance.now() } : undefined
      moved = 0
    }
    const move = (event: TouchEvent) => {
      const touch = event.touches[0]
      if (!start || !touch) return
      const across = touch.clientX - start.x
      if (moved === 0 && Math.abs(touch.clientY - start.y) > Math.abs(across)) {
        start = undefined
        return
      }
      event.preventDefault()
      moved = Math.min(Math.max(across / element.clientWidth, 0), 1)
      placeAt(element, 1 - moved)
    }
    const up = () => {
      if (!start || moved === 0) return
      const speed = moved / (performance.now() - start.time)
      start = undefined
      if ((moved > 0.5 || speed > fast) && !route.holdsBack()) navigator.close(route)
      else settleBack(element, route)
    }

    element.addEventListener('touchstart', down, { passive: true })
    element.addEventListener('touchmove', move, { passive: false })
    element.addEventListener('touchend', up)
    element.addEventListener('touchcancel', up)
    return () => {
      element.removeEventListener('touchstart', down)
      element.removeEventListener('touchmove', move)
      element.removeEventListener('touchend', up)
      element.removeEventListener('touchcancel', up)
    }
  }, [layer, route, navigator, isEnabled, slides])
}

const edge = 20
// Page widths per millisecond.
const fast = 0.001
