import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Transfer } from '../transfer/transfer'

/** How an order was paid, or is to be. */
export const OrderPaymentMethod = record({
  label: text('label_payment_method'),
  name: text('name_payment_method'),
  card: text('card_payment_method'),
  logo: text('logo_payment_method'),
  transfer: maybe.one(Transfer, 'meta_data'),
})
export type OrderPaymentMethod = Of<typeof OrderPaymentMethod>

export const fullName = ({ name, card }: OrderPaymentMethod): string => name && `${name} ${card}`.trim()
