import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { deadline } from '../parts/deadline'

export const MessageOrderStatus = record({
  /** Holds "hh:ii" or "{time}" where the time that is left belongs. */
  message: text(),
  type: text(),
  /** When the time ends that the message tells. */
  endsAt: deadline('timestamp_remain'),
  linkDetail: text('link_detail'),
})
export type MessageOrderStatus = Of<typeof MessageOrderStatus>

/** A step on an order's way to the buyer. */
export const OrderStep = record({
  /** The order has come this far. */
  isStepSelected: bool('is_step_selected'),
  /** Counted from 1. */
  stepId: int('step_id'),
  textOrderStatus: text('text_order_status'),
  iconOrderStatus: nested(
    record({ icon: text(), backgroundColor: text('background_color'), borderColor: text('border_color') }),
    'icon_order_status',
  ),
  messageOrderStatus: nested(MessageOrderStatus, 'message_order_status'),
  isOrderFailed: bool('is_order_failed'),
})
export type OrderStep = Of<typeof OrderStep>
