import { awaitedPayment } from '@/common/payment/awaited-payment'
import { int, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { openByName } from '../wallet-pages'

/** The top-up for which the user is at their bank. */
export const awaitedTopup = awaitedPayment(
  'wallet/awaited_topup',
  record({ transactionId: text(), amount: int() }),
)

/** Shows what became of a top-up during which the module was loaded anew, lest it is made once more. */
export function showLateTopup(): void {
  const topup = awaitedTopup.leftOpen()
  if (!topup) return
  awaitedTopup.forget()
  const { transactionId, amount } = topup
  void openByName('topup_result', { end: { status: 'unknown', transactionId, message: '' }, amount })
}
