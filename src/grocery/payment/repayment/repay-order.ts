import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { awaitedOrders } from '@/grocery/base/orders/awaited-payments'
import type { Busy } from '@/grocery/base/orders/busy'
import { isToBePaid, isToBePaidAgain, type OrderPayment, payOrder } from '@/grocery/base/orders/pay-order'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { saveOrderRepayment } from '@/grocery/base/orders/repayment'
import type { SavedOrder } from '@/grocery/base/orders/saved-order'
import { showOrderItself } from '@/grocery/base/orders/show-open-end'
import { thisVisit } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'

interface RepaidOrder extends Pick<OrderPayment, 'grandTotal' | 'page'> {
  orderNumber: string
  busy: Busy
  /** The server doesn't take the payment; it may say why. */
  onRefused: (order: SavedOrder | undefined) => void
  onSaved?: () => void
}

/**
 * Takes another payment of an order, up to the page that shows what became of it. Who turns back before another
 * application is opened for it doesn't want to pay any more.
 */
export async function repayOrder({ busy, onRefused, onSaved, ...repayment }: RepaidOrder): Promise<void> {
  // Two taps must not pay twice.
  if (busy.state) return
  const { orderNumber, page } = repayment
  const { top } = rootNavigator
  const isHere = thisVisit()
  const whileBusy: OrderPayment['whileBusy'] = (task) => busy.during(task)
  if (!(await isToBePaidAgain({ order: { orderNumber }, page, whileBusy }))) return
  const begun = repaying.get(orderNumber) ?? begin(orderNumber, page.currentPaymentMethod)
  const answer = await busy.during(begun.saving)
  const hasLeft = !isHere() || (top !== undefined && !rootNavigator.isOpen(top))
  if (hasLeft && answer.ok && isToBePaid(answer.value)) return
  // Another page of the order goes on with it.
  if (begun.isTaken) return
  begun.isTaken = true
  if (!answer.ok) {
    // Another buyer is here now, whom the order doesn't concern.
    if (answer.failure.kind === 'cancelled') return
    if (!groceryMayHaveActed(answer.failure)) return onRefused(undefined)
    // Some methods take the money at once.
    await showOrderItself(orderNumber, 'Chưa nhận được kết quả thanh toán.')
    begun.awaited.settle()
    return
  }
  const order = answer.value
  if (order.isError && !order.isPaymentFailed) return onRefused(order)
  if (!order.isError) onSaved?.()
  await payOrder({ ...repayment, order: { ...order, orderNumber }, isRepayment: true, whileBusy })
}

/** By order: who has turned back meanwhile and asks again goes on with the payment that has begun. */
const repaying = new Map<string, Begun>()

interface Begun {
  awaited: ReturnType<typeof awaitedOrders.begin>
  saving: ReturnType<typeof saveOrderRepayment>
  isTaken: boolean
}

function begin(orderNumber: string, currentPaymentMethod: PaymentMethodEntity | undefined): Begun {
  const awaited = awaitedOrders.begin({ orderNumber, paymentId: '', isRepayment: true })
  const saving = saveOrderRepayment({ orderNumber, currentPaymentMethod }).then((answer) => {
    repaying.delete(orderNumber)
    // Without an answer nobody knows whether it is paid.
    if (answer.ok || !groceryMayHaveActed(answer.failure)) awaited.settle()
    return answer
  })
  const begun = { awaited, saving, isTaken: false }
  repaying.set(orderNumber, begun)
  return begun
}

export const repaymentFailed = 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.'
