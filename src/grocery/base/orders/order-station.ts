import { bool, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { StationDeliveryTimeEntity } from '../delivery/station-delivery-time-entity'
import { nested, rows } from '../goods/product-fields'
import { ZaloGroup } from '../station/zalo-group'

/** The station of an order that exists. */
export const OrderStation = record({
  stationCode: text('station_code'),
  stationName: text('station_name'),
  stationPhone: text('station_phone'),
  fullAddress: text('full_address'),
  lat: real(),
  lng: real(),
  openTime: text('open_time'),
  /** The buyer may choose another one; else the message says why not. */
  updatable: bool(),
  updatableMessage: text('updatable_message'),
  isHideTooltip: bool('is_hide_tooltip'),
  /** What another station has to offer. */
  searchInfo: nested(
    record({
      cabinetType: text('cabinet_type'),
      cityId: text('city_id'),
      deliveryTimestamp: text('delivery_timestamp'),
    }),
    'search_info',
  ),
  deliveryText: text('delivery_text'),
  messageWarning: text('message_warning'),
  deliveryTimes: rows(StationDeliveryTimeEntity, 'delivery_times'),
  zaloGroup: nested(ZaloGroup, 'zalo_group'),
  zaloContact: text('zalo_contact'),
})
export type OrderStation = Of<typeof OrderStation>
