import { awaitedMoney } from '../../base/results/awaited-money'
import { openPage } from '../../base/wallet-pages'
import { Slip } from './withdrawal-end'

/** The withdrawal that has been confirmed and not yet answered. */
export const awaitedWithdrawal = awaitedMoney('wallet/awaited_withdrawal', Slip, (slip) =>
  openPage('withdraw_result', {
    end: {
      ...{ status: 'unknown', transactionId: slip.transactionId, message: '', slip },
      ...{ errorCode: 334, at: Date.now() },
    },
  }),
)
