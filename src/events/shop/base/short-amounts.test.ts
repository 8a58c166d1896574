/*
 * Checks four ways of writing amounts briefly, each row giving the function, the amount and the
 * text expected.
 */
import { expect, test } from 'vitest'
import { compactCount, shortCount, shortMoney, wholeCount } from './short-amounts'

// Near a limit the functions differ: 999999 is cut to "999,9K" by `shortCount` but rounded up to 1
// Tr by `compactCount`, and `shortMoney` writes 1234500 in full.
test.each([
  [shortCount, 999, '999'],
  [shortCount, 1050, '1K'],
  [shortCount, 1250, '1,2K'],
  [shortCount, 999_999, '999,9K'],
  [shortCount, 2_560_000, '2,5Tr'],
  [shortCount, 12_345_678, '12,3Tr'],
  [wholeCount, 999, '999'],
  [wholeCount, 1999, '1K'],
  [wholeCount, 2_500_000, '2Tr'],
  [wholeCount, 1_000_000_000, '1 Tỷ'],
  [compactCount, 999, '999'],
  [compactCount, 1234, '1,2\u00a0N'],
  [compactCount, 9999, '10\u00a0N'],
  [compactCount, 999_999, '1\u00a0Tr'],
  [shortMoney, 5000, '5K'],
  [shortMoney, 1_000_000, '1Tr'],
  [shortMoney, 2_250_000, '2,25Tr'],
  [shortMoney, 1_500_000_000, '1,5 Tỷ đồng'],
  [shortMoney, 1_234_500, '1.234.500đ'],
  [shortMoney, 500, '500đ'],
])('%o writes %d as "%s"', (write, amount, text) => expect(write(amount)).toBe(text))
