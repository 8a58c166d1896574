/*
 * Gives the shared payment helper the key 'awaited_payment' and the fields to keep for an order,
 * and passes on three of its functions under this module's names.
 */
import { awaitedPayment } from '@/common/payment/awaited-payment'
import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The order whose payment another application is taking. */
const AwaitedPayment = record({
  orderNumber: text('order_number'),
  paymentId: text('payment_id'),
  isRepayment: bool('is_repayment'),
})
export type AwaitedPayment = Of<typeof AwaitedPayment>

export const {
  during: whileAwaited,
  leftOpen: paymentLeftOpen,
  forget: forgetPayment,
} = awaitedPayment('awaited_payment', AwaitedPayment)
