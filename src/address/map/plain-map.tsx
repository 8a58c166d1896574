import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { type FlatPoint, flatten, type MapPoint, unflatten } from '@/address/base/map-point'
import { decelerate, tween } from '@/common/ui/scroll/tween'
import { drawPlainMap } from './draw-plain-map'

export interface MapViewProps {
  /** What lies in the middle. Another point takes the map there. */
  center: MapPoint
  /** The buyer begins to move the map. */
  onMove: () => void
  /** It rests, with another place in the middle. */
  onRest: (center: MapPoint) => void
  /** Where the buyer is. */
  me?: MapPoint | undefined
}

/** Where one looks at the flat world: its middle, and how many pixels the world is wide. */
export interface MapCamera {
  middle: FlatPoint
  size: number
}

const sizeAt = (zoom: number) => 256 * 2 ** zoom

/** A map without any service behind it: streets and parks as one may imagine them, and the true way between places. */
export function PlainMap({ center, me, onMove, onRest }: MapViewProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const camera = useRef<MapCamera>({ middle: flatten(center), size: sizeAt(16.5) })
  const frame = useRef(0)
  const stopFlight = useRef(() => {})

  const draw = useEffectEvent(() => {
    cancelAnimationFrame(frame.current)
    frame.current = requestAnimationFrame(() => {
      if (canvas.current) drawPlainMap(canvas.current, camera.current, me && flatten(me))
    })
  })

  useLayoutEffect(() => {
    if (!canvas.current) return
    const observer = new ResizeObserver(() => draw())
    observer.observe(canvas.current)
    return () => observer.disconnect()
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the dot is part of the drawing
  useEffect(() => draw(), [me])

  useEffect(() => {
    const from = camera.current.middle
    const to = flatten(center)
    const way = Math.hypot(to.x - from.x, to.y - from.y) * camera.current.size
    if (way < 0.5) return
    // A flight over half the country would only blur.
    const timing = { duration: way < 3000 ? 400 : 0, easing: decelerate }
    stopFlight.current = tween(timing, (progress) => {
      const middle = {
        x: from.x + (to.x - from.x) * progress,
        y: from.y + (to.y - from.y) * progress,
      }
      camera.current = { ...camera.current, middle }
      draw()
    })
    return () => stopFlight.current()
  }, [center])

  const move = useEffectEvent((across: number, along: number, growth = 1) => {
    const { middle, size } = camera.current
    camera.current = {
      middle: { x: middle.x - across / size, y: middle.y - along / size },
      size: Math.min(Math.max(size * growth, sizeAt(12)), sizeAt(19)),
    }
    draw()
  })
  const begin = useEffectEvent(() => {
    stopFlight.current()
    onMove()
  })
  const rest = useEffectEvent(() => onRest(unflatten(camera.current.middle)))

  useEffect(() => (canvas.current ? followFingers(canvas.current, { begin, move, rest }) : undefined), [])

  return <canvas ref={canvas} role="img" aria-label="Bản đồ" className="block size-full touch-none" />
}

interface Movements {
  begin: () => void
  move: (across: number, along: number, growth?: number) => void
  rest: () => void
}

/** One finger drags, two pinch, a wheel zooms. Answers how to stop. */
function followFingers(view: HTMLElement, { begin, move, rest }: Movements): () => void {
  const listening = new AbortController()
  const { signal } = listening
  const fingers = new Map<number, { x: number; y: number }>()
  let isMoving = false

  const grip = () => {
    const [one = { x: 0, y: 0 }, other = one] = fingers.values()
    const width = Math.hypot(other.x - one.x, other.y - one.y)
    return { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2, width }
  }
  const start = () => {
    if (!isMoving) begin()
    isMoving = true
  }

  view.addEventListener(
    'pointerdown',
    (event) => {
      view.setPointerCapture(event.pointerId)
      fingers.set(event.pointerId, { x: event.clientX, y: event.clientY })
    },
    { signal },
  )
  view.addEventListener(
    'pointermove',
    ({ pointerId, clientX, clientY }) => {
      if (!fingers.has(pointerId)) return
      const before = grip()
      fingers.set(pointerId, { x: clientX, y: clientY })
      const now = grip()
      start()
      move(now.x - before.x, now.y - before.y, before.width > 0 ? now.width / before.width : 1)
    },
    { signal },
  )
  const lift = ({ pointerId }: PointerEvent) => {
    fingers.delete(pointerId)
    if (fingers.size > 0 || !isMoving) return
    isMoving = false
    rest()
  }
  view.addEventListener('pointerup', lift, { signal })
  view.addEventListener('pointercancel', lift, { signal })
  view.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault()
      move(0, 0, 2 ** (-event.deltaY / 400))
    },
    { signal, passive: false },
  )
  return () => listening.abort()
}
