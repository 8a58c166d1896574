import { bool, int, list, maybe, one, real, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

/** A label on a station's card. */
export const SearchStationLabel = record({
  iconUrl: text('icon_url'),
  text: text(),
  description: text(),
  backgroundColor: text('background_color'),
  textColor: text('text_color'),
})
export type SearchStationLabel = Of<typeof SearchStationLabel>

export const StationBadgeEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  backgroundColor: text('background_color'),
  borderColor: text('border_color'),
})
export type StationBadgeEntity = Of<typeof StationBadgeEntity>

/** A station where the buyer picks up orders, as every answer of the grocery's services tells it. */
export const GroceryStation = record({
  name: text(),
  address: text('full_address'),
  phone: maybe.text(),
  note: maybe.text(),
  code: text(),
  distanceText: text('distance_text'),
  distance: real(),
  partnerId: int('partner_id'),
  partnerCode: text('partner_code'),
  partnerName: text('partner_name'),
  cityId: text('city_id'),
  cityName: text('city_name'),
  districtName: text('district_name'),
  wardName: text('ward_name'),
  regionId: text('region_id'),
  imageUrl: text('image_url'),
  lat: real(),
  lng: real(),
  isSupportColdStorage: bool('is_support_cold_storage'),
  labels: list(SearchStationLabel, 'list_label'),
  openTime: one(record({ text: text(), color: text() }), 'open_time'),
  openTimeLabel: maybe.text('open_time_label'),
  stationIssueText: maybe.text('station_issue_text'),
  badge: one(StationBadgeEntity),
})
export type GroceryStation = Of<typeof GroceryStation>

export const isValidStation = ({ code, regionId }: GroceryStation): boolean => code !== '' || regionId !== ''

/** The station as `saveStationInfo` and the host take it. */
export function stationToJson(station: GroceryStation): JsonObject {
  const { full_address, list_label, open_time, badge, ...others } = GroceryStation.write(station)
  return { ...others, address: full_address }
}
