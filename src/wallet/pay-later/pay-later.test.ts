/*
 * Checks the pure calculations of pay-later, the bounds of a limit and the months of the
 * statements, without any page or server.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { limitsOf } from './limits'
import { statementMonths } from './statement-months'

// Only the listed members are compared, so `step` isn't checked here. In the third row a present
// limit of 900,000 is cut to the maximum of 800,000.
test.each([
  [{}, undefined, { min: 50_000, max: 2_000_000, proposed: 1_000_000 }],
  [{ defaultLimit: 500_000.5, maxLimit: 3_000_000 }, undefined, { min: 500_000, proposed: 500_000 }],
  [{ defaultLimit: 500_000, maxLimit: 800_000 }, 900_000, { proposed: 800_000 }],
  [{ defaultLimit: 500_000, maxLimit: 400_000 }, undefined, { min: 500_000, max: 500_000 }],
])('%o with the limit %s', (company, present, limits) =>
  expect(limitsOf(company, present)).toMatchObject(limits),
)

test('statements reach from the first month of the employer to the last', () => {
  const company = { minDate: '2024-11-30', maxDate: '2025-01-31' }
  expect(statementMonths(company)).toEqual(['202501', '202412', '202411'])
  // Without dates the range ends in the month before now: January 2023 gives month 0, which rolls
  // back to December 2022, and it starts at 202209.
  expect(statementMonths({}, DateTime.local(2023, 1, 31))).toEqual(['202212', '202211', '202210', '202209'])
})
