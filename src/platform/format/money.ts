import { round } from './number'

// Making a format is slow, so everyone shares this one.
export const CURRENCY_FORMAT = new Intl.NumberFormat('vi-VN', { maximumFractionDigits: 0 })

/** "1.234.567", rounded; empty for an absent amount. */
export function formatCurrency(amount?: number | null): string {
  // Rounded by hand, because the format writes -0.4 as "-0".
  return amount === undefined || amount === null ? '' : CURRENCY_FORMAT.format(round(amount))
}

/** "1.234.567đ"; empty for an absent amount. */
export function formatCurrencyD(amount?: number | null): string {
  const text = formatCurrency(amount)
  return text && `${text}đ`
}

/** An amount in thousands, cut to whole ones: 1234.5 gives "1.234K". */
export function formatCurrencyK(thousands: number): string {
  const withoutLastGroup = formatCurrency(thousands * 1000).slice(0, -4)
  return `${withoutLastGroup || '0'}K`
}

/** A price in đồng, rounded up to thousands: 25500 gives "26K", 1234567 gives "1.235K". */
export function convertPriceToString(price?: number | null): string {
  if (price === undefined || price === null) return ''
  const thousands = Math.ceil(price / 1000)
  if (thousands <= 1000) return `${thousands}K`
  return `${Math.floor(thousands / 1000)}.${String(thousands % 1000).padStart(3, '0')}K`
}

/** Thousands of đồng to đồng. */
export function normalizePrice(thousands: number): number {
  return thousands * 1000
}

/** An amount that a service sends as text, with up to three decimals: "1234.5" gives "1.234,5đ", an empty one "0đ". */
export function formatAmountText(text: string): string {
  const amount = Number(text)
  return Number.isFinite(amount) ? `${decimals.format(amount)}đ` : ''
}

const decimals = new Intl.NumberFormat('vi-VN', { maximumFractionDigits: 3 })
