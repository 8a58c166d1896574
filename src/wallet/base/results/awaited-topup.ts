import { int, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { openPage } from '../wallet-pages'
import { awaitedMoney } from './awaited-money'

/** The top-up for which the user is at their bank. */
export const awaitedTopup = awaitedMoney(
  'wallet/awaited_topup',
  record({ transactionId: text(), amount: int() }),
  ({ transactionId, amount }) =>
    openPage('topup_result', { end: { status: 'unknown', transactionId, message: '' }, amount }),
)
