import { formatCurrencyD } from '@/platform/format/money'

/** A section of what the buyer confirms before paying. */
export interface BillingInfo {
  type: 'HasTitle' | 'NoneTitle'
  title: string
  /** The rows, with the label of each. */
  details: ReadonlyMap<string, string>
}

/** Labels the infants' row of a flight: "Em bé (2x150.000đ)". */
export function flightBabyBillingInfo(infants: number, fare: number): string {
  return `Em bé (${infants > 1 ? `${infants}x` : ''}${formatCurrencyD(fare)})`
}
