import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { StationKind } from '../base/station-picker/station-kind'
import { matchFilter } from './match-filter'

/** A province, town or station where buses leave or arrive. */
export const BusStation = record({
  id: strict.text(),
  name: maybe.text(),
  code: maybe.text(),
  type: maybe.int(),
  urlId: maybe.text('url_id'),
  baseId: maybe.text('base_id'),
  province: maybe.text(),
  popularArrival: maybe.bool(),
  popularDeparture: maybe.bool(),
  /** More words by which it is found. */
  skeys: maybe.text(),
})
export type BusStation = Of<typeof BusStation>

/** How bus stations are picked for a trip. */
export const busStationKind: StationKind<BusStation> = {
  pickerName: ({ name = '' }) => name,
  // Towns of this type are known by their province.
  pickerSubName: ({ type, province = '' }) => (type === 5 ? province : ''),
  isMatch: ({ skeys, name, code }, typed) => [skeys, name, code].some((words) => matchFilter(words, typed)),
  isSame: (one, other) => one === other || (one.id !== undefined && one.id === other.id),
}

export function isProvince({ id, baseId, name, province }: BusStation): boolean {
  return id === baseId || name === province
}
