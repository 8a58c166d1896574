import { bool, int, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { awaitedMoney } from '../base/results/awaited-money'
import { openPage } from '../base/wallet-pages'

/** The transfer that has been confirmed and not yet answered. */
export const awaitedTransfer = awaitedMoney(
  'wallet/awaited_transfer',
  record({ transactionId: text(), amount: int(), receiver: text(), isToGrelby: bool() }),
  ({ transactionId, ...transfer }) =>
    openPage('transfer_result', { end: { status: 'unknown', transactionId, message: '' }, ...transfer }),
)
