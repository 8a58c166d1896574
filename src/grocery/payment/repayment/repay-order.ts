import { isRefusal } from '@/grocery/base/core/lost-answer'
import type { Busy } from '@/grocery/base/orders/busy'
import { type OrderPayment, payOrder } from '@/grocery/base/orders/pay-order'
import { isOrderSettled, saveOrderRepayment } from '@/grocery/base/orders/repayment'
import { SavedOrder } from '@/grocery/base/orders/saved-order'
import { showOpenEnd } from '@/grocery/base/orders/show-open-end'

interface RepaidOrder extends Pick<OrderPayment, 'grandTotal' | 'page'> {
  orderNumber: string
  busy: Busy
  /** The server doesn't take the payment; it may say why. */
  onRefused: (order: SavedOrder | undefined) => void
  onSaved?: () => void
}

/** Takes another payment of an order, up to the page that shows what became of it. */
export async function repayOrder({ busy, onRefused, onSaved, ...repayment }: RepaidOrder): Promise<void> {
  // Two taps must not pay twice.
  if (busy.state) return
  const { orderNumber, page } = repayment
  const order = await busy.during(prepare({ orderNumber, currentPaymentMethod: page.currentPaymentMethod }))
  if (order === 'unknown') return showOpenEnd('Đơn hàng có thể đã được thanh toán.')
  if (!order || (order.isError && !order.isPaymentFailed)) return onRefused(order)
  if (!order.isError) onSaved?.()
  const whileBusy: OrderPayment['whileBusy'] = (task) => busy.during(task)
  await payOrder({ ...repayment, order: { ...order, orderNumber }, isRepayment: true, whileBusy })
}

/** Some methods take the money at once. When that answer gets lost, the order itself tells whether it is paid. */
async function prepare(
  repayment: Parameters<typeof saveOrderRepayment>[0],
): Promise<SavedOrder | 'unknown' | undefined> {
  const answer = await saveOrderRepayment(repayment)
  if (answer.ok) return answer.value
  // Cancelled: another buyer is here now, whom the order doesn't concern.
  if (isRefusal(answer.failure) || answer.failure.kind === 'cancelled') return undefined
  const { orderNumber } = repayment
  const isSettled = await isOrderSettled(orderNumber)
  if (isSettled === undefined) return 'unknown'
  return isSettled ? SavedOrder.make({ orderNumber, isSkipPaymentAmount: true }) : undefined
}

export const repaymentFailed = 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.'
