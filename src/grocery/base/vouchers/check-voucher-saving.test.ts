/*
 * Runs the voucher check over a table of cases, each with a section, a voucher and the seconds
 * elapsed. The sections and vouchers go through the same readers as a server's JSON, so numbers
 * and flags stand there as text and absent fields take their defaults.
 */
import { expect, test } from 'vitest'
import type { JsonObject } from '@/platform/json/json-object'
import { checkVoucherSaving } from './check-voucher-saving'
import { VoucherCampaignEntity, VoucherCampaignSection } from './voucher-campaign-section'

/**
 * With 125 seconds, nothing elapsed gives floor(125 / 60) = 2 minutes, 80 elapsed leave 45
 * seconds, and 125 leave 0, which lifts the wait.
 */
const wait = { message_snackbar: 'Còn {time} nữa', timestamp_remain: '125' }
const ended = { is_countdown_save_voucher: '1', ending_message: 'Đã hết hạn', timestamp_remain: '0' }
const told = { message_snackbar: 'Chỉ dành cho bạn mới' }

test.for<[string, JsonObject, JsonObject, number, string | true]>([
  ['nothing holds it', {}, {}, 0, true],
  ['a wait in minutes', { snackbar: wait }, {}, 0, 'Còn 2 phút nữa'],
  ['a wait in seconds', { snackbar: wait }, {}, 80, 'Còn 45 giây nữa'],
  ['the wait is over', { snackbar: wait }, {}, 125, true],
  ['a notice without a time', { snackbar: told }, {}, 9999, 'Chỉ dành cho bạn mới'],
  [
    'a wait whose words name no time',
    { snackbar: { ...told, timestamp_remain: '9' } },
    {},
    0,
    'Chỉ dành cho bạn mới',
  ],
  ['the voucher has its own notice', { snackbar: wait }, { snackbar: told }, 0, 'Chỉ dành cho bạn mới'],
  ['the campaign has ended, whatever the voucher', ended, { snackbar: told }, 0, 'Đã hết hạn'],
  ['it has ended, but nobody counts', { ...ended, is_countdown_save_voucher: '0' }, {}, 0, true],
])('%s', ([, section, voucher, elapsed, expected]) => {
  const check = checkVoucherSaving(
    VoucherCampaignSection.read(section),
    VoucherCampaignEntity.read(voucher),
    elapsed,
  )
  // Gives `true` when saving is allowed and the notice's text otherwise, so one column can expect
  // either.
  expect(check.isAble || check.notice.message).toBe(expected)
})
