import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { MoneyEnd } from '../../base/results/money-end'
import type { WithdrawalReport } from './fetch-report'

/** What was withdrawn, and to where, as its result tells it. */
export const Slip = record({
  transactionId: text(),
  amount: int(),
  fee: int(),
  bankName: text(),
  /** The end of the account's number: "**** 1009". */
  accountNumber: text(),
  /** The number of the account's link. */
  accountId: int(),
  isDirect: bool(),
})
export type Slip = Of<typeof Slip>

/** How a withdrawal ended that the user had confirmed. */
export interface WithdrawalEnd extends MoneyEnd {
  slip: Slip
  /** 1 where all went well. */
  errorCode: number
  /** When it was confirmed, by `Date.now()`. */
  at: number
  /** What the service has told since. */
  report?: WithdrawalReport | undefined
}
