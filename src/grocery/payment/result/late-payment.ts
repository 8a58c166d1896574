import { endOfLateAnswer } from '@/common/payment/late-answer'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { type AwaitedPayment, forgetPayment } from '@/grocery/base/orders/awaited-payment'
import type { PaymentEnd } from '@/grocery/base/orders/fetch-checkout-result'
import { showResult } from '@/grocery/base/orders/pay-order'
import { endOfTirsel } from '@/grocery/base/orders/tirsel-payment'
import { endOfZaloPay } from '@/grocery/base/orders/zalo-pay'
import type { UnclaimedAnswer } from '@/platform/host/host'

/** How a payment ended that was begun before the module was loaded anew; nothing when the answer is another's. */
export function endOfLatePayment(
  { paymentId }: AwaitedPayment,
  answer: UnclaimedAnswer,
): PaymentEnd | undefined {
  return endOfLateAnswer(answer, {
    zaloPay: (callback) =>
      ['', paymentId].includes(callback.zpTranstoken) ? endOfZaloPay(callback) : undefined,
    tirsel: endOfTirsel,
  })
}

/** Asks the server how the order stands, and shows that. */
export async function showLateResult(
  { orderNumber, isRepayment }: AwaitedPayment,
  end: PaymentEnd,
): Promise<void> {
  await showResult({ order: { orderNumber }, page: {}, isRepayment, whileBusy: withSpinner }, end)
  forgetPayment()
}
