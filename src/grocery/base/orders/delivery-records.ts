import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { entriesOf, isJsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { type Field, type Of, readAt, record } from '@/platform/json/record'
import { StationDeliveryTimeEntity } from '../delivery/station-delivery-time-entity'
import { nested, rows } from '../goods/product-fields'
import { CheckoutProduct } from './checkout-product'

/*
 * How and when the order reaches the buyer. Timestamps are texts with a number of seconds, fractions included.
 */

const deliveryTimes = (key = 'delivery_times') => rows(StationDeliveryTimeEntity, key)

/** What makes up the fee. A row labelled "-" is a line between the others; values and the message are HTML. */
export const ShippingDetail = record({
  messageDetail: text('message_detail'),
  listDetail: list(nested(record({ label: text(), value: text() })), 'list_detail'),
})
export type ShippingDetail = Of<typeof ShippingDetail>

/** One way of delivery: to a station, or to the door. */
export const CarrierDeliveryInfo = record({
  isD2d: bool('is_d2d'),
  isSelected: bool('is_selected'),
  isError: bool('is_error'),
  title: text(),
  /** The station's. */
  name: text(),
  fullAddress: text('full_address'),
  stationCode: text('station_code'),
  addressIdSelected: int('address_id_selected'),
  /** HTML. */
  valueShippingFee: text('value_shipping_fee'),
  shippingDetail: one(ShippingDetail, 'shipping_detail'),
  deliveryDurationNote: text('delivery_duration_note'),
  deliveryTimestampSelected: text('delivery_timestamp_selected'),
  deliveryTimes: deliveryTimes(),
})
export type CarrierDeliveryInfo = Of<typeof CarrierDeliveryInfo>

export const addressText = ({ isD2d, name, fullAddress }: CarrierDeliveryInfo): string =>
  isD2d ? fullAddress : `${name}, ${fullAddress}`

/** The station's, then the one to the door, as far as they are offered. */
const carriers: Field<readonly CarrierDeliveryInfo[]> = {
  key: 'list_carrier',
  read(value) {
    const { station, d2d } = readMap(value)
    return Object.entries({ station, d2d })
      .filter(([, carrier]) => carrier !== undefined && carrier !== null)
      .map(([name, carrier]) => readAt(name, nested(CarrierDeliveryInfo), carrier))
  },
  write: () => undefined,
}

export const DeliveryInfo = record({
  isD2d: bool('is_d2d'),
  name: text(),
  title: text(),
  question: text(),
  actionQuestion: one(record({ action: text(), label: text() }), 'action_question'),
  fullAddress: text('full_address'),
  valueShippingFee: text('value_shipping_fee'),
  shippingDetail: one(ShippingDetail, 'shipping_detail'),
  deliveryDurationNote: text('delivery_duration_note'),
  packageDeliveryDurationNote: text('package_delivery_duration_note'),
  deliveryTimestampSelected: text('delivery_timestamp_selected'),
  /** For the choice of another station. */
  selectedDeliveryTimestamp: text('selected_delivery_timestamp'),
  deliveryTimes: deliveryTimes(),
  carriers,
})
export type DeliveryInfo = Of<typeof DeliveryInfo>

export const selectedCarrier = (
  delivery: Pick<DeliveryInfo, 'carriers'> | undefined,
): CarrierDeliveryInfo | undefined => delivery?.carriers.find(({ isSelected }) => isSelected)

/** The address to whose door the order would go; 0 without a choice between two carriers. */
export const addressIdSelected = (delivery: DeliveryInfo | undefined): number =>
  delivery?.carriers[1]?.addressIdSelected ?? 0

/** Comes before the choice of another day, when it has actions. "secondary" is a style of buttons, all others are primary. */
export const DeliveryPopupEntity = record({
  images: list(text()),
  title: text(),
  message: text(),
  actions: rows(record({ style: text(), label: text(), value: text() })),
})
export type DeliveryPopupEntity = Of<typeof DeliveryPopupEntity>

const SectionErrorEntity = record({ message: text(), type: text() })
export type SectionErrorEntity = Of<typeof SectionErrorEntity>

const section = record({
  deliveryText: text('delivery_text'),
  messageWarning: text('message_warning'),
  messageSuggestReward: text('message_suggest'),
  sectionError: one(SectionErrorEntity, 'error'),
  deliveryTimestampSelected: text('delivery_timestamp_selected'),
  deliveryTimes: deliveryTimes(),
  deliveryPopup: maybe.one(DeliveryPopupEntity, 'delivery_popup'),
  products: list(nested(CheckoutProduct)),
})

/** The lines that are delivered together. */
export type DeliveryProductsInfo = Of<typeof section> & { readonly key: string }

/** The sections in the server's order, although their keys look like numbers. */
export const deliveryProductsSections: Field<readonly DeliveryProductsInfo[]> = {
  key: 'delivery_products_info',
  read: (value) =>
    (isJsonObject(value) ? entriesOf(value) : [])
      .filter(([, content]) => isJsonObject(content))
      .map(([key, content]) => ({ key, ...readAt(key, section, content) })),
  write: () => undefined,
}

export const ShippingInfo = record({ isD2d: bool('is_d2d'), shippingFee: int('shipping_fee') })
export type ShippingInfo = Of<typeof ShippingInfo>

/** The banner above everything; shown when it has a title or a message. */
export const HeaderInfoEntity = record({
  title: text(),
  message: text(),
  iconUrl: text('icon_url'),
  backgroundColor: text('background_color'),
})
export type HeaderInfoEntity = Of<typeof HeaderInfoEntity>

/** The station of the order. */
export const StationInfoEntity = record({
  stationCode: text('station_code'),
  stationName: text('station_name'),
  stationPhone: text('station_phone'),
  fullAddress: text('full_address'),
  deliveryDurationNote: text('delivery_duration_note'),
  deliveryTimestampSelected: text('delivery_timestamp_selected'),
  stationDeliveryTimes: deliveryTimes('station_delivery_times'),
})
export type StationInfoEntity = Of<typeof StationInfoEntity>
