/*
 * Switches the buyer to a station: the session's present station is put aside as the last one,
 * then the new one is saved as JSON.
 */
import { session } from '@/common/session/session'
import { stationCode } from '../core/chosen-station'
import { groceryShared } from '../core/grocery-shared'
import { type GroceryStation, stationToJson } from '../core/grocery-station'
import { saveStationInfo } from '../core/save-station-info'

/** Makes a station the buyer's one. Answers whether it is another than before. */
export function adoptStation(station: GroceryStation): boolean {
  // Worked out before the save, because the comparison reads the present code through
  // stationCode().
  const isStationChanged = isOtherStation(station.code)
  groceryShared.lastStationInfo.update(session.grelbyStation.state)
  saveStationInfo({ station: stationToJson(station), ignoreSyncStation: true })
  return isStationChanged
}

/**
 * An empty code never counts as another station: 'HN2' against 'HN1' is true, '' against 'HN1' is
 * false.
 */
export const isOtherStation = (code: string, present = stationCode()): boolean =>
  code !== '' && code !== present
