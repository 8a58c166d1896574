import { bool, list, maybe, object, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ErrorAction } from '../dialogs/error-entity'
import { HomeItem } from '../goods/home-item'
import { nested, rows } from '../goods/product-fields'
import { ZaloGroup } from '../station/zalo-group'
import { Transfer } from '../transfer/transfer'

export const OrderPaymentInfo = record({
  paymentTitle: text('payment_title'),
  paymentMessage: text('payment_message'),
  paymentMessageFail: text('payment_message_fail'),
  logoOrder: text('logo_order'),
  labelOrderNumber: text('label_order_number'),
  valueOrderNumber: text('value_order_number'),
  labelGrandTotal: text('label_grand_total'),
  valueGrandTotal: text('value_grand_total'),
  labelDeliveryFee: text('label_delivery_fee'),
  valueDeliveryFee: text('value_delivery_fee'),
  labelPaymentMethod: text('label_payment_method'),
  namePaymentMethod: text('name_payment_method'),
  cardPaymentMethod: text('card_payment_method'),
  logoPaymentMethod: text('logo_payment_method'),
  paymentMethodChangeText: text('payment_method_change_text'),
  labelGlimro: text('label_glimro'),
  valueGlimro: text('value_glimro'),
  labelPackage: text('label_package'),
  valuePackage: text('value_package'),
  labelNumberDeliveries: text('label_number_deliveries'),
  valueNumberDeliveries: text('value_number_deliveries'),
  /** For an order that is paid by a bank transfer. */
  metaData: maybe.one(Transfer, 'meta_data'),
  /** The value is HTML. */
  invoice: one(record({ label: text(), value: text(), tooltipText: text('tooltip_text'), deeplink: text() })),
})
export type OrderPaymentInfo = Of<typeof OrderPaymentInfo>

/** Where the order goes. */
export const OrderStationInfo = record({
  stationCode: text('station_code'),
  stationName: text('station_name'),
  stationPhone: text('station_phone'),
  stationTitle: text('station_title'),
  fullAddress: text('full_address'),
  latitude: real(),
  longitude: real(),
  deliveryTimeNote: text('delivery_time_note'),
  isD2d: bool('is_d2d'),
  zaloGroup: one(ZaloGroup, 'zalo_group'),
})
export type OrderStationInfo = Of<typeof OrderStationInfo>

export const displayedStationAddress = ({ stationName, fullAddress }: OrderStationInfo): string =>
  stationName === '' ? fullAddress : `${stationName}, ${fullAddress}`

/** A voucher that the buyer has won with the order. */
export const PromotionGiftVouchers = record({
  voucherTitle: text('voucher_title'),
  voucherName: text('voucher_name'),
  voucherNameColor: text('voucher_name_color'),
  voucherLogo: text('voucher_logo'),
  voucherFieldMessage: text('voucher_field_message'),
  labelEndDate: text('label_end_date'),
  valueEndDate: text('value_end_date'),
})
export type PromotionGiftVouchers = Of<typeof PromotionGiftVouchers>

/** A question of the result page's; shown when it has buttons. */
export const CheckoutResultDialogEntity = record({
  title: text(),
  message: text(),
  buttons: rows(record({ label: text(), action: text() })),
})
export type CheckoutResultDialogEntity = Of<typeof CheckoutResultDialogEntity>

/** How an order stands after its payment, and what its result page shows. */
export const CheckoutResultEntity = record({
  orderPaymentStatus: text('order_payment_status'),
  orderPaymentInfo: nested(OrderPaymentInfo, 'order_payment_info'),
  orderStationInfo: one(OrderStationInfo, 'order_station_info'),
  orderActions: rows(ErrorAction, 'order_actions'),
  promotionInfo: one(
    record({ promotionGiftVouchers: rows(PromotionGiftVouchers, 'promotion_gift_vouchers') }),
    'promotion_info',
  ),
  /** What the buyer may put into the phone's calendar. */
  orderCalendarInfo: object('order_calendar_info'),
  listCalendarInfo: list(object(), 'list_calendar_info'),
  isPaymentRefCode: bool('is_payment_ref_code'),
  isNewBuyer: bool('is_new_buyer'),
  isDetailCollapsed: bool('is_detail_collapsed'),
  /** The voucher and the source of the order, for analytics. */
  trackingInfo: maybe.one(
    record({
      voucherCode: text('voucher_code'),
      voucherValue: text('voucher_value'),
      voucherCampaign: text('voucher_campaign'),
      sourceItemTypeStr: text('source_item_type_str'),
    }),
    'tracking_info',
  ),
  /** Asked before the buyer leaves for the home. */
  backToHomePopup: one(CheckoutResultDialogEntity, 'back_to_home_popup'),
  /** Blocks as the home has them. */
  widgets: rows(HomeItem),
})
export type CheckoutResultEntity = Of<typeof CheckoutResultEntity>
