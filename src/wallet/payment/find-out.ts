import { pause } from '@/platform/time/timer'
import { isAnswered } from '../base/client/open-answer'
import { showAlert } from '../base/kit/show-alert'
import { type Payment, undecided } from './payment'
import { findPayment } from './payment-api'

/**
 * Money may have moved, and nobody said so: asks the wallet, a few times, and never sends it again. If that doesn't
 * help either, the payment counts as undecided, and the shop has to look.
 */
export async function findOut(payment: Payment): Promise<void> {
  // Money that has just been sent isn't known at once.
  for (const wait of [0, 3000, 5000]) {
    if (wait) await pause(wait)
    // Another buyer may be here by now, who isn't to ask for it.
    if (payment.isOver) return
    await completeIfPaid(payment)
  }
  if (payment.isOver) return
  await showAlert({
    message:
      'Chưa nhận được kết quả thanh toán. Vui lòng kiểm tra lại đơn hàng trước khi thanh toán lần nữa.',
    mustBeRead: true,
  })
  payment.end(undecided)
}

/** The buyer turns back from where they could have paid: that isn't cancelled which the wallet knows as paid. */
export async function leaveUnlessPaid(payment: Payment): Promise<void> {
  const found = await completeIfPaid(payment)
  if (found === 'unknown') payment.end(undecided)
  else if (found === 'open') payment.cancel()
}

/** Ends the payment if the wallet has the money. */
export async function completeIfPaid(payment: Payment): Promise<'paid' | 'open' | 'unknown'> {
  const found = await findPayment(payment)
  if (!found.ok) return isAnswered(found.failure.answer) ? 'open' : 'unknown'
  payment.complete(found.value.message)
  return 'paid'
}
