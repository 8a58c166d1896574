import { endOfLateAnswer } from '@/common/payment/late-answer'
import type { UnclaimedAnswer } from '@/platform/host/host'
import { readText } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { tellUnknownOrder } from './confirm/tell-failure'
import { endOfMomo, endOfTirsel, endOfZaloPay, type HandOffEnd } from './hand-off'
import { openOrders } from './open-orders'
import { showPaymentResult } from './paid-order'

/** Shows the result of an order whose payment ends after the module was loaded anew. Other payments are none of ours. */
export async function showLateEnd(answer: UnclaimedAnswer): Promise<void> {
  const late = endOfLateAnswer<{ name: string; end: HandOffEnd }>(answer, {
    zaloPay: ({ zpTranstoken }) => ({ name: 'ZaloPay', end: endOfZaloPay(zpTranstoken) }),
    momo: (link) => ({ name: 'Momoa2a', end: endOfMomo(link) }),
    tirsel: (result) => ({ name: readText(result.transactionId), end: endOfTirsel(result) }),
  })
  const [order] = late?.name ? openOrders.open(({ payment }) => payment === late.name) : []
  if (!late || !order) return
  await firstPage()
  // Another buyer may be here by now.
  if (!order.isOpen()) return
  const { end } = late
  // Who has turned back finds the page gone that they came from.
  if (end.kind === 'left') order.settle()
  else await showPaymentResult({ ...order.what, ...(end.kind === 'ended' && end.told) })
}

/** Tells of an order that was sent before the module was loaded anew, and whose answer nobody has heard. */
export async function tellLostOrder(): Promise<void> {
  await firstPage()
  const [order] = openOrders.leftOpen().filter(({ what }) => what.orderId === '' && !what.isTold)
  if (order) await tellUnknownOrder(order)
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
