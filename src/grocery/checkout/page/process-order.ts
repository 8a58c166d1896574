import { productsBuyTogether } from '@/grocery/base/cart/buy-together'
import { clearProductsSelected } from '@/grocery/base/cart/saved-cart'
import { payOrder } from '@/grocery/base/orders/pay-order'
import type { SaveOrderEntity } from '@/grocery/base/orders/save-order-entity'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import type { CheckoutBloc } from './checkout-bloc'
import { trackOrderConfirmation, trackPurchaseFacebook, trackPurchaseOf } from './checkout-tracking'
import { answerEndPromotion, answerError } from './errors/answer-errors'

/** What follows the server's answer to an order: its objections, or the payment. */
export async function processOrder(checkout: CheckoutBloc, order: SaveOrderEntity): Promise<void> {
  const { checkoutInfo: info = {} } = checkout.state
  const checkoutSource = checkout.args.ref ?? ''
  trackOrderConfirmation(info, order, checkoutSource)
  if (order.isError && !order.isPaymentFailed) return answerRefusal(checkout, order)
  if (!order.isError) {
    clearProductsSelected()
    productsBuyTogether.update(new Map())
    trackPurchaseFacebook(info, order)
  }
  await payOrder({
    order,
    grandTotal: info.totalInfo?.grandTotal ?? 0,
    page: {
      currentPaymentMethod: info.paymentInfo?.currentPaymentMethod,
      customerId: info.customer?.customerId ?? '',
      tracking: {
        payment: info.trackingInfo?.paymentMethod ?? '',
        orderId: order.orderNumber,
        checkoutSource,
      },
    },
    whileBusy: (task) => checkout.whileBusy(task),
    onResult: () => trackPurchaseOf(info, order),
  })
}

async function answerRefusal(checkout: CheckoutBloc, order: SaveOrderEntity): Promise<void> {
  const [error] = order.errors
  if (!error)
    return showToastMessage(order.paymentFailedReason || 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.')
  if (error.type === 'popup') return answerEndPromotion(checkout, error)
  if (error.type === 'bottom_sheet') return answerError(checkout, error)
  showToastMessage(error.message)
}
