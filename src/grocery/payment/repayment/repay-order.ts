import { type OrderPayment, payOrder } from '@/grocery/base/orders/pay-order'
import { saveOrderRepayment } from '@/grocery/base/orders/repayment'
import type { SaveOrderEntity } from '@/grocery/base/orders/save-order-entity'
import type { Busy } from '../parts/busy'

interface Repayment extends Pick<OrderPayment, 'grandTotal' | 'page'> {
  orderNumber: string
  busy: Busy
  /** The server doesn't take the payment, or didn't answer. */
  onRefused: (order: SaveOrderEntity | undefined) => void
  onSaved?: () => void
}

/** Takes another payment of an order, up to the page that shows what became of it. */
export async function repayOrder({ orderNumber, busy, onRefused, onSaved, ...payment }: Repayment) {
  // Two taps must not pay twice.
  if (busy.state) return
  const { currentPaymentMethod } = payment.page
  const answer = await busy.during(saveOrderRepayment({ orderNumber, currentPaymentMethod }))
  const order = answer.ok ? answer.value : undefined
  if (!order || (order.isError && !order.isPaymentFailed)) return onRefused(order)
  if (!order.isError) onSaved?.()
  await payOrder({ ...payment, order, isRepayment: true, whileBusy: (task) => busy.during(task) })
}

export const repaymentFailed = 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.'
