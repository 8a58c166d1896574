import { cdp } from 'vitest/browser'

interface Point {
  x: number
  y: number
}

/** For tests: moves a real finger over the screen, through the given points. Answers once it is lifted. */
export async function drag(points: readonly Point[], { hold = 0, pause = 16 } = {}): Promise<void> {
  const [first, ...others] = points
  await touch('touchStart', first)
  for (const point of others) {
    await wait(pause)
    await touch('touchMove', point)
  }
  await wait(hold)
  await touch('touchEnd')
}

/** Points on a straight line. */
export function line(from: Point, to: Point, steps = 8): readonly Point[] {
  return Array.from({ length: steps + 1 }, (_, step) => ({
    x: from.x + ((to.x - from.x) * step) / steps,
    y: from.y + ((to.y - from.y) * step) / steps,
  }))
}

export async function touch(type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point): Promise<void> {
  await send('Input.dispatchTouchEvent', { type, touchPoints: point ? [onPage(point)] : [] })
}

/** Turns the wheel at a point, as the browser scrolls by itself. */
export async function wheel(point: Point, along: number): Promise<void> {
  await send('Input.dispatchMouseEvent', { type: 'mouseWheel', ...onPage(point), deltaX: 0, deltaY: along })
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const send = (method: string, params: object) =>
  (cdp() as unknown as { send(method: string, params: object): Promise<unknown> }).send(method, params)

/** The tests run in a frame, which may be drawn smaller. */
function onPage({ x, y }: Point): Point {
  const frame = window.frameElement?.getBoundingClientRect()
  const scale = frame ? frame.width / innerWidth : 1
  return { x: (frame?.x ?? 0) + x * scale, y: (frame?.y ?? 0) + y * scale }
}
