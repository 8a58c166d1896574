import { DateTime } from '@/platform/format/date-time'
import type { ReferralBuyerVoucher } from './buyer-voucher'

export type VoucherState = 'comingSoon' | 'running' | 'expired'

interface VoucherTime {
  state: VoucherState
  /** Stands in the card's corner. */
  tag?: string
  title: string
  /** May hold simple HTML. */
  value: string
  /** The last days are counted. */
  isUrgent: boolean
}

/** What a card tells of the time in which its voucher counts. One without a date has no limit there. */
export function getVoucherTime(voucher: ReferralBuyerVoucher, now = Date.now()): VoucherTime {
  const { startsAt = Number.NEGATIVE_INFINITY, endsAt = Number.POSITIVE_INFINITY } = voucher
  const { labelEndDate: title, valueEndDate: value } = voucher
  if (startsAt * 1000 >= now)
    return {
      state: 'comingSoon',
      tag: 'Sắp áp dụng',
      title: 'Bắt đầu từ ',
      value: new DateTime(startsAt * 1000).format('HH:mm d/M/yyyy'),
      isUrgent: false,
    }
  const left = endsAt * 1000 - now
  if (left < 0) return { state: 'expired', tag: 'Hết hạn', title, value, isUrgent: false }
  if (left >= 7 * day) return { state: 'running', title, value, isUrgent: false }
  return { state: 'running', tag: 'Sắp hết hạn', title, value: `Chỉ còn ${timeLeft(left)}`, isUrgent: true }
}

function timeLeft(left: number): string {
  if (left < hour) return `${Math.max(Math.floor(left / minute), 1)} phút`
  if (left < day) return `${Math.floor(left / hour)} giờ`
  return `${Math.floor(left / day)} ngày`
}

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour
