import type { MoneyEnd } from '../../../base/results/money-end'
import type { Account } from '../../withdrawal'
import type { Slip } from '../history/transaction'

/** What whoever runs a station wants to have at their bank. */
export interface WithdrawalRequest {
  account: Account
  amount: number
  /** "20/11/2023": the last day on which it will be there. */
  expected: string
}

/** How a request ended that was confirmed. `unknown` also stands for one that the service is working on. */
export interface RequestEnd extends MoneyEnd {
  slip: Slip
}
