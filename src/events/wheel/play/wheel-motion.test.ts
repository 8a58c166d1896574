/*
 * Checks the disc's motion without a screen or a clock: a helper makes a wheel that counts what it
 * is told, and moves its time on frame by frame. The spins are tried with quick and slow frames,
 * since the end must not depend on them. The other tests cover a late answer, a dragging finger
 * and the direction of a release.
 */
import { expect, test } from 'vitest'
import { speedAlongRim, WheelMotion } from './wheel-motion'

function newWheel(sectors = 8) {
  const told = { ticks: 0, backwards: 0, rests: 0 }
  const wheel = new WheelMotion({
    sectors,
    onTurn: () => {},
    onTicks: (count, isClockwise) => {
      told.ticks += count
      if (!isClockwise) told.backwards += count
    },
    onRest: () => {
      told.rests++
    },
  })
  // Stops early once the wheel rests, so a generous number of seconds costs nothing.
  const run = (seconds: number, frame = 1 / 60) => {
    for (let passed = 0; passed < seconds && wheel.isSpinning; passed += frame) wheel.advance(frame)
  }
  return { wheel, told, run }
}

/**
 * Edges lie half a sector off the middles, hence the 0.5. Counting only the ends is enough because
 * a spin never changes its way.
 */
const edgesWithin = (from: number, to: number, sectors: number) =>
  Math.abs(
    Math.floor((to / (2 * Math.PI)) * sectors + 0.5) - Math.floor((from / (2 * Math.PI)) * sectors + 0.5),
  )

const modulo = (value: number) => ((value % 1) + 1) % 1

test.each([
  ['tapped, at 60 frames a second', 8, 3, (wheel: WheelMotion) => wheel.windUp(), 1 / 60],
  ['flung, at 10 frames a second', 6, 5, (wheel: WheelMotion) => wheel.fling(5000), 0.1],
  ['flung back, with stalls of half a second', 10, 0, (wheel: WheelMotion) => wheel.fling(-500), 0.5],
])('rests well inside its sector, with a tick for each edge: %s', (_, sectors, sector, start, frame) => {
  const { wheel, told, run } = newWheel(sectors)
  // The resting place is random within the sector, and each round starts where the last one ended.
  for (let round = 1; round <= 20; round++) {
    const from = wheel.angle
    told.ticks = 0
    start(wheel)
    run(1, frame)
    // After one second all three spins are still slowing down, so the target is known before the
    // steady stretch begins.
    wheel.stopAt(sector)
    run(60, frame)
    expect(told.rests).toBe(round)
    expect(wheel.sector).toBe(sector)
    // How far from the sector's middle it rests, as a share of a sector from -0.5 to 0.5. With
    // sector 3 of 8, an angle of -2.9 sectors gives 0.1, which is 4.5 degrees.
    const offMiddle = modulo((wheel.angle * sectors) / (2 * Math.PI) + sector + 0.5) - 0.5
    // The motion keeps 3 degrees from each edge; the hundredth less is for rounding. With 8
    // sectors the limit is 19.51 degrees.
    expect(Math.abs(offMiddle) * (360 / sectors)).toBeLessThanOrEqual(180 / sectors - 2.99)
    expect(told.ticks).toBe(edgesWithin(from, wheel.angle, sectors))
  }
})

test('turns steadily for as long as the answer takes, and brakes a second after it', () => {
  const { wheel, told, run } = newWheel()
  wheel.windUp()
  run(100)
  const before = wheel.angle
  run(1)
  // Four radians a second, give or take half a radian, which leaves room for one frame more.
  expect(wheel.angle - before).toBeCloseTo(4, 0)
  wheel.stopAt(2)
  // Another answer, or another finger, changes nothing any more.
  wheel.stopAt(5)
  wheel.turnBy(1)
  expect(wheel.fling(2000)).toBe(false)
  // One steady second and at most about 6.3 seconds of braking, for a way of less than two turns.
  run(12)
  expect([told.rests, wheel.sector]).toEqual([1, 2])
})

test('follows a finger, past the top as well', () => {
  const { wheel, told } = newWheel()
  // One radian back in all. With 8 sectors the first edge comes at about 0.39 and the second at
  // 1.18, so just one passes.
  for (let step = 0; step < 10; step++) wheel.turnBy(-0.1)
  expect(told).toMatchObject({ ticks: 1, backwards: 1 })
  expect(wheel.sector).toBe(1)
  // Exactly the limit still counts as too slow.
  expect(wheel.fling(300)).toBe(false)
  wheel.reset()
  expect([wheel.angle, told.ticks]).toEqual([0, 1])
})

test.each([
  ['over the top to the right', { x: 1, y: -90 }, { x: 800, y: 0 }, 400],
  ['down on the right', { x: 90, y: 1 }, { x: 0, y: 800 }, 400],
  ['under the middle to the right', { x: -1, y: 90 }, { x: 800, y: 0 }, -400],
  ['up on the left', { x: -90, y: 1 }, { x: 0, y: -800 }, 400],
])('a finger that leaves %s', (_, place, velocity, speed) => {
  expect(speedAlongRim(place, velocity)).toBe(speed)
})
