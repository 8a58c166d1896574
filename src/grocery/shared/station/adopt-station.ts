/*
 * Switches the buyer to another station and tells whether that changed anything.
 */
import { session } from '@/common/session/session'
import { stationCode } from '@/grocery/core/og-manager'
import { ogShared } from '@/grocery/core/og-shared'
import { type OGStationEntity, stationToJson } from '@/grocery/core/og-station-entity'
import { saveStationInfo } from '@/grocery/core/save-station-info'

/** Makes a station the buyer's one. Answers whether it is another than before. */
export function adoptStation(station: OGStationEntity): boolean {
  // Compared before the new station is saved; afterwards the two codes would be the same.
  const isStationChanged = isOtherStation(station.code)
  // Also before saving, so that this keeps the station the buyer comes from.
  ogShared.lastStationInfo.update(session.grelbyStation.state)
  saveStationInfo({ station: stationToJson(station), ignoreSyncStation: true })
  return isStationChanged
}

/**
 * An empty code is never another station: with 'HN1' present, '' gives false and 'HN2' true.
 */
export const isOtherStation = (code: string, present = stationCode()): boolean =>
  code !== '' && code !== present
