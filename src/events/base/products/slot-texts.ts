import { DateTime } from '@/platform/format/date-time'
import type { SaleSession, SaleSlot } from './sale-records'

const DAY = 86_400_000

/** What the tab of a sale's slot is called: whether it sells, or on which day it will. */
export function slotTitle(slot: SaleSlot, { slots, currentSlot }: SaleSession, isDaily = false): string {
  const start = DateTime.parse(slot.start)
  if (!start) return ''
  if (!isDaily && currentSlot !== '' && slots[0] === slot) return 'Đang bán'
  // The service tells the country's time, wherever the phone is.
  const today = new DateTime(Date.now() + 7 * 3_600_000, { isUtc: true })
  const dayOf = ({ year, month, day }: DateTime) => DateTime.utc(year, month, day).epoch / DAY
  const days = dayOf(start) - dayOf(today)
  if (days <= 0) return isDaily ? 'Hôm nay' : 'Sắp bán'
  return ['Ngày mai', 'Ngày mốt'][days - 1] ?? start.format('d/M')
}

/** When a slot begins: "09:00". */
export const slotTime = ({ start }: SaleSlot): string => (start.length < 8 ? start : start.slice(-8, -3))
