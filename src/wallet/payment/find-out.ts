import { askPatiently } from '@/common/payment/ask-patiently'
import { isAnswered } from '../base/client/open-answer'
import { showAlert } from '../base/kit/show-alert'
import { type Payment, undecided } from './payment'
import { findPayment } from './payment-api'

/** Why the wallet doesn't call a payment paid. */
interface Unpaid {
  message: string
  /** It says so of this payment. Otherwise nobody knows. */
  isCertain: boolean
}

/** Ends the payment if the wallet has the money. Nothing comes once the payment is over. */
export async function completeIfPaid(payment: Payment): Promise<Unpaid | undefined> {
  // Another buyer may be here by now, who isn't to ask for it.
  if (payment.isOver) return undefined
  const found = await findPayment(payment)
  if (found.ok) payment.complete(found.value.message)
  if (found.ok || payment.isOver) return undefined
  const { code, message, answer } = found.failure
  return { message, isCertain: isAnswered(answer) && code !== undecided.code }
}

/** The same for a buyer who may just have paid elsewhere: the wallet may hear of that after them. */
export const completeOncePaid = (payment: Payment): Promise<Unpaid | undefined> =>
  askPatiently(
    () => completeIfPaid(payment),
    (unpaid) => unpaid !== undefined,
  )

/** Money may have moved, and nobody said so: asks the wallet, and never sends it again. */
export async function findOut(payment: Payment): Promise<void> {
  if (await completeOncePaid(payment)) await endUndecided(payment)
}

/** Nobody knows whether the order is paid: the buyer is told so, and the shop has to look. */
export async function endUndecided(payment: Payment): Promise<void> {
  await showAlert({
    message:
      'Chưa nhận được kết quả thanh toán. Vui lòng kiểm tra lại đơn hàng trước khi thanh toán lần nữa.',
    mustBeRead: true,
  })
  payment.end(undecided)
}

/**
 * The buyer turns back from where they could have paid: that isn't cancelled which the wallet knows as paid, or at which a
 * slow bank may still be at work.
 */
export async function leaveUnlessPaid(payment: Payment, isAtWork: boolean): Promise<void> {
  const unpaid = await completeOncePaid(payment)
  if (unpaid?.isCertain && !isAtWork) payment.cancel()
  else payment.end(undecided)
}
