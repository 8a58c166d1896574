/*
 * Drives a rendered `ZoomablePicture` in a browser with made-up touches and clicks, then reads
 * scale and offset back from its transform. `showPicture` sets up the picture and returns the
 * helpers along with the mocked actions. The expected numbers follow from the frame of 375 by 600
 * pixels, whose middle is at 187.5 and 300.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ZoomablePicture } from './zoomable-picture'

type Place = readonly [x: number, y: number]

async function showPicture() {
  const actions = { onTap: vi.fn(), onSlide: vi.fn(), onClose: vi.fn() }
  const screen = await render(
    <div className="h-600 w-375">
      <ZoomablePicture url="data:," alt="Táo" placeholder={null} isCurrent {...actions} />
    </div>,
  )
  const frame = screen.container.querySelector<HTMLElement>('.touch-pan-x')
  const picture = frame?.firstElementChild
  if (!frame || !(picture instanceof HTMLElement)) throw new Error('The picture is missing')
  const send = (type: string, places: readonly Place[]) => {
    const touches = places.map(
      ([clientX, clientY], identifier) => new Touch({ identifier, target: frame, clientX, clientY }),
    )
    const event = new TouchEvent(type, { touches, bubbles: true, cancelable: true })
    frame.dispatchEvent(event)
    return event.defaultPrevented
  }
  /** Answers whether the picture has taken the movement. */
  const move = (...steps: readonly (readonly Place[])[]) => {
    // The first step is where the fingers land, and each later one is a move; at the end all
    // fingers are lifted.
    send('touchstart', steps[0] ?? [])
    const isTaken = steps.slice(1).map((step) => send('touchmove', step))
    send('touchend', [])
    return isTaken.includes(true)
  }
  const look = () => {
    // In the matrix, `a` is the horizontal scale, and `e` and `f` are the shift in pixels.
    const { a: scale, e: x, f: y } = new DOMMatrix(picture.style.transform)
    return [scale, x, y].map(Math.round)
  }
  const tap = (clientX: number, clientY: number) =>
    frame.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }))
  return { ...actions, move, look, tap }
}

// The limit itself still puts the picture back; one pixel more closes it, upwards as well as
// downwards.
test.each([
  [40, false],
  [41, true],
  [-41, true],
])('a picture that is slid by %i pixels is put away: %s', async (distance, isClosed) => {
  const { move, look, onClose } = await showPicture()
  expect(move([[100, 300]], [[100, 300 + distance]])).toBe(true)
  expect(onClose).toHaveBeenCalledTimes(isClosed ? 1 : 0)
  if (!isClosed) expect(look()).toEqual([1, 0, 0])
})

test('a double tap shows the tapped place twice as large, another one shows all again', async () => {
  const { tap, look, onTap } = await showPicture()
  tap(287, 300)
  tap(287, 300)
  // 287 is 99.5 right of the middle, so doubling shifts the picture by -99.5, which `Math.round`
  // turns into -99.
  expect(look()).toEqual([2, -99, 0])
  tap(10, 10)
  tap(10, 10)
  expect(look()).toEqual([1, 0, 0])
  tap(10, 10)
  // A single tap counts only after 250 milliseconds without a second one, hence the wait.
  await vi.waitFor(() => expect(onTap).toHaveBeenCalledOnce())
})

test('two fingers make it up to three times as large; then one moves it, up to its edge', async () => {
  const { move, look } = await showPicture()
  move(
    [
      [150, 300],
      [225, 300],
    ],
    [
      [0, 300],
      [375, 300],
    ],
  )
  // The distance grows from 75 to 375, five times, and is held at 3. The fingers' middle is the
  // frame's middle, so nothing shifts.
  expect(look()).toEqual([3, 0, 0])
  // The last place asks for a shift of 800, but the edge is reached at 375.
  expect(move([[100, 300]], [[120, 300]], [[900, 300]])).toBe(true)
  expect(look()).toEqual([3, 375, 0])
  // There is no more to see: the next picture's turn.
  expect(move([[100, 300]], [[150, 300]])).toBe(false)
})

test('a small picture leaves moves to the side to the row', async () => {
  const { move } = await showPicture()
  // 60 to the side outweighs 10 down, so the picture leaves the move alone.
  expect(move([[100, 300]], [[160, 310]])).toBe(false)
})
