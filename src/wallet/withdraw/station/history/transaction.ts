import type { MoneyStatus } from '../../../base/results/money-end'

/** What was asked to go to a bank. */
export interface Slip {
  id: string
  amount: number
  fee: number
  bankName: string
  /** The end of the account's number: "**** 1009". */
  accountNumber: string
  holder: string
  /** When, by `Date.now()`; 0 where nobody told. */
  at: number
}

/** A withdrawal from a station's wallet. `unknown` ones are on their way. */
export interface StationTransaction extends Slip {
  status: MoneyStatus
  /** The service's own words about that. */
  message: string
  /** When the money arrived, by `Date.now()`. */
  receivedAt?: number | undefined
}
