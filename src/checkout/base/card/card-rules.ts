import type { DateTime } from '@/platform/format/date-time'

/** What the buyer types from a card. Only the form holds it: no log, storage or history ever does. */
export interface TypedCard {
  name: string
  /** In groups of four digits. */
  number: string
  /** "MM/YY" */
  expiry: string
  code: string
}

export const emptyCard: TypedCard = { name: '', number: '', expiry: '', code: '' }

export const digitsOf = (text: string): string => text.replace(/\D/g, '')

export const formatNumber = (text: string): string =>
  digitsOf(text)
    .slice(0, 16)
    .replace(/.{4}(?=.)/g, '$& ')

/** The slash comes with the third digit, so that deleting never meets it alone. */
export function formatExpiry(text: string): string {
  const digits = digitsOf(text).replace(/^[2-9]/, '0$&')
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2, 4)}` : digits
}

export const formatCode = (text: string): string => digitsOf(text).slice(0, 3)

/** Whether a number has 16 digits and the right check digit, by ISO/IEC 7812-1. */
export function isNumberRight(number: string): boolean {
  const digits = [...digitsOf(number)].map(Number)
  if (digits.length !== 16) return false
  const sum = digits.reduce((sum, digit, place) => {
    const value = place % 2 === 0 ? digit * 2 : digit
    return sum + (value > 9 ? value - 9 : value)
  }, 0)
  return sum % 10 === 0
}

/** Whether a card can still be charged in the present month. */
export function isExpiryRight(expiry: string, { year, month }: Pick<DateTime, 'year' | 'month'>): boolean {
  const [, months = '', years = ''] = /^(0[1-9]|1[0-2])\/(\d\d)$/.exec(expiry) ?? []
  return months !== '' && (2000 + Number(years)) * 12 + Number(months) >= year * 12 + month
}

export const isCodeRight = (code: string): boolean => /^\d{3,4}$/.test(code)

export const isCardRight = (card: TypedCard, now: DateTime): boolean =>
  card.name.trim() !== '' &&
  isNumberRight(card.number) &&
  isExpiryRight(card.expiry, now) &&
  isCodeRight(card.code)

/** By which scheme a card is charged, as soon as the first digits tell. */
export const schemeOf = (number: string): string | undefined =>
  schemes.find(([start]) => start.test(digitsOf(number)))?.[1]

const schemes: [RegExp, string][] = [
  [/^4/, 'VISA'],
  [/^(5[1-5]|222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)/, 'Mastercard'],
  [/^(352[89]|35[3-8]\d)/, 'JCB'],
]
