/*
 * Shortens a voucher's value to a label. Amounts are counted in thousands, and unreadable ones
 * come out as 0.
 */
import { readInt } from '@/platform/json/readers'
import type { Voucher } from './home-api'

/** "Giảm 10%", "Giảm 20k" or "Giảm 12.5k". */
export function voucherText({ isPercent, value }: Voucher): string {
  if (isPercent) return `Giảm ${value}%`
  const thousands = readInt(value) / 1000
  return `Giảm ${Number.isInteger(thousands) ? thousands : thousands.toFixed(1)}k`
}
