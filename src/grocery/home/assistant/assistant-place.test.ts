/*
 * Drives the place with drags, scrolls and new screens on fake time, and checks where the button
 * comes to rest. Each test starts from a place that knows its screen, and lets the timers run out,
 * or stops them midway, before it looks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AssistantPlace } from './assistant-place'

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

/**
 * Speeds are given in screens, so 2 across means 800 pixels a second and 0.5 along means 400.
 */
const [width, height] = [400, 800]
const rest = { left: 6, right: 320 }
const hidden = { left: -45, right: 372 }

function start() {
  const place = new AssistantPlace()
  place.setScreen({ width, height, top: 20, bottom: 10 }, 0)
  return place
}

/** Drags the button to a place, and lets go of it at a speed in screens a second. */
function drop(place: AssistantPlace, x: number, across = 0, along = 0) {
  place.onButtonPanStart()
  // The move is relative, so the present place is taken off to land on x exactly.
  place.onButtonPanUpdate({ x: x - place.x.place, y: 0 })
  place.onButtonPanEnd({ x: across * width, y: along * height })
  vi.runAllTimers()
}

// A place is not the button's middle: 160 of 400 already belongs to the right half. A positive
// speed along points down.
test.each([
  ['in the left half', [100], rest.left, 'left'],
  ['in the right half', [160], rest.right, 'right'],
  ['a little past the edge', [-5], rest.left, 'left'],
  ['far past the edge', [-20], hidden.left, 'left'],
  ['past the other edge', [350], hidden.right, 'right'],
  ['with a swing across', [200, -2, 0.5], rest.left, 'left'],
  ['with a level swing', [100, 2], rest.right, 'right'],
  ['with a swing that leads rather down', [200, 2, 3], rest.right, 'right'],
  ['with a swing towards the edge that it is at', [10, -2], hidden.left, 'left'],
  ['flung away', [200, -12, 1], hidden.left, 'left'],
] as const)('let go %s, the button comes to rest', (_, [x, across, along], end, side) => {
  const place = start()
  drop(place, x, across, along)
  expect([Math.round(place.x.place), place.position.state]).toEqual([end, side])
})

test('it glides on upwards, and stays on the screen', () => {
  const place = start()
  expect(place.y.place).toBe(88)
  drop(place, 300, 0, -0.5)
  const { place: y } = place.y
  // Let go at 400 pixels a second upwards, it rises more than 42 above its 88.
  expect(y).toBeGreaterThan(130)
  drop(place, 300, 0, -50)
  expect(place.y.place).toBeCloseTo(height - 20 - 52)
  drop(place, 300, 0, 50)
  expect(place.y.place).toBeCloseTo(26)
})

test('scrolling puts it aside until half a second after the end', () => {
  const place = start()
  place.onStartScroll()
  vi.advanceTimersByTime(250)
  expect(place.x.place).toBe(hidden.right)
  place.onEndScroll()
  vi.advanceTimersByTime(400)
  place.onStartScroll()
  // 800 ms after the first end, the return would be long due; the second scroll has called it off.
  vi.advanceTimersByTime(400)
  place.onEndScroll()
  expect(place.x.place).toBe(hidden.right)
  // Half a second of waiting and 250 ms for the way back.
  vi.advanceTimersByTime(750)
  expect(place.x.place).toBe(rest.right)
})

test('what the buyer puts aside stays there until it is tapped', () => {
  const place = start()
  drop(place, hidden.left)
  place.onStartScroll()
  place.onEndScroll()
  vi.runAllTimers()
  // Scrolling neither moves it nor brings it back after its end.
  expect(place.x.place).toBe(hidden.left)
  place.comeBack()
  vi.runAllTimers()
  place.onStartScroll()
  place.onEndScroll()
  vi.runAllTimers()
  expect(place.x.place).toBe(rest.left)
})

test('a finger takes it over on its way', () => {
  const place = start()
  place.onStartScroll()
  vi.advanceTimersByTime(125)
  // 125 of 250 ms, so (320 + 372) / 2 = 346.
  const halfway = (rest.right + hidden.right) / 2
  expect(place.x.place).toBeCloseTo(halfway)
  place.onButtonPanStart()
  place.onButtonPanUpdate({ x: -10, y: 0 })
  // Were the old movement still running, it would carry the button on to 372 instead of leaving it
  // at 336.
  vi.runAllTimers()
  expect(place.x.place).toBeCloseTo(halfway - 10)
})

test('the menu gets its room, and another screen keeps the side', () => {
  const place = start()
  drop(place, 10, 0, -50)
  place.makeRoom(204)
  vi.runAllTimers()
  expect(place.y.place).toBe(height - 20 - 204 - 84)
  place.setScreen({ width: 800, height: 400, top: 20, bottom: 10 }, 0)
  // The height keeps its share of the screen: 492 of 800 becomes 246 of 400.
  expect([place.x.place, place.y.place]).toEqual([rest.left, 246])
})
