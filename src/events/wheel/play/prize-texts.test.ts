/*
 * Checks how prize dates are worded, in local time so that the results hold in any time zone.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { Prize } from '../base/wheel-records'
import { dayAndTime, voucherDate } from './prize-texts'

const seconds = (...parts: Parameters<typeof DateTime.local>) => DateTime.local(...parts).epoch / 1000

// Now is noon on 31 January: 9h05 has passed but is still today, and tomorrow crosses into
// February.
test.each([
  [seconds(2021, 1, 31, 9, 5), '9h05 hôm nay'],
  [seconds(2021, 2, 1, 23, 59), '23h59 ngày mai'],
  [seconds(2021, 2, 3, 14), '14h00 03/02/2021'],
])('a slot’s end is told by the day: %s', (end, text) => {
  expect(dayAndTime(end, DateTime.local(2021, 1, 31, 12))).toBe(text)
})

// Only type 2 has a shorter form.
test.each([
  [1, '09:05 03/02/2021', '09:05 03/02/2021'],
  [2, '03/02/2021', '03.02'],
  [undefined, '', ''],
])('a voucher of type %s tells its date', (voucherType, long, short) => {
  const prize = Prize.make({ voucherType, voucherEndAt: seconds(2021, 2, 3, 9, 5) })
  expect([voucherDate(prize), voucherDate(prize, { isShort: true })]).toEqual([long, short])
})
