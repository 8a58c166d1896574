import { cdp } from 'vitest/browser'
import { pause } from '@/platform/time/timer'

interface Point {
  x: number
  y: number
}

interface Drag {
  /** Milliseconds for which it rests at the end. */
  hold?: number
  /** Looks at the screen before the finger is lifted. */
  meanwhile?: () => Promise<unknown>
  /**
   * Lets the browser take each step for 16 ms, however busy the machine is. Not for what the browser scrolls by itself:
   * it goes by the time of its frames.
   */
  isFling?: boolean
}

/** For tests: moves a real finger over the screen, through the given points, and lifts it. */
export async function drag(points: readonly Point[], { hold = 0, meanwhile, isFling }: Drag = {}) {
  const start = Date.now()
  const timeOf = (step: number) => (isFling ? start + step * 16 : Date.now())
  for (const [step, point] of points.entries()) {
    await touch(step === 0 ? 'touchStart' : 'touchMove', point, timeOf(step))
    await pause(16)
  }
  await pause(hold)
  await meanwhile?.()
  await touch('touchEnd', undefined, timeOf(points.length))
}

/** Points on a straight line. */
export function line(from: Point, to: Point, steps = 8): readonly Point[] {
  return Array.from({ length: steps + 1 }, (_, step) => ({
    x: from.x + ((to.x - from.x) * step) / steps,
    y: from.y + ((to.y - from.y) * step) / steps,
  }))
}

/** For tests: two fingers, one above the other, move apart. */
export async function spread({ x, y }: Point): Promise<void> {
  await touch('touchStart', { x, y: y - 40 })
  for (let way = 40; way <= 120; way += 8) {
    const fingers = [
      { x, y: y - way },
      { x, y: y + way },
    ]
    await touch(way === 40 ? 'touchStart' : 'touchMove', fingers)
    await pause(16)
  }
  await touch('touchEnd')
}

export async function touch(
  type: 'touchStart' | 'touchMove' | 'touchEnd',
  fingers: Point | readonly Point[] = [],
  time = Date.now(),
): Promise<void> {
  await session().send('Input.dispatchTouchEvent', {
    type,
    touchPoints: [fingers].flat().map((point, id) => ({ ...onPage(point), id })),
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
