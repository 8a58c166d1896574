import { DateTime } from '@/platform/format/date-time'
import { shortMoney } from '../../base/short-amounts'
import type { ShopVoucher } from './voucher-api'

/** What a voucher is worth, and for which orders. */
export function offerOf({ value, isPercent, mostValue, minOrder }: ShopVoucher): string {
  const most = isPercent && mostValue > 0 ? ` tối đa ${shortMoney(mostValue)}` : ''
  return `Giảm ${isPercent ? `${value}%` : shortMoney(value)}${most} đơn từ ${shortMoney(minOrder)}`
}

interface Validity {
  label: 'HSD' | 'Bắt đầu từ'
  text: string
  /** It ends within a week. */
  isUrgent: boolean
}

/** From when a voucher is valid, or for how long it still is. Times in milliseconds. */
export function validityOf(
  { startTime = 0, endTime }: Pick<ShopVoucher, 'startTime' | 'endTime'>,
  now = Date.now(),
): Validity | undefined {
  if (startTime * 1000 >= now) return { label: 'Bắt đầu từ', text: timeText(startTime), isUrgent: false }
  if (endTime === undefined) return undefined
  const left = endTime * 1000 - now
  if (left < 0 || left >= 7 * DAY) return { label: 'HSD', text: timeText(endTime), isUrgent: false }
  const [unit, name] = left >= DAY ? [DAY, 'ngày'] : left >= HOUR ? [HOUR, 'giờ'] : [MINUTE, 'phút']
  const text = `Chỉ còn ${Math.max(Math.floor(left / unit), 1)} ${name}`
  return { label: 'HSD', text, isUrgent: true }
}

/** For seconds since 1970. */
export const timeText = (seconds: number): string => new DateTime(seconds * 1000).format('HH:mm d/M/yyyy')

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
