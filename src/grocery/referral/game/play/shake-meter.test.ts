/*
 * Runs ShakeMeter on made-up sine movements with a little noise, to check that the time needed to
 * win stays within the same bounds whether a phone reports 60 or 20 times a second.
 */
import { expect, test } from 'vitest'
import { ShakeMeter } from './shake-meter'

/** For how many seconds a phone has to be moved until 51 sharp movements were counted; 30 are the most. */
function secondsToWin(readings: number, { strength, perSecond }: { strength: number; perSecond: number }) {
  const meter = new ShakeMeter()
  let count = 0
  for (let at = 0; at < 30 * readings; at++) {
    const seconds = at / readings
    const swing = strength * Math.sin(2 * Math.PI * perSecond * seconds)
    const noise = 0.2 * Math.sin(at * 7)
    if (meter.read([noise, swing + noise, 9.8], seconds * 1000)) count++
    // The 51st count ends the run. With one count at most in 200 milliseconds, that takes 50 full
    // windows before it, so at least 10 seconds.
    if (count > 50) return seconds
  }
  return Number.POSITIVE_INFINITY
}

test.each([60, 20])('with %d readings a second', (readings) => {
  const gentle = secondsToWin(readings, { strength: 4, perSecond: 2 })
  const hard = secondsToWin(readings, { strength: 30, perSecond: 5 })
  // Noise alone swings by at most 0.4 between two readings, well under the limit of 2.
  expect(secondsToWin(readings, { strength: 0, perSecond: 1 })).toBe(Number.POSITIVE_INFINITY)
  expect(gentle).toBeGreaterThan(9)
  expect(gentle).toBeLessThan(12)
  expect(hard).toBeGreaterThan(5)
  expect(hard).toBeLessThan(12)
})
