import { segment } from '@/platform/http/address'
import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { groceryClient } from '../core/grocery-client'
import { nested } from '../goods/product-fields'
import { StationInfoEntity } from './delivery-records'

/** What is needed to buy an order again, or why that isn't possible. */
export const Repurchase = record({
  isError: bool('is_error'),
  errorMessageTitle: text('error_message_title'),
  errorMessageContent: text('error_message_content'),
  productHashes: list(text(), 'products_info'),
  customerInfo: nested(
    record({ receiverId: text('receiver_id'), fullName: text('full_name'), phone: text() }),
    'customer_info',
  ),
  paymentInfo: nested(
    record({
      card: int(),
      cardId: int('card_id'),
      paymentMethod: int('payment_method'),
      paymentType: int('payment_type'),
    }),
    'payment_info',
  ),
  stationInfo: nested(StationInfoEntity, 'station_info'),
})
export type Repurchase = Of<typeof Repurchase>

export const repurchase = (orderNumber: string) =>
  groceryClient.get(`/order/repurchase/${segment(orderNumber)}`, { as: Repurchase })
