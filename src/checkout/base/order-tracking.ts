import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { checkoutFlow } from './checkout-tracking'

/* What buyers see and do once there is an order: paying it again, and the page that tells what became of it. */

type Outcome = 'pass' | 'fail'

export const trackRepaymentView = (status: 'other_error' | 'no_error' | 'card_expire') =>
  trackingFirebaseEvent('repayment_confirmation_view', { status })

export const trackRepaymentClick = (
  action: 'back' | 'edit_payment_info' | 'input_payment_info' | 'repayment',
  status?: Outcome,
) => trackingFirebaseEvent('repayment_confirmation_click', { ...(status && { status }), action })

/** In a sheet of the checkout: the result of adding a card, or its way out. */
export const trackPaymentInput = (action: 'confirm' | 'close', status?: Outcome) =>
  trackingFirebaseEvent('repayment_payment_input_click', { ...(status && { status }), action })

interface OrderPageEvent {
  statusName: 'success' | 'fail' | 'order_not_found' | 'repayment_not_supported'
  action: 'view' | 'click'
  buttonName?: 'continue_shopping' | 'order_detail' | 'pay_again' | 'null'
  orderNumber: string
  shopIds: readonly (string | number)[]
}

/** The page on what became of an order, whether it was just placed or paid again. */
export const trackOrderPage = ({ statusName, action, buttonName, orderNumber, shopIds }: OrderPageEvent) =>
  trackingFirebaseEvent('checkout_purchase_confirmation_page', {
    status_name: statusName,
    action,
    ...(buttonName && { button_name: buttonName }),
    flow: checkoutFlow(),
    shop_id: shopIds.join(',') || 'null',
    order_id: orderNumber,
  })

/** The answer to the offer of notifications on the order. The platform is called so on every phone. */
export const trackNotificationOffer = (answer: 'open' | 'cancel') =>
  trackingFirebaseEvent(`buyer_order_notification_${answer}`, { zorvo_platform: 'android' })
