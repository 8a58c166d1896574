import { needsOrderCode } from '@/checkout/base/checkout-model'
import { openPage } from '@/checkout/base/checkout-pages'
import { type CheckoutState, checkout } from '@/checkout/base/checkout-session'
import { payOrder, saveOrder, tellFailure } from '@/checkout/base/save-order'
import { hideKeyboard } from '@/platform/navigation/use-route'

/** Places the order as the buyer sees it, and leads on to its payment. */
export async function placeOrder(choice: Partial<CheckoutState> = {}): Promise<void> {
  hideKeyboard()
  const { model, order, isLoading } = checkout.state
  if (isLoading) return
  // The buyer has come back from its payment.
  if (order) return payOrder(order)
  if (model && needsOrderCode(model)) return void (await openPage('orderCode'))

  const refused = await saveOrder(choice)
  if (!refused || refused.errors.length > 0) return
  // Without a reason, something in the order has changed since it was shown.
  await checkout.reload()
  if (checkout.state.errors.length > 0) return
  await tellFailure('Thông tin đơn hàng đã thay đổi. Bạn vui lòng kiểm tra và thử lại.')
}
