import { CartPopUp } from '@/grocery/base/cart/cart-records'
import { EconomyStep } from '@/grocery/base/economy-steps/economy-step'
import { colors } from '@/grocery/base/goods/colors'
import { listedProducts, withListAlgo } from '@/grocery/base/goods/list-product'
import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, text } from '@/platform/json/fields'
import { type Codec, type Field, type Of, record } from '@/platform/json/record'
import { packHead } from './economy-pack-entity'

/** Who receives a bought pack, where and when. */
export const NextDeliveryInfo = record({
  title: text(),
  userIcon: text('user_icon'),
  userName: text('user_name'),
  userPhone: text('user_phone'),
  userInfoChangable: bool('user_info_changable'),
  stationIcon: text('station_icon'),
  stationName: text('station_name'),
  stationCode: text('station_code'),
  stationChangable: bool('station_changable'),
  regionId: int('region_id'),
  cabinetType: int('cabinet_type'),
  /** HTML, as the next text. */
  openTime: text('open_time'),
  dateReceiptText: text('date_receipt_text'),
  dateReceiptIcon: text('date_receipt_icon'),
})
export type NextDeliveryInfo = Of<typeof NextDeliveryInfo>

export const OrderInfo = record({
  orderNumber: text('order_number'),
  statusIcon: text('status_icon'),
  /** HTML. */
  statusText: text('status_text'),
  deepLink: text('deep_link'),
})
export type OrderInfo = Of<typeof OrderInfo>

/** Absent only when its key is: null is sent for an empty one. */
const sent = <T>(of: Codec<T>, key: string): Field<T | undefined> => ({
  key,
  read: (value) => (value === undefined ? undefined : nested(of).read(value)),
  write: (value) => value && of.write(value),
})

/** All about one saving pack. */
export const EconomyPackDetail = withListAlgo(
  record({
    ...packHead,
    ...listedProducts,
    products: { ...listedProducts.products, key: 'products' },
    originalPrice: int('original_price'),
    finalPrice: int('final_price'),
    totalNumberDeliveries: int('total_number_deliveries'),
    /** HTML, as the conditions are. */
    totalNumberDeliveriesText: text('total_number_deliveries_text'),
    totalDays: int('total_days'),
    conditionOfUses: text('condition_of_uses'),
    steps: list(nested(EconomyStep)),
    headerBackgroundColors: colors('header_background_colors'),
    dateReceiptText: text('date_receipt_text'),
    dateReceiptDescription: text('date_receipt_description'),

    /** Of a bought pack alone. */
    nextDeliveryInfo: sent(NextDeliveryInfo, 'next_delivery_info'),
    /** In seconds. */
    nextDeliveryDate: int('next_delivery_date'),
    orderInfo: sent(OrderInfo, 'order_info'),
    deliveryHistory: nested(record({ text: text(), deepLink: text('deep_link') }), 'delivery_history'),

    /** Why it can't be bought. */
    purchaseErrorMessage: text('purchase_error_message'),
    /** What the buyer has to decide about the station first. */
    stationPopup: nested(CartPopUp, 'station_popup'),
    /** What a suitable station must have, as a link's query. */
    stationParams: text('station_params'),
    stopSellingPopup: nested(
      record({
        title: text(),
        description: text(),
        buttonText: text('button_text'),
        isShow: bool('is_show'),
      }),
      'stop_selling_popup',
    ),
  }),
)
export type EconomyPackDetail = Of<typeof EconomyPackDetail>
