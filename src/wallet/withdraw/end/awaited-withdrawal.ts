import { awaitedPayment } from '@/common/payment/awaited-payment'
import { Slip, type WithdrawalEnd } from './withdrawal-end'

/** The withdrawal that has been confirmed and not yet answered. */
export const awaitedWithdrawal = awaitedPayment('wallet/awaited_withdrawal', Slip)

/**
 * The end of a withdrawal during which the module was loaded anew: nobody knows it. It is shown before another is begun,
 * lest it is made once more.
 */
export function lateEnd(): WithdrawalEnd | undefined {
  const slip = awaitedWithdrawal.leftOpen()
  if (!slip) return undefined
  awaitedWithdrawal.forget()
  const { transactionId } = slip
  return { status: 'unknown', transactionId, message: '', slip, errorCode: 334, at: Date.now() }
}
