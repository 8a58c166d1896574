import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

export interface RepaymentArguments {
  orderNumber: string
  /** A way to pay that the buyer has just chosen; else the order's own. */
  currentPaymentMethod?: PaymentMethodEntity
}

/** What a link tells. */
export const RepaymentLink = record({ orderNumber: text('order_number') })
