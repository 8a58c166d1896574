import { Glimro } from '@/grocery/base/glimro/glimro-info'
import { OrderPaymentMethod } from '@/grocery/base/orders/order-payment-method'
import { OrderStation } from '@/grocery/base/orders/order-station'
import { VoucherApplyDetail } from '@/grocery/base/orders/voucher-records'
import { CustomerNote } from '@/grocery/base/receiver/customer-note'
import { bool, int, list, maybe, one, or, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { deadline } from '../parts/deadline'
import { ReferenceOrderInfo } from '../parts/reference-order-info'
import { OrderProduct } from '../product/order-product'
import { OrderStep } from '../status/order-step'
import { orderButtons } from './order-button'

/** What the buyer has to know and to write to cancel an order. */
export const OrderCancelInfo = record({
  title: text(),
  description: text(),
  placeholder: text(),
  warningMessage: text('warning_message'),
  /** How long the reason may be; 0 when the server doesn't say. */
  minLength: int('min_length'),
  maxLength: int('max_length'),
  /** Until then the order can be cancelled. */
  endsAt: deadline('timestamp_remain'),
  messageExpired: text('message_expired'),
  popupExpired: one(
    record({ title: text(), message: text(), button: one(record({ label: text(), value: text() })) }),
    'popup_expired',
  ),
})
export type OrderCancelInfo = Of<typeof OrderCancelInfo>

/** Who takes the order. */
const CustomerInfo = record({
  fullName: text('full_name'),
  phone: text(),
  /** Where it is brought to, as HTML. */
  fullAddress: text('full_address'),
  /** The buyer may change it; else the message says why not. */
  updatable: bool(),
  updatableMessage: text('updatable_message'),
  isHideTooltip: bool('is_hide_tooltip'),
})
export type CustomerInfo = Of<typeof CustomerInfo>

/** Asks the buyer how the order was. */
export const RatingBottomSheet = record({ title: text(), message: text(), note: text() })
export type RatingBottomSheet = Of<typeof RatingBottomSheet>

/** What the buyer said about the order. */
export const OrderRatingInfo = record({
  ratingStar: int('rating_star'),
  ratingStarMessage: text('rating_star_message'),
  ratingDescription: text('rating_description'),
  ratingTime: text('rating_time'),
  images: list(text()),
})
export type OrderRatingInfo = Of<typeof OrderRatingInfo>

/** Where a complaint begins. */
export const OrderFeedback = record({
  title: text(),
  /** HTML. */
  description: text(),
  value: text(),
  /** The native app takes complaints; else the description tells what to do. */
  isRedirect: bool('is_redirect'),
  isExpiredFeedback: bool('is_expired_feedback'),
})

/** What there is to say about the package that the order belongs to. */
export const PackageMessage = record({
  message: text(),
  actionButtons: list(
    record({ label: text(), value: text(), isPrimaryBtn: bool('is_primary_btn') }),
    'action_buttons',
  ),
})
export type PackageMessage = Of<typeof PackageMessage>

const totalDetails = list(
  record({ label: text(), value: text(), isGlimro: bool('is_glimro'), isVoucher: bool('is_voucher') }),
  'total_detail',
)

/** What the order costs, in the words of the server. */
const TotalInfo = record({
  labelGrandTotal: text('label_grand_total'),
  valueGrandTotal: text('value_grand_total'),
  totalDetails: {
    ...totalDetails,
    // A discount of nothing isn't worth a line.
    read: (value) => totalDetails.read(value).filter((row) => row.label !== 'Ưu đãi' || row.value !== '0đ'),
  } satisfies typeof totalDetails,
  /** Their values are HTML. */
  totalSummaries: list(record({ label: text(), value: text() }), 'total_summary'),
})
export type TotalInfo = Of<typeof TotalInfo>

const ProductsInfo = record({ products: list(OrderProduct) })

const products: Field<readonly OrderProduct[]> = {
  key: 'products_info',
  read: (value) => ProductsInfo.read(value).products,
  write: (items) => ProductsInfo.write({ products: items }),
}

/** An order with all that its page shows. */
export const OrderDetail = record({
  orderNumber: text('order_number'),
  orderStatus: or(maybe.int('order_status'), -1),
  orderStatusStr: text('order_status_str'),
  subTitleOrderStatus: text('sub_title_order_status'),
  /** "d2d" when it goes to the door, as is the stage. */
  type: text(),
  orderProgress: one(record({ currentStage: text('current_stage') }), 'order_progress'),
  orderStepsV2: list(OrderStep, 'order_step_v2'),
  buttons: orderButtons('order_button'),
  orderCancelInfo: one(OrderCancelInfo, 'order_cancel_info'),

  customerInfo: one(CustomerInfo, 'customer_info'),
  stationInfo: one(OrderStation, 'station_info'),
  riderInfo: one(record({ phoneNumber: text('phone_number') }), 'rider_info'),
  customerNote: one(CustomerNote, 'customer_note'),

  products,
  /** HTML. */
  messageOrderItems: text('message_order_items'),
  packageMessage: one(PackageMessage, 'package_message'),
  referenceOrderInfo: one(ReferenceOrderInfo, 'reference_order_info'),
  /** The address of a picture. */
  qrCode: text('qr_code'),

  totalInfo: one(TotalInfo, 'total_info'),
  paymentInfo: one(OrderPaymentMethod, 'payment_info'),
  labelOrderPaymentDate: text('label_order_payment_date'),
  valueOrderPaymentDate: text('value_order_payment_date'),
  glimroInfo: one(Glimro, 'glimro'),
  voucherDetail: one(VoucherApplyDetail, 'voucher_detail'),

  /** A claim as customer care reads it, in JSON. */
  claimInfo: text('claim_info'),
  orderFeedback: maybe.one(OrderFeedback, 'order_feedback'),
  ratingBottomSheet: one(RatingBottomSheet, 'rating_bottom_sheet'),
  /** The buyer is to be asked without a tap. */
  isRatingBottomSheet: bool('is_rating_bottom_sheet'),
  orderRatingInfo: one(OrderRatingInfo, 'order_rating_info'),
})
export type OrderDetail = Of<typeof OrderDetail>
