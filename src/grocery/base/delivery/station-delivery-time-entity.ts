import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A day on which the order can be delivered. */
export const StationDeliveryTimeEntity = record({
  deliveryTimestamp: text('delivery_timestamp'),
  deliveryTimeText: text('delivery_time_text'),
  /** It can't be chosen; `messageOff` says why. */
  isOffDay: bool('is_off_day'),
  isSelected: bool('is_selected'),
  messageOff: text('message_off'),
})
export type StationDeliveryTimeEntity = Of<typeof StationDeliveryTimeEntity>
