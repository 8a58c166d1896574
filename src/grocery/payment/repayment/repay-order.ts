import { mayHaveActed } from '@/grocery/base/core/lost-answer'
import type { Busy } from '@/grocery/base/orders/busy'
import { type OrderPayment, payOrder } from '@/grocery/base/orders/pay-order'
import { saveOrderRepayment } from '@/grocery/base/orders/repayment'
import type { SavedOrder } from '@/grocery/base/orders/saved-order'
import { showOrderItself } from '@/grocery/base/orders/show-open-end'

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
  const { currentPaymentMethod } = page
  const earlier = repaying.get(orderNumber)
  if (earlier) return void (await busy.during(earlier))
  const saving = saveOrderRepayment({ orderNumber, currentPaymentMethod })
  repaying.set(orderNumber, saving)
  const answer = await busy.during(saving).finally(() => repaying.delete(orderNumber))
  if (!answer.ok) {
    // Some methods take the money at once.
    if (mayHaveActed(answer.failure)) showOrderItself(orderNumber, 'Chưa nhận được kết quả thanh toán.')
    // Cancelled: another buyer is here now, whom the order doesn't concern.
    else if (answer.failure.kind !== 'cancelled') onRefused(undefined)
    return
  }
  const order = answer.value
  if (order.isError && !order.isPaymentFailed) return onRefused(order)
  if (!order.isError) onSaved?.()
  const whileBusy: OrderPayment['whileBusy'] = (task) => busy.during(task)
  await payOrder({ ...repayment, order: { ...order, orderNumber }, isRepayment: true, whileBusy })
}

/** By order: who has turned back meanwhile and asks again waits for the payment that has begun. */
const repaying = new Map<string, Promise<unknown>>()

export const repaymentFailed = 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.'
