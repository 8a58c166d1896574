import { endOfLateAnswer } from '@/common/payment/late-answer'
import { unclaimedAnswers } from '@/platform/host/host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { endOfMomo, endOfTirsel, endOfZaloPay, type PaymentEnd } from './hand-off'
import type { openOrders } from './open-orders'
import { showPaymentResult } from './paid-order'

/** Waits for the end of a payment that was begun before the module was loaded anew, and shows the order's result. */
export function awaitLateEnd(order: ReturnType<typeof openOrders.begin>): void {
  const stop = unclaimedAnswers.listen(async (answer) => {
    const end = endOfLateAnswer<PaymentEnd>(answer, {
      zaloPay: ({ zpTranstoken }) => endOfZaloPay(zpTranstoken),
      momo: endOfMomo,
      tirsel: endOfTirsel,
    })
    if (!end) return
    await firstPage()
    stop()
    // Another buyer may be here by now.
    if (!order.isOpen()) return
    // Who has turned back finds the page gone that they came from.
    if (end.kind === 'left') order.settle()
    else await showPaymentResult({ ...order.what, ...(end.kind === 'ended' && end.told) })
  })
}

/** Opening the module shows its first page in place of all others. */
export const firstPage = () =>
  new Promise<void>((resolve) => {
    if (rootNavigator.state.length > 0) return resolve()
    const stop = rootNavigator.subscribe(() => {
      stop()
      resolve()
    })
  })
