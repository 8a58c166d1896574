/*
 * Checks the ranges against fixed days, so no result depends on the day of the run.
 */
import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { cardYears, dayRanges } from './date-ranges'

test('cards name no year after 2099 by two digits', () => {
  const in2026 = new CalendarDay(2026, 1, 1)
  expect(cardYears('expiry', in2026)).toEqual([26, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36])
  // From 2026 - 20 = 2006 to min(2105, 2099) makes 94 years.
  const issued = cardYears('issue', in2026)
  expect([issued[0], issued.at(-1), issued.length]).toEqual([6, 99, 94])
})

test('who has a wallet is thirteen at least', () => {
  const { last } = dayRanges.birthday(new CalendarDay(2025, 6, 15))
  expect(String(last)).toBe('2012-06-15')
})
