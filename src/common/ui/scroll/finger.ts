import { cdp } from 'vitest/browser'

interface Point {
  x: number
  y: number
}

/**
 * For tests: moves a real finger over the screen, through the given points, and lifts it. The browser takes the finger
 * to be as fast as `pause` says (milliseconds from point to point), however busy the machine is.
 */
export async function drag(points: readonly Point[], { hold = 0, pause = 16 } = {}): Promise<void> {
  const start = Date.now()
  for (const [step, point] of points.entries()) {
    await touch(step === 0 ? 'touchStart' : 'touchMove', point, start + step * pause)
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
  await new Promise((resolve) => setTimeout(resolve, hold))
  await touch('touchEnd', undefined, start + points.length * pause + hold)
}

/** Points on a straight line. */
export function line(from: Point, to: Point, steps = 8): readonly Point[] {
  return Array.from({ length: steps + 1 }, (_, step) => ({
    x: from.x + ((to.x - from.x) * step) / steps,
    y: from.y + ((to.y - from.y) * step) / steps,
  }))
}

export async function touch(
  type: 'touchStart' | 'touchMove' | 'touchEnd',
  point?: Point,
  time = Date.now(),
): Promise<void> {
  await session().send('Input.dispatchTouchEvent', {
    type,
    touchPoints: point ? [onPage(point)] : [],
    timestamp: time / 1000,
  })
}

interface Session {
  send(method: string, params: object): Promise<unknown>
}

const session = () => cdp() as unknown as Session

/** The tests run in a frame, which may be drawn smaller. */
function onPage({ x, y }: Point): Point {
  const frame = window.frameElement?.getBoundingClientRect()
  const scale = frame ? frame.width / innerWidth : 1
  return { x: (frame?.x ?? 0) + x * scale, y: (frame?.y ?? 0) + y * scale }
}
