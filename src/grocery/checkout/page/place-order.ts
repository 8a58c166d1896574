import { productsBuyTogether } from '@/grocery/base/cart/buy-together'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { clearProductsSelected } from '@/grocery/base/cart/saved-cart'
import type { Earlier } from '@/grocery/base/core/lost-and-found'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { payOrder } from '@/grocery/base/orders/pay-order'
import type { SavedOrder } from '@/grocery/base/orders/saved-order'
import { showOpenEnd, showOrderItself } from '@/grocery/base/orders/show-open-end'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { thisVisit } from '@/platform/host/native-methods'
import type { CheckoutBloc } from './checkout-bloc'
import { trackOrderConfirmation, trackPurchaseFacebook, trackPurchaseOf } from './checkout-tracking'
import { answerEndPromotion, answerError } from './errors/answer-errors'

/**
 * The buyer wants to order what they see: this leads to the page that shows what became of it, also when the checkout is
 * closed meanwhile.
 */
export async function placeOrder(checkout: CheckoutBloc): Promise<void> {
  const { checkoutInfo: info = {} } = checkout.state
  const { title, message } = info.purchasedSnackBar ?? { title: '', message: '' }
  if (title || message) return checkout.snackBar.show({ type: 'error', title, message })
  if (!info.paymentInfo?.currentPaymentMethod.isSelected) {
    checkout.change({ isPaymentMethodRequired: true })
    return checkout.moments.send({ kind: 'PaymentMethodMissing' })
  }
  const isHere = thisVisit()
  const answer = await checkout.saveOrder()
  if (!answer) return
  if (answer.ok) return processOrder(checkout, info, answer.value, isHere)
  const { failure } = answer
  if (failure.kind === 'lost') {
    if (!failure.number) return showOpenEnd()
    void fetchCart()
    trackPurchaseOf(info, { orderNumber: failure.number })
    return showOrderItself(failure.number, 'Đơn hàng của bạn đã được tạo.')
  }
  if (failure.kind === 'earlier') return (await isWantedBeside(failure)) ? placeOrder(checkout) : undefined
  // Another buyer's order is nobody's business.
  if (failure.kind !== 'cancelled') showToastMessage(orderFailed)
}

const orderFailed = 'Xảy ra lỗi khi thanh toán. Vui lòng thử lại.'

/** Whether the buyer wants this order although there is an earlier one, or may be. */
async function isWantedBeside({ number, settle }: Earlier): Promise<boolean> {
  const choice = await showActionDialog({
    title: number ? 'Đơn hàng trước đã được tạo' : 'Đặt hàng lại?',
    message: number
      ? `Đơn hàng ${number} bạn gửi trước đó đã được tạo. Bạn vẫn muốn đặt thêm đơn này?`
      : 'Lần trước có thể đã thành công. Nếu đặt lại, bạn có thể nhận hai đơn hàng giống nhau.',
    labelNegative: 'Xem đơn hàng',
    labelPositive: number ? 'Đặt thêm' : 'Đặt lại',
  })
  if (choice === 'positive') settle()
  if (choice === 'negative')
    void (number ? openPage('ogOrderDetail', { orderNumber: number }) : openPage('ogOrderList'))
  return choice === 'positive'
}

/** What follows the server's answer to an order: its objections, or the payment. */
async function processOrder(
  checkout: CheckoutBloc,
  info: CheckoutInfoEntity,
  order: SavedOrder,
  isHere: () => boolean,
): Promise<void> {
  const checkoutSource = checkout.args.ref ?? ''
  trackOrderConfirmation(info, order, checkoutSource)
  if (order.isError && !order.isPaymentFailed) return answerRefusal(checkout, order)
  if (!order.isError) {
    clearProductsSelected()
    productsBuyTogether.update(new Map())
    trackPurchaseFacebook(info, order)
  }
  // What was ordered has left it.
  void fetchCart()
  // Who has left the module finds the order in the list, unpaid.
  if (!isHere()) return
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
    whileBusy: (task) => checkout.busy.during(task),
    onResult: () => trackPurchaseOf(info, order),
  })
}

async function answerRefusal(checkout: CheckoutBloc, order: SavedOrder): Promise<void> {
  const [error] = order.errors
  // Without its page nothing can be changed about the order any more.
  if (!error || checkout.isDisposed) return showToastMessage(order.paymentFailedReason || orderFailed)
  if (error.type === 'popup') return answerEndPromotion(checkout, error)
  if (error.type === 'bottom_sheet') return answerError(checkout, error)
  showToastMessage(error.message)
}
