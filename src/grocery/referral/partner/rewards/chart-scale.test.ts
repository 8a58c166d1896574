/*
 * Checks the scale for no bars, for tiny values and for values in the thousands.
 */
import { expect, test } from 'vitest'
import { chartScale } from './chart-scale'

// For 48 and 7, the top is 48 * 1.25 = 60; a fifth is 12, so the step becomes 20.
test.each([
  { values: [], top: 1, steps: [0, 1] },
  { values: [1], top: 1.25, steps: [0, 1] },
  { values: [48, 7], top: 60, steps: [0, 20, 40, 60] },
  { values: [1240, 860], top: 1550, steps: [0, 500, 1000, 1500] },
  { values: [8000], top: 10_000, steps: [0, 2000, 4000, 6000, 8000, 10_000] },
])('bars of $values stand before the lines $steps', ({ values, ...scale }) => {
  expect(chartScale(values)).toEqual(scale)
})
