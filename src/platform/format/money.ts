import { round } from './number'

/** The digits of a whole number in groups: "1234567" gives "1.234.567". */
export const groupDigits = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, '.')

/** "1.234.567", rounded; empty for an absent amount. */
export function formatCurrency(amount?: number | null): string {
  return amount === undefined || amount === null ? '' : groupDigits(String(round(amount)))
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
  if (!Number.isFinite(amount)) return ''
  // The browser's own formats take a slow phone a fifth of a second to make.
  const [whole = '', decimals = ''] = String(round(amount * 1000) / 1000).split('.')
  return `${groupDigits(whole)}${decimals && `,${decimals}`}đ`
}
