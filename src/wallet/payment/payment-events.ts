import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { parseWhole } from '@/platform/json/readers'
import type { Payment } from './payment'

/* What analytics hear of a payment. No code, password or card ever goes into an event. */

const common = ({ order, deepLink }: Payment) => ({
  user_id: parseWhole(order.buyer?.accountId ?? '0'),
  payment_method: order.paymentMethod,
  deep_link: deepLink || undefined,
  order_number: order.orderInfoId,
  payment_version: '2',
})

const send = (name: string, payment: Payment, more: object = {}) =>
  trackingFirebaseEvent(name, { ...common(payment), ...more })

export const trackStart = (payment: Payment) =>
  send('view_tirsel_splash', payment, { ref: payment.deepLink.split('?ref=').at(-1) })

export const trackView = (payment: Payment) => send('view_tirsel_purchase', payment)

interface ServiceCall {
  endpoint: string
  domain: string
}

export const trackRequest = (payment: Payment, call: ServiceCall) =>
  send('tirsel_purchase_api_request', payment, { ...call, order_code: payment.order.orderCode })

export const trackAnswer = (
  payment: Payment,
  { endpoint, domain }: ServiceCall,
  { status, message, type = '' }: { status: string; message: string; type?: string | undefined },
) =>
  send('tirsel_purchase_api', payment, {
    endpoint,
    domain,
    status_code: status,
    error_mess: message.slice(0, 64),
    confirm_code: '',
    type,
    order_code: payment.order.orderCode,
  })

export const trackConfirmation = (payment: Payment, name: string) =>
  send('payment_partner_confirm', payment, { confirmation_type: name })

export const trackEnd = (payment: Payment, { code, message }: { code: number; message: string }) =>
  send('payment_partner_confirm_response', payment, {
    result: code === 1 ? 'Success' : code === 480 ? 'In Progress' : 'Error',
    error_message: message,
  })

/** The steps of Google Pay and Apple Pay. */
export const trackPaySheet = (
  payment: Payment,
  step: 'review_screen_googlepay' | 'googlepay' | 'googlepay_payment_authen',
) => send(step, payment)

/** What the buyer takes away for a transfer. This event tells nothing else. */
export const trackTransfer = (payment: Payment, action: 'copy_acct_no' | 'down_qr', result: string) =>
  trackingFirebaseEvent('tirsel_grelby_transfer', {
    user_id: common(payment).user_id,
    payment_version: '2',
    action,
    flow: 'payment',
    result,
  })
