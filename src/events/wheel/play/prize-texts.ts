import { DateTime } from '@/platform/format/date-time'
import type { Prize } from '../base/wheel-records'

/** "9h05 hôm nay", "23h59 ngày mai" or "14h00 03/02/2021", of seconds since 1970. */
export function dayAndTime(seconds: number, now = DateTime.now()): string {
  const date = new DateTime(seconds * 1000)
  const tomorrow = DateTime.local(now.year, now.month, now.day + 1)
  const day = [now, tomorrow].findIndex((other) => other.format('yyyyMMdd') === date.format('yyyyMMdd'))
  return date.format(`H'h'mm ${["'hôm nay'", "'ngày mai'"][day] ?? 'dd/MM/yyyy'}`)
}

/** Until when a voucher holds, or when it does; in short without year. */
export function voucherDate({ voucherType, voucherEndAt }: Prize, { isShort = false } = {}): string {
  const date = new DateTime(voucherEndAt * 1000)
  if (voucherType === 1) return date.format('HH:mm dd/MM/yyyy')
  if (voucherType === 2) return date.format(isShort ? 'dd.MM' : 'dd/MM/yyyy')
  return ''
}
