import { type RefObject, useEffect } from 'react'
import type { TabController } from './tab-controller'

/**
 * Lets a finger move the pages sideways. The browser keeps the vertical scrolling to itself: the element has
 * `touch-action: pan-y`, and what the browser scrolls comes here as a cancelled touch.
 */
export function useSwipe(
  element: RefObject<HTMLElement | null>,
  controller: TabController,
  isEnabled: boolean,
): void {
  useEffect(() => {
    const strip = element.current
    if (!strip) return
    const listening = new AbortController()
    const { signal } = listening
    let start: PointerEvent | undefined
    let isSwiping = false
    /** Where the finger took the pages. */
    let origin = 0
    // Page widths per millisecond, of the last move.
    let speed = 0
    let last = { position: 0, time: 0 }

    strip.addEventListener(
      'pointerdown',
      (event) => {
        // Another finger doesn't end the swipe.
        if (start && isSwiping) return
        controller.finish()
        const isOurs = isEnabled && event.isPrimary && event.pointerType !== 'mouse'
        start = isOurs && !isTaken(event, strip) ? event : undefined
        isSwiping = false
      },
      { signal },
    )
    strip.addEventListener(
      'pointermove',
      (event) => {
        if (event.pointerId !== start?.pointerId) return
        if (!isSwiping) {
          const across = event.clientX - start.clientX
          const along = event.clientY - start.clientY
          if (Math.max(Math.abs(across), Math.abs(along)) < slop) return
          if (Math.abs(along) > Math.abs(across)) {
            start = undefined
            return
          }
          isSwiping = true
          origin = start.clientX + Math.sign(across) * slop
          last = { position: controller.position, time: start.timeStamp }
          strip.setPointerCapture(event.pointerId)
        }
        const position = controller.index + (origin - event.clientX) / strip.clientWidth
        speed = (position - last.position) / Math.max(event.timeStamp - last.time, 1)
        last = { position, time: event.timeStamp }
        controller.drag(position)
      },
      { signal },
    )
    const lift = ({ type, pointerId, timeStamp }: PointerEvent) => {
      if (pointerId !== start?.pointerId) return
      start = undefined
      if (!isSwiping) return
      const { index, position } = controller
      const isFast = type === 'pointerup' && timeStamp - last.time < 100 && Math.abs(speed) > fast
      // A fling back to where the finger came from goes there.
      const next = isFast ? (speed > 0 ? Math.ceil(position) : Math.floor(position)) : Math.round(position)
      controller.release(Math.abs(next - index) > 1 ? index : next)
    }
    strip.addEventListener('pointerup', lift, { signal })
    strip.addEventListener('pointercancel', lift, { signal })
    return () => listening.abort()
  }, [element, controller, isEnabled])
}

/** Whether the touch belongs to the way back at the screen's edge, or to something inside that moves sideways. */
function isTaken({ target, clientX }: PointerEvent, strip: HTMLElement): boolean {
  if (clientX - strip.getBoundingClientRect().left <= edge) return true
  for (let view = target; view instanceof HTMLElement && view !== strip; view = view.parentElement) {
    const { overflowX, overflowY, touchAction } = getComputedStyle(view)
    const isScroller = (overflow: string) => overflow === 'auto' || overflow === 'scroll'
    if (view.scrollWidth > view.clientWidth && isScroller(overflowX)) return true
    // A carousel, or tabs within the page. Plain scrollers leave sideways moves to us in the same way.
    if (/^(none|pan-y)/.test(touchAction) && !isScroller(overflowY)) return true
  }
  return false
}

const edge = 20
const slop = 8
const fast = 0.001
