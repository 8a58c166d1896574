import { needsOrderCode } from '@/checkout/base/checkout-model'
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { saveOrder, tellFailure } from '@/checkout/base/save-order'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { askCardCode } from './ask-card-code'

/** Places the order as the buyer sees it, and leads on to its payment. */
export async function placeOrder(): Promise<void> {
  hideKeyboard()
  const { model, payment, order, isLoading } = checkout.state
  if (isLoading || order) return
  if (model && needsOrderCode(model)) return void (await openPage('orderCode'))

  const needsCardCode = payment?.method === 'installment_payment' && !payment.byPassCvn
  const cardCvc = needsCardCode ? await askCardCode(payment) : ''
  if (cardCvc === undefined) return
  const refused = await saveOrder(needsCardCode ? { payment: { ...payment, cardCvc } } : {})
  if (!refused || refused.errors.length > 0) return
  // Without a reason, something in the order has changed since it was shown.
  await checkout.reload()
  if (checkout.state.errors.length > 0) return
  await tellFailure('Thông tin đơn hàng đã thay đổi. Bạn vui lòng kiểm tra và thử lại.')
}
