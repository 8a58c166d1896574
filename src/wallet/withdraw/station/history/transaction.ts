import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { MoneyStatus } from '../../../base/results/use-settled'

/** What was asked to go to a bank. */
export const Slip = record({
  id: text(),
  amount: int(),
  fee: int(),
  bankName: text(),
  /** The end of the account's number: "**** 1009". */
  accountNumber: text(),
  holder: text(),
  /** When, by `Date.now()`; 0 where nobody told. */
  at: int(),
})
export type Slip = Of<typeof Slip>

/** A withdrawal from a station's wallet. `unknown` ones are on their way. */
export interface StationTransaction extends Slip {
  status: MoneyStatus
  /** The service's own words about that. */
  message: string
  /** When the money arrived, by `Date.now()`. */
  receivedAt?: number | undefined
}
