import { endOfLateAnswer } from '@/common/payment/late-answer'
import type { UnclaimedAnswer } from '@/platform/host/host'
import { thisVisit } from '@/platform/host/native-methods'
import { readText } from '@/platform/json/readers'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { tellOpenPayment, tellUnknownOrder } from './confirm/tell-failure'
import { endOfMomo, endOfTirsel, endOfZaloPay, type HandOffEnd } from './hand-off'
import { openOrders } from './open-orders'
import { type PaidOrder, showPaymentResult } from './paid-order'

/** Shows the result of an order whose payment ends after the module was loaded anew. Other payments are none of ours. */
export async function showLateEnd(answer: UnclaimedAnswer): Promise<void> {
  const late = endOfLateAnswer<{ name: string; end: HandOffEnd }>(answer, {
    zaloPay: (callback) => ({ name: 'ZaloPay', end: endOfZaloPay(callback) }),
    momo: (link) => ({ name: 'Momoa2a', end: endOfMomo(link) }),
    tirsel: (result) => ({ name: readText(result.transactionId), end: endOfTirsel(result) }),
  })
  const [order] = late?.name ? openOrders.open(({ payment }) => payment === late.name) : []
  if (!late || !order) return
  await firstPage()
  await showEnd(order, order.what, late.end)
}

/** Shows the result of an order whose payment ends after its buyer was told that nobody knows. */
export async function showEnd(
  order: ReturnType<typeof openOrders.begin>,
  paid: PaidOrder,
  end: HandOffEnd,
): Promise<void> {
  // Another buyer may be here by now.
  if (!order.isOpen()) return
  // Who has turned back has paid nothing.
  if (end.kind === 'left') return order.settle()
  const told = end.kind === 'ended' ? end.told : {}
  order.add({ payment: '', isTold: false, isUnpaid: told.isUnpaid })
  await showPaymentResult({ ...paid, ...told })
}

/** Tells of an order that was being made or paid when the module was loaded anew, unless the app knows its end. */
export async function tellLostOrder(isSameVisit = thisVisit()): Promise<void> {
  await firstPage()
  const lost = () => openOrders.leftOpen().find(({ what }) => !what.isTold)
  const isAwaited = Boolean(lost()?.what.payment)
  if (isAwaited) await answerOrSilence(new Promise(() => {}), undefined, { mayBeBack: true })
  const order = lost()
  // An app that keeps its web view may show another wing in it by now.
  if (!order || !isSameVisit()) return
  if (!order.what.orderId) return tellUnknownOrder(order)
  // One that has ended meanwhile is on the screen.
  if (!order.what.payment) return isAwaited ? undefined : showPaymentResult(order.what)
  order.add({ isTold: true })
  await tellOpenPayment(order.what)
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
