import { paymentLeftOpen } from '@/grocery/base/orders/awaited-payment'
import { unclaimedAnswers } from '@/platform/host/host'

/** The buyer may have paid in another application while the phone ended the module: the order's result is shown then. */
export default function startPayment(): void {
  const payment = paymentLeftOpen()
  if (!payment) return
  const stop = unclaimedAnswers.listen(async (answer) => {
    const { endOfLatePayment, showLateResult } = await import('./result/late-payment')
    const end = endOfLatePayment(payment, answer)
    if (!end) return
    stop()
    await showLateResult(payment, end)
  })
}
