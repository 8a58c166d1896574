import { type RefObject, useEffect, useEffectEvent } from 'react'

/**
 * Lets two fingers enlarge the picture in a place, and one move it. In its own size it can be pulled up or down, page
 * and all, until it is away.
 */
export function usePhotoGestures(
  place: RefObject<HTMLElement | null>,
  page: RefObject<HTMLElement | null>,
  onPulledAway: () => void,
): void {
  const pulledAway = useEffectEvent(onPulledAway)

  useEffect(() => {
    const element = place.current
    const view = element?.firstElementChild
    if (!element || !(view instanceof HTMLElement)) return
    const listening = new AbortController()
    const { signal } = listening
    let zoom = { scale: 1, x: 0, y: 0 }
    let last: Fingers | undefined
    let pulled = 0
    let way: 'undecided' | 'across' | 'pull' | 'move' = 'undecided'

    const show = (next: typeof zoom) => {
      const scale = Math.min(Math.max(next.scale, 1), largestScale(element))
      const room = { x: ((scale - 1) * element.clientWidth) / 2, y: ((scale - 1) * element.clientHeight) / 2 }
      zoom = { scale, x: within(next.x, room.x), y: within(next.y, room.y) }
      view.style.transform = scale === 1 ? '' : `translate(${zoom.x}px, ${zoom.y}px) scale(${scale})`
    }
    const pull = (distance: number) => {
      pulled = distance
      if (!page.current) return
      page.current.style.transform = distance === 0 ? '' : `translateY(${distance}px)`
      page.current.style.opacity = distance === 0 ? '' : `${1 - Math.min(Math.abs(distance) / 600, 0.6)}`
    }

    element.addEventListener(
      'touchstart',
      ({ touches }) => {
        last = fingersOf(touches, element)
        way = 'undecided'
      },
      { passive: true, signal },
    )
    element.addEventListener(
      'touchmove',
      (event) => {
        const now = fingersOf(event.touches, element)
        if (!last || last.count !== now.count) {
          last = now
          return
        }
        const [across, along] = [now.x - last.x, now.y - last.y]
        if (now.count > 1) {
          if (event.cancelable) event.preventDefault()
          // What lies between the fingers stays there.
          const growth =
            Math.min(Math.max((zoom.scale * now.spread) / last.spread, 1), largestScale(element)) / zoom.scale
          show({
            scale: zoom.scale * growth,
            x: now.x - (last.x - zoom.x) * growth,
            y: now.y - (last.y - zoom.y) * growth,
          })
        } else {
          if (way === 'undecided') way = wayOf(across, along)
          // The gallery itself turns to the next picture.
          if (way === 'across') return
          if (event.cancelable) event.preventDefault()
          if (way === 'pull') pull(pulled + along)
          else show({ ...zoom, x: zoom.x + across, y: zoom.y + along })
        }
        last = now
      },
      { passive: false, signal },
    )
    const wayOf = (across: number, along: number): typeof way => {
      if (zoom.scale === 1) return Math.abs(along) > Math.abs(across) ? 'pull' : 'across'
      const edge = ((zoom.scale - 1) * element.clientWidth) / 2
      const isAtEdge = Math.abs(across) > Math.abs(along) && Math.sign(across) * zoom.x >= edge
      return isAtEdge ? 'across' : 'move'
    }
    const lift = ({ touches }: TouchEvent) => {
      last = touches.length > 0 ? fingersOf(touches, element) : undefined
      if (last || pulled === 0) return
      if (Math.abs(pulled) > enough) return pulledAway()
      const from = { transform: `translateY(${pulled}px)` }
      pull(0)
      page.current?.animate([from, { transform: 'none' }], { duration: 200, easing: 'ease-out' })
    }
    element.addEventListener('touchend', lift, { signal })
    element.addEventListener('touchcancel', lift, { signal })
    return () => listening.abort()
  }, [place, page])
}

/** How far to pull, in pixels. */
const enough = 120

interface Fingers {
  count: number
  /** Their middle, from the middle of the place. */
  x: number
  y: number
  /** How far the first two are apart. */
  spread: number
}

function fingersOf(touches: TouchList, element: HTMLElement): Fingers {
  const [first, second = first] = touches
  if (!first || !second) return { count: 0, x: 0, y: 0, spread: 1 }
  const { left, top, width, height } = element.getBoundingClientRect()
  return {
    count: touches.length,
    x: (first.clientX + second.clientX) / 2 - left - width / 2,
    y: (first.clientY + second.clientY) / 2 - top - height / 2,
    spread: Math.max(Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY), 1),
  }
}

const within = (value: number, room: number) => Math.min(Math.max(value, -room), room)

/** Some four times the size in which the picture covers the screen. */
function largestScale(element: HTMLElement): number {
  const picture = element.querySelector('img')
  if (!picture?.naturalWidth || !picture.naturalHeight) return 1
  const ratio = element.clientWidth / element.clientHeight / (picture.naturalWidth / picture.naturalHeight)
  return 4.1 * Math.max(ratio, 1 / ratio)
}
