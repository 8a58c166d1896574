import { awaitedMoney } from '../../../base/results/awaited-money'
import type { MoneyEnd } from '../../../base/results/money-end'
import { openPage } from '../../../base/wallet-pages'
import type { Account } from '../../withdrawal'
import { Slip } from '../history/transaction'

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

/** The request that has been confirmed and not yet answered. */
export const awaitedRequest = awaitedMoney('wallet/awaited_station_withdrawal', Slip, (slip) =>
  openPage('station_result', { end: { status: 'unknown', transactionId: slip.id, message: '', slip } }),
)
