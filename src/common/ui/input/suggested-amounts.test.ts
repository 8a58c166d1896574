/*
 * Checks that suggestedAmounts cuts or pads the typed digits to five, six and seven, with fixed
 * amounts for 0.
 */
import { expect, test } from 'vitest'
import { suggestedAmounts } from './suggested-amounts'

test.each([
  [0, [50_000, 100_000, 200_000, 300_000, 500_000, 1_000_000]],
  [5, [50_000, 500_000, 5_000_000]],
  [12, [12_000, 120_000, 1_200_000]],
  [150_000, [15_000, 150_000, 1_500_000]],
  [99_999_999, [99_999, 999_999, 9_999_999]],
])('for %d', (typed, amounts) => {
  expect(suggestedAmounts(typed)).toEqual(amounts)
})
