/*
 * Describes the station that StationDetailBloc asks for and hands on in its loaded state. Pictures
 * are read as they come, empty addresses included, and the bloc filters those out afterwards.
 * Changing a key here changes what is read from the answer.
 */
import { bool, int, list, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { SearchStationLabel, StationBadgeEntity } from '../core/grocery-station'
import { ZaloGroup } from './zalo-group'

/** All that is known of a station. */
export const StationDetail = record({
  distance: int(),
  distanceText: text('distance_text'),
  distanceEst: text('distance_est'),
  fullAddress: text('full_address'),
  lat: real(),
  lng: real(),
  name: text(),
  phone: text(),
  regionId: text('region_id'),
  openTimeLabel: text('open_time_label'),
  images: list(text()),
  isSupportColdStorage: bool('is_support_cold_storage'),
  labels: list(SearchStationLabel, 'list_label'),
  note: text(),
  zaloGroup: one(ZaloGroup, 'zalo_group'),
  badge: one(StationBadgeEntity),
})
export type StationDetail = Of<typeof StationDetail>
