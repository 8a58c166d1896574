/*
 * Checks the suggested amounts and the reasons for refusing an amount, each with a table of cases.
 */
import { expect, test } from 'vitest'
import { faultInAmount, suggestedWithdrawals } from './amount-rules'

// 5 is padded to 50_000, 500_000 and 5_000_000; eight digits need at least three typed. 3000 would
// give 30_000_000 there, which is above 20_000_000.
test.each([
  [0, [10_000, 20_000, 50_000, 100_000]],
  [5, [50_000, 500_000, 5_000_000, undefined]],
  [123, [undefined, 123_000, 1_230_000, 12_300_000]],
  [250, [undefined, 250_000, 2_500_000, undefined]],
  [3000, [undefined, undefined, 3_000_000, undefined]],
])('who types %i may mean these', (amount, suggested) => {
  expect(suggestedWithdrawals(amount)).toEqual(suggested)
})

/**
 * 300_000 are left of the total, so 300_001 breaks only that limit. `minLimit` is below the fixed
 * 10_000 and changes nothing.
 */
const limits = { minLimit: 5000, transLimit: 500_000, totalLimit: 900_000, totalAmountUsed: 600_000 }

test.each([
  [9_999, 'tối thiểu 10.000đ', false],
  [1_000_001, 'lớn hơn số dư', false],
  [500_001, 'một lần giao dịch', true],
  [300_001, 'Vượt quá hạn mức', true],
])('%i can’t be withdrawn', (amount, message, isLimit) => {
  expect(faultInAmount({ amount, balance: 1_000_000, limits })).toEqual({
    message: expect.stringContaining(message),
    isLimit,
  })
})

test('the whole balance can be withdrawn where no limits are known', () => {
  expect(faultInAmount({ amount: 1_000_000, balance: 1_000_000 })).toBeUndefined()
})
