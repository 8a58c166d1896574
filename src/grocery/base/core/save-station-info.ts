import { GrelbyStationInfo } from '@/common/session/host-records'
import { updateGrelbyStationInfo } from '@/common/session/session'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { Signal } from '@/platform/state/signal'
import { selectedRegionId, updateHeader } from './chosen-station'
import { actionChooseStation } from './grocery-channel'
import { saveIgnoreSyncStation } from './ignore-sync-station'
import { startFeatures } from './start-features'

/** The buyer now shops in another region, where the chosen products may not exist. */
export const regionChanged = new Signal()

interface StationChoice {
  /** The whole station, as it is written for the host. */
  station?: JsonObject
  stationCode?: string
  regionId?: string
  /** The server is not to move the buyer away from it. */
  ignoreSyncStation?: boolean
  clearProductSelectedOnRegionChanged?: boolean
}

/** Lets the buyer shop from another station or region, and tells the host. */
export function saveStationInfo({
  station,
  stationCode = '',
  regionId = '',
  ignoreSyncStation = false,
  clearProductSelectedOnRegionChanged = true,
}: StationChoice): void {
  const before = selectedRegionId()
  const chosen = station ?? { code: stationCode, region_id: regionId }
  const code = readText(chosen.code)
  if (ignoreSyncStation) saveIgnoreSyncStation(code)
  updateHeader({
    stationCode: code,
    selectedRegionId: readText(chosen.region_id),
    isForceUpdateStationInfo: station !== undefined,
  })
  const isElsewhere = updateGrelbyStationInfo(GrelbyStationInfo.read(chosen))
  if (isElsewhere && clearProductSelectedOnRegionChanged && selectedRegionId() !== before) {
    void startFeatures().then(() => regionChanged.send())
  }
  void actionChooseStation(chosen)
}
