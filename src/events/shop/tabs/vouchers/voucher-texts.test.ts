/*
 * Checks the texts for a voucher's validity and offer against a fixed `now`, so the machine's
 * clock plays no part. Dates are expected through timeText itself, which leaves their format
 * unchecked here.
 */
import { expect, test } from 'vitest'
import { ShopVoucher } from './voucher-api'
import { offerOf, timeText, validityOf } from './voucher-texts'

const [hour, day] = [3600, 86_400]
const now = 1_700_000_000

test.each([
  ['3 days and 5 hours', 3 * day + 5 * hour, 'Chỉ còn 3 ngày'],
  ['just below a day', day - 60, 'Chỉ còn 23 giờ'],
  ['59 minutes', 59 * 60, 'Chỉ còn 59 phút'],
  ['half a minute', 30, 'Chỉ còn 1 phút'],
  ['a week', 7 * day, timeText(now + 7 * day)],
  ['ended 5 hours ago', -5 * hour, timeText(now - 5 * hour)],
])('a voucher with %s left', (_, left, text) => {
  // The voucher's times are in seconds, but the second argument is in milliseconds, hence the
  // factor.
  const validity = validityOf({ startTime: now - 30 * day, endTime: now + left }, now * 1000)
  expect(validity).toEqual({ label: 'HSD', text, isUrgent: left > 0 && left < 7 * day })
})

test('one that hasn’t begun tells when it does', () => {
  // The start, 60 seconds ahead, goes before the end, which is less than a week away and would
  // otherwise be urgent.
  const validity = validityOf({ startTime: now + 60, endTime: now + day }, now * 1000)
  expect(validity).toEqual({ label: 'Bắt đầu từ', text: timeText(now + 60), isUrgent: false })
})

test.each([
  [{ value: 10, isPercent: true, mostValue: 50_000, minOrder: 199_000 }, 'Giảm 10% tối đa 50K đơn từ 199K'],
  [{ value: 10, isPercent: true, minOrder: 199_000 }, 'Giảm 10% đơn từ 199K'],
  [{ value: 1_500_000, minOrder: 0 }, 'Giảm 1,5Tr đơn từ 0đ'],
])('%j is offered as "%s"', (voucher, text) => expect(offerOf(ShopVoucher.make(voucher))).toBe(text))
