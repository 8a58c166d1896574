import { strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { TransferEntity } from '../transfer/transfer-entity'

/** How an order was paid, or is to be. */
export const OrderPaymentMethodEntity = record({
  label: text('label_payment_method'),
  name: text('name_payment_method'),
  card: text('card_payment_method'),
  logo: text('logo_payment_method'),
  transfer: strict.one(TransferEntity, 'meta_data'),
})
export type OrderPaymentMethodEntity = Of<typeof OrderPaymentMethodEntity>

export const fullName = ({ name, card }: OrderPaymentMethodEntity): string => name && `${name} ${card}`.trim()
