import { awaitedOrders } from '@/grocery/base/orders/awaited-payments'

/** The buyer may have paid in another application while the phone ended the module: the order's result is shown then. */
export default function startPayment(): void {
  awaitedOrders.listen(async ({ orderNumber, isRepayment }, end) => {
    const [{ withSpinner }, { showResult }] = await Promise.all([
      import('@/common/ui/state/with-spinner'),
      import('@/grocery/base/orders/pay-order'),
    ])
    await showResult({ order: { orderNumber }, page: {}, isRepayment, whileBusy: withSpinner }, end)
  })
}
