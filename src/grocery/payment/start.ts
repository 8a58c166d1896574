import { awaitedOrders } from '@/grocery/base/orders/awaited-payments'
import { lostOrders } from '@/grocery/base/orders/lost-orders'

/** The module may have been loaded anew while the buyer ordered or paid: they hear then what became of it. */
export default function startPayment(): void {
  const paid = awaitedOrders.leftOpen()
  for (const awaited of paid)
    void import('@/grocery/base/orders/pay-order').then(({ resumePayment }) => resumePayment(awaited))
  void lostOrders.tellLeft(async ({ number }) => {
    // Its payment tells more.
    if (paid.some(({ what }) => what.orderNumber === number)) return
    const { showOpenEnd, showOrderItself } = await import('@/grocery/base/orders/show-open-end')
    if (number) await showOrderItself(number, 'Đơn hàng của bạn đã được tạo.')
    else await showOpenEnd()
  })
}
