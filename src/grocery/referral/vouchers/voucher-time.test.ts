/*
 * Tries `getVoucherTime` at a fixed moment, so that no result hangs on the clock. Each row gives
 * start and end in hours from that moment, then the state, tag, title and value expected.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { ReferralBuyerVoucher } from './buyer-voucher'
import { getVoucherTime } from './voucher-time'

const now = DateTime.local(2026, 10, 12, 9, 5).epoch
/**
 * Turns hours from `now` into the server's seconds, as text: 1 lies 3600 seconds ahead, -0.1 lies
 * 360 back. Rounding keeps 40 / 3600 hours at a whole 40 seconds.
 */
const seconds = (hours: number) => String(now / 1000 + Math.round(hours * 3600))

test.each([
  ['in an hour', { starts: 1, ends: 99 }, 'comingSoon', 'Sắp áp dụng', 'Bắt đầu từ ', '10:05 12/10/2026'],
  ['just now', { starts: 0, ends: 99 }, 'comingSoon', 'Sắp áp dụng', 'Bắt đầu từ ', '09:05 12/10/2026'],
  ['seven days left', { ends: 168 }, 'running', undefined, 'Hạn dùng:', '<b>ngày cuối</b>'],
  ['hardly seven days left', { ends: 167.9 }, 'running', 'Sắp hết hạn', 'Hạn dùng:', 'Chỉ còn 6 ngày'],
  ['30 hours left', { ends: 30 }, 'running', 'Sắp hết hạn', 'Hạn dùng:', 'Chỉ còn 1 ngày'],
  ['5 hours left', { ends: 5 }, 'running', 'Sắp hết hạn', 'Hạn dùng:', 'Chỉ còn 5 giờ'],
  ['40 seconds left', { ends: 40 / 3600 }, 'running', 'Sắp hết hạn', 'Hạn dùng:', 'Chỉ còn 1 phút'],
  ['over', { ends: -0.1 }, 'expired', 'Hết hạn', 'Hạn dùng:', '<b>ngày cuối</b>'],
  ['without an end', {}, 'running', undefined, 'Hạn dùng:', '<b>ngày cuối</b>'],
])('%s', (_, { starts = -9, ends }: { starts?: number; ends?: number }, state, tag, title, value) => {
  // Without `starts` the voucher began nine hours ago. Without `ends` an empty text is sent, which
  // has to be read as no end.
  const voucher = ReferralBuyerVoucher.read({
    start_date_timestamp: seconds(starts),
    end_date_timestamp: ends === undefined ? '' : seconds(ends),
    label_end_date: 'Hạn dùng:',
    value_end_date: '<b>ngày cuối</b>',
  })
  expect(getVoucherTime(voucher, now)).toMatchObject({ state, title, value })
  // Compared on its own because a voucher with seven days or more left has no `tag` property,
  // which `toBe(undefined)` accepts.
  expect(getVoucherTime(voucher, now).tag).toBe(tag)
})
