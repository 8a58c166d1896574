/*
 * Checks the label for percentages, whole and broken thousands, and a value that is not a number.
 */
import { expect, test } from 'vitest'
import { voucherText } from './voucher-text'

test.for([
  [true, '10', 'Giảm 10%'],
  [false, '20000', 'Giảm 20k'],
  [false, '12500', 'Giảm 12.5k'],
  [false, 'nhiều', 'Giảm 0k'],
] as const)('a voucher (in percent: %s) of %s reads %s', ([isPercent, value, text]) => {
  expect(voucherText({ isPercent, value })).toBe(text)
})
