/*
 * Checks the wheel's movement twice over: the angles as plain numbers, and the controller with
 * real animations on a bare element, whose ends are forced instead of awaited.
 */
import { expect, test } from 'vitest'
import { LuckyWheelController, restingAngle, stoppingAngle } from './lucky-wheel-controller'

const part = Math.PI / 4

test('rests inside the part that was drawn, and comes there without a jump or a jerk', () => {
  for (const random of [0, 0.5, 0.999]) {
    const rest = restingAngle(3, 8, random)
    // Turns the resting angle back into a place on the wheel. For part 3 of 8 and a random of 0
    // the wheel rests at 5 parts, so 8 - 5 = 3 is pointed at; with 0.999 it rests at about 5.45,
    // which gives 2.55.
    const pointed = (8 * part - (rest % (8 * part))) / part
    expect(pointed).toBeGreaterThan(2.5)
    expect(pointed).toBeLessThanOrEqual(3)

    expect(stoppingAngle(0, rest)).toBe(0)
    expect(stoppingAngle(1, rest)).toBeCloseTo(8 * Math.PI + rest)
    // Four turns in two seconds are what it comes with.
    const speed = (stoppingAngle(0.001, 0) - stoppingAngle(0, 0)) / 0.004
    expect(speed).toBeCloseTo(4 * Math.PI, 1)
    expect((stoppingAngle(1, rest) - stoppingAngle(0.999, rest)) / 0.004).toBeCloseTo(0, 1)
  }
})

test('turns until it is stopped, and runs out from a whole turn on', async () => {
  const face = document.body.appendChild(document.createElement('div'))
  const wheel = new LuckyWheelController()
  wheel.attach(face)
  wheel.start()
  const [cruise] = face.getAnimations()
  await cruise?.ready

  // A part that doesn't exist is refused without touching the cruise, so the next call can still
  // stop it.
  expect(await wheel.stop(8, 8)).toBe(false)
  const resting = wheel.stop(3, 8)
  expect(await wheel.stop(4, 8)).toBe(false)
  const [, last] = face.getAnimations()
  // Both animations start a whole number of 2000 ms rounds apart, so the face is at angle 0 at the
  // change.
  const turns = (Number(last?.startTime) - Number(cruise?.startTime)) / 2000
  expect(turns).toBeCloseTo(Math.round(turns), 6)

  last?.finish()
  expect(await resting).toBe(true)
  // The matrix holds the cosine and sine of the angle; atan2 gives it between -π and π, and the
  // next line lifts it to 0 up to a full turn.
  const { a, b } = new DOMMatrix(getComputedStyle(face).transform)
  const angle = (Math.atan2(b, a) + 2 * Math.PI) % (2 * Math.PI)
  expect(angle).toBeGreaterThanOrEqual(5 * part - 0.001)
  expect(angle).toBeLessThan(5.5 * part)

  wheel.reset()
  expect(face.getAnimations()).toEqual([])
  face.remove()
})

test('a wheel that is reset while it runs out never comes to rest', async () => {
  const face = document.body.appendChild(document.createElement('div'))
  const wheel = new LuckyWheelController()
  wheel.attach(face)
  wheel.start()
  await face.getAnimations()[0]?.ready
  const resting = wheel.stop(1, 8)
  // The cruise was ready already, so stop() gets past its first wait, finds that its animation is
  // no longer the current one, and gives up.
  wheel.reset()
  expect(await resting).toBe(false)
  expect(face.getAnimations()).toEqual([])
  face.remove()
})
