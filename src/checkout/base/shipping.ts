import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** When a parcel may arrive. */
export const DeliveryTime = record({
  id: int(),
  title: text(),
  shortName: text('short_name'),
  /** HTML */
  subTitle: text('sub_title'),
  isSelected: bool('is_selected'),
})
export type DeliveryTime = Of<typeof DeliveryTime>

export const Carrier = record({
  id: text('carrier_id'),
  code: text('carrier_code'),
  name: text('carrier_name'),
  fee: text('delivery_fee'),
  /** What the buyer pays after the discount; empty when there is none. */
  feeAfterDiscount: text('delivery_fee_discount'),
  duration: text('delivery_duration'),
  durationNote: text('delivery_duration_note'),
  /** May hold HTML. */
  notes: list(text(), 'carrier_note'),
  error: text(),
  deliveryTimes: list(DeliveryTime, 'delivery_time_options'),
  feeMessage: text('message_carrier_detail'),
  /** Both may hold HTML; the value "-" draws a line. */
  feeLines: list(
    record({ label: text('label_name'), value: text('label_value') }),
    'shipping_carrier_details',
  ),
  selfTransportMessage: text('message_self_transport'),
})
export type Carrier = Of<typeof Carrier>

export const ShippingInfo = record({
  carriers: list(Carrier, 'list_carrier'),
  currentCarrier: text('current_carrier'),
  error: text(),
  errorTitle: text('error_title'),
  errorMessage: text('error_message'),
  freeShippingMessage: text('free_shipping_message'),
  deliveryTimeId: int('delivery_time_option_id'),
})
export type ShippingInfo = Of<typeof ShippingInfo>
