import { type RefObject, useEffect } from 'react'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'

/**
 * Lets a finger pull a sheet down and away. A list inside is scrolled back to its start first; the same drag then goes
 * on with the sheet.
 */
export function useDragShut(sheet: RefObject<HTMLElement | null>, isEnabled: boolean): void {
  const navigator = useNavigator()
  const route = useRoute()

  useEffect(() => {
    const element = sheet.current
    const popup = element?.closest<HTMLElement>('[role=dialog]')
    const layer = popup?.parentElement
    if (!element || !popup || !layer || !isEnabled) return
    const barrier = layer.querySelector<HTMLElement>(':scope > [data-barrier]')
    const listening = new AbortController()
    const { signal } = listening
    let last: Touch | undefined
    /** Where the finger took the sheet. */
    let start: number | undefined
    let lastMove = { y: 0, time: 0 }
    // Pixels per millisecond, downwards.
    let speed = 0

    const place = (moved: number) => {
      const part = Math.min(moved / popup.offsetHeight, 1)
      popup.style.transform = moved > 0 ? `translateY(${moved}px)` : ''
      if (barrier) barrier.style.opacity = moved > 0 ? `${1 - part}` : ''
      // From here the route goes on when it is closed.
      layer.dataset.swiped = `${part}`
      return part
    }

    element.addEventListener(
      'touchstart',
      ({ touches }) => {
        // Another finger doesn't end the pull.
        if (start !== undefined) return
        last = touches.length === 1 ? touches[0] : undefined
      },
      { passive: true, signal },
    )
    element.addEventListener(
      'touchmove',
      (event) => {
        const touch = event.touches[0]
        if (!touch || !last || event.touches.length > 1) return
        const [across, along] = [touch.clientX - last.clientX, touch.clientY - last.clientY]
        last = touch
        if (start === undefined) {
          if (along <= Math.abs(across) || isScrolled(event.target, element)) return
          start = touch.clientY - along
          lastMove = { y: start, time: event.timeStamp }
        }
        if (event.cancelable) event.preventDefault()
        speed = (touch.clientY - lastMove.y) / Math.max(event.timeStamp - lastMove.time, 1)
        lastMove = { y: touch.clientY, time: event.timeStamp }
        place(Math.max(touch.clientY - start, 0))
      },
      { passive: false, signal },
    )
    const lift = ({ type, timeStamp }: TouchEvent) => {
      if (start === undefined || !navigator.isOpen(route)) return
      const part = place(Math.max(lastMove.y - start, 0))
      // A finger that is still down is another one, elsewhere.
      start = last = undefined
      const isFlung = type === 'touchend' && timeStamp - lastMove.time < 100 && speed > fast
      if (part > 0 && (isFlung || part > 0.5)) return navigator.close(route)
      const from = popup.style.transform
      place(0)
      popup.animate([{ transform: from }, { transform: 'none' }], settling)
      barrier?.animate([{ opacity: 1 - part }, { opacity: 1 }], settling)
    }
    element.addEventListener('touchend', lift, { signal })
    element.addEventListener('touchcancel', lift, { signal })
    return () => listening.abort()
  }, [sheet, isEnabled, navigator, route])
}

const fast = 0.7
const settling = { duration: 200, easing: 'cubic-bezier(0, 0, 0.2, 1)' }

/** Whether something between the finger and the sheet can still be scrolled back. */
function isScrolled(target: EventTarget | null, sheet: HTMLElement): boolean {
  for (let view = target; view instanceof Element; view = view.parentElement) {
    if (view.scrollTop > 0) return true
    if (view === sheet) break
  }
  return false
}
