import type { MoneyEnd } from '../../base/results/money-end'
import type { WithdrawalReport } from './fetch-report'

/** What was withdrawn, and to where, as its result tells it. */
export interface Slip {
  transactionId: string
  amount: number
  fee: number
  bankName: string
  /** The end of the account's number: "**** 1009". */
  accountNumber: string
  /** The number of the account's link. */
  accountId: number
  isDirect: boolean
}

/** How a withdrawal ended that the user had confirmed. */
export interface WithdrawalEnd extends MoneyEnd {
  slip: Slip
  /** 1 where all went well. */
  errorCode: number
  /** What the service has told since. */
  report?: WithdrawalReport | undefined
}
