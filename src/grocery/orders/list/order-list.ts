import { MessageEntity } from '@/grocery/base/core/message-entity'
import { rows } from '@/grocery/base/goods/product-fields'
import { Transfer } from '@/grocery/base/transfer/transfer'
import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { futureDeadline } from '../parts/deadline'
import { ReferenceOrderInfo } from '../parts/reference-order-info'
import { OrderProduct } from '../product/order-product'

/** What the buyer can do about an order. Its kind is the member of `orderButton` that it stands in. */
const ButtonEntity = record({
  label: text(),
  message: text(),
  position: int(),
  /** A link, for those that lead somewhere. */
  value: text(),
  isPrimary: bool('is_primary'),
})
export type ButtonEntity = Of<typeof ButtonEntity>

/** An order as the list shows it. Texts may be HTML. */
export const ListOrder = record({
  orderNumber: text('order_number'),
  badgeOrderStatus: one(
    record({ text: text(), textColor: text('text_color'), backgroundColor: text('background_color') }),
    'badge_order_status',
  ),
  messageTotalItems: text('message_total_items'),
  repaymentTimestamp: one(
    record({ labelRemain: text('label_remain'), endsAt: futureDeadline('timestamp_remain') }),
    'repayment_timestamp',
  ),
  deliveryDurationNote: text('delivery_duration_note'),
  orderMessage: one(MessageEntity, 'order_message'),
  logoGrelby: text('logo_grelby'),
  nameGrelby: text('name_grelby'),
  claimMessage: text('claim_message'),
  iconClaimMessage: text('icon_claim_message'),
  products: list(OrderProduct),
  referenceOrderInfo: one(ReferenceOrderInfo, 'reference_order_info'),
  groupInfo: one(record({ groupId: text('group_id'), groupName: text('group_name') }), 'group_info'),
  orderPaymentInfo: list(record({ label: text(), value: text() }), 'order_payment_info'),
  orderPaymentInfoMetaData: maybe.one(Transfer, 'order_payment_info_meta_data'),
  orderButton: one(
    record({
      buttonFeedback: maybe.one(ButtonEntity, 'button_feedback'),
      buttonRating: maybe.one(ButtonEntity, 'button_rating'),
      buttonRepayment: maybe.one(ButtonEntity, 'button_repayment'),
      buttonRepurchase: maybe.one(ButtonEntity, 'button_repurchase'),
      buttonInvoice: maybe.one(ButtonEntity, 'button_invoice'),
    }),
    'order_button',
  ),
})
export type ListOrder = Of<typeof ListOrder>

/** Stands in a tab without orders. */
export const EmptyOrder = record({
  image: text(),
  title: text(),
  message: text(),
  action: list(record({ label: text(), value: text() })),
})
export type EmptyOrder = Of<typeof EmptyOrder>

/** One page of a tab. */
export const OrderListData = record({
  listOrder: rows(ListOrder, 'list_order'),
  total: int(),
  /** Where the next page begins; 0 when there is none. */
  skip: int(),
  /** Goes back with the next request. */
  startAt: int('start_at'),
  /** The orders stand below the stations they go to. */
  isGroup: bool('is_group'),
  isProblem: bool('is_problem'),
  emptyOrders: one(EmptyOrder, 'empty_orders'),
  /** A picture. */
  qrCode: text('qr_code'),
})
export type OrderListData = Of<typeof OrderListData>
