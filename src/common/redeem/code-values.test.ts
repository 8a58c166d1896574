/*
 * Pins the short texts for amounts at the borders between units, and which field of a code its
 * value is read from.
 */
import { expect, test } from 'vitest'
import { codeValue, formatCurrencyToMoney } from './code-values'
import { RedeemCode } from './redeem-code'

// Thousands are rounded to whole ones: 1500 gives 2K, and 999999 stays in that branch as 1000K.
// Millions keep one decimal.
test.each([
  [0, '0Đ'],
  [500, '500Đ'],
  [1500, '2K'],
  [999_999, '1000K'],
  [1_000_000, '1Tr'],
  [1_500_000, '1.5Tr'],
  [2_000_000_000, '2 Tỷ'],
])('%s đồng read %j in a title', (amount, text) => {
  expect(formatCurrencyToMoney(amount)).toBe(text)
})

test('a code is worth money, or a share', () => {
  const code = { amount: 20_000, percent: 12.5 }
  expect(codeValue(RedeemCode.make(code))).toBe('20000')
  expect(codeValue(RedeemCode.make({ ...code, cashbackType: 'percent' }))).toBe('12.5%')
})
