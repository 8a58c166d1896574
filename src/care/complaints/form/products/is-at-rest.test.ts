/*
 * Checks both edges of the working day, whose first and last minute still count as work, and two
 * kinds of days off.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { isAtRest } from './is-at-rest'

// The holiday falls on a Monday, so the weekend can't explain its result.
test.each([
  ['on a Wednesday at 07:59', '2023-11-22T07:59:00+07:00', true],
  ['at 08:00', '2023-11-22T08:00:00+07:00', false],
  ['at 17:30', '2023-11-22T17:30:00+07:00', false],
  ['at 17:31', '2023-11-22T17:31:00+07:00', true],
  ['on a Saturday', '2023-11-25T10:00:00+07:00', true],
  ['on a holiday', '2024-09-02T10:00:00+07:00', true],
])('%s', (_, moment, expected) => {
  expect(isAtRest(new DateTime(Date.parse(moment)))).toBe(expected)
})
