import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ErrorEntity } from '../dialogs/error-entity'
import { nested } from '../goods/product-fields'

/** What became of an order that was to be saved. */
export const SavedOrder = record({
  /** There is an order exactly when this isn't empty. */
  orderNumber: text('order_number'),
  /** The server refuses the order, or made it and couldn't take the payment. */
  isError: bool('is_error'),
  isPaymentFailed: bool('is_payment_failed'),
  paymentFailedReason: text('payment_failed_reason'),
  errors: list(nested(ErrorEntity)),
  /** Nothing is left to pay. */
  isSkipPaymentAmount: bool('is_skip_payment_amount'),
  isSkipTirsel: bool('is_skip_tirsel'),
  /** 6 is paid in the ZaloPay application, everything else in the e-wallet. */
  paymentType: int('payment_type'),
  paymentId: text('payment_id'),
  paymentData: text('payment_data'),
  paymentUrl: text('payment_url'),
  deepLink: text('deep_link'),
  tirselToken: text('tirsel_token'),
  zaloPayAppId: text('zalo_pay_app_id'),
})
export type SavedOrder = Of<typeof SavedOrder>
