import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { CheckoutError } from './checkout-error'
import { Product } from './checkout-model'

/** The answer to an order that was to be placed, or paid again: the order, with what its payment needs, or errors. */
export const SavedOrder = record({
  errors: list(CheckoutError),
  isError: bool('is_error'),
  orderNumber: text('increment_id'),
  status: int('order_status'),
  paymentType: text('payment_type'),
  isPaymentFailed: bool('payment_failed'),
  paymentId: text('payment_id'),
  paymentUrl: text('payment_url'),
  /** "app_to_app" pays in the wallet's own app. */
  redirectionType: text('redirection_type'),
  merchantToken: text('merchant_token'),
  deepLink: text('deep_link'),
  transactionId: text('TransactionId'),
  transactionData: text('TransactionData'),
  formData: text('FormData'),
  zaloPayAppId: text('zalo_pay_app_id'),
  products: list(Product, 'current_products'),
})
export type SavedOrder = Of<typeof SavedOrder>

/** Whether there is an order now. Some refusals come without a word on why. */
export const isPlaced = ({ isError, errors }: SavedOrder): boolean => !isError && errors.length === 0
