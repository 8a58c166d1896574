import { ofBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { Cubit } from '@/platform/state/cubit'

/** The version of the grocery's interfaces that this module speaks. */
export const apiVersion = '7.6'

/**
 * The station and region that the buyer has chosen since the wing was opened. Where one is empty, the host's station
 * counts: ask `stationCode()` and `selectedRegionId()`.
 */
export const chosenStation = ofBuyer(new Cubit({ stationCode: '', selectedRegionId: '' }))

export const stationCode = (): string =>
  chosenStation.state.stationCode || (session.grelbyStation.state?.code ?? '')

export const selectedRegionId = (): string =>
  chosenStation.state.selectedRegionId || (session.grelbyStation.state?.regionId ?? '')

/** Without either, the buyer has to tell first where to deliver. */
export const hasStationCodeOrRegionId = (): boolean => stationCode() !== '' || selectedRegionId() !== ''

/** Tells one station and region from another: what was loaded for one mustn't be taken for the other's. */
export const presentPlace = (): string => `${stationCode()} ${selectedRegionId()}`

interface StationUpdate {
  stationCode?: string
  selectedRegionId?: string
  /** Takes over empty values too. */
  isForceUpdateStationInfo?: boolean
}

/** Sends another station or region with the requests from now on. The buyer's token needs no such call. */
export function updateHeader({ isForceUpdateStationInfo = false, ...next }: StationUpdate): void {
  chosenStation.update({
    stationCode: next.stationCode || (isForceUpdateStationInfo ? '' : stationCode()),
    selectedRegionId: next.selectedRegionId || (isForceUpdateStationInfo ? '' : selectedRegionId()),
  })
}

/** The parameters that most requests carry, as their query or in their body. */
export function getBaseUrlParams({ ignoreRegionId = false } = {}): Record<string, string> {
  const { trackId, deviceId } = session.device.state ?? {}
  const values = {
    station_code: stationCode(),
    region_id: ignoreRegionId ? '' : session.grelbyStation.state?.regionId,
    platform: 'Android',
    track_id: trackId,
    device_id: deviceId,
    version: apiVersion,
  }
  const given = Object.entries(values).filter((entry): entry is [string, string] => !!entry[1])
  return Object.fromEntries(given)
}
