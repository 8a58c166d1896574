/*
 * Describes a station's details as JSON: a field whose key differs names it, as fullAddress does
 * with full_address, and the others go by their own name. Labels, badge and chat group are read by
 * records of their own, and the type follows from the whole.
 */
import { bool, int, list, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { SearchStationLabelEntity, StationBadgeEntity } from '../core/grocery-station'
import { ZaloGroupEntity } from './zalo-group-entity'

/** All that is known of a station. */
export const StationDetailEntity = record({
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
  labels: list(SearchStationLabelEntity, 'list_label'),
  note: text(),
  zaloGroup: one(ZaloGroupEntity, 'zalo_group'),
  badge: one(StationBadgeEntity),
})
export type StationDetailEntity = Of<typeof StationDetailEntity>
