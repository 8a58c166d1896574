import { isLogin } from './buyer'
import { ogClient } from './og-client'
import { OGConfig } from './og-config'
import { getBaseUrlParams, stationCode } from './og-manager'

/** The station that the buyer has just chosen: the next check doesn't move the buyer away from it. */
let ignoredCode = ''

export const isIgnoreSyncStation = (): boolean => ignoredCode !== '' && ignoredCode === stationCode()

export function saveIgnoreSyncStation(code: string): void {
  ignoredCode = code
  if (isLogin()) void saveStation(code)
}

/** Once the server has been told, the station is checked again like any other. */
export function forgetIgnoreSyncStation(): void {
  ignoredCode = ''
}

/** Keeps the station with the buyer's account. */
export function saveStation(code: string) {
  const body = { ...getBaseUrlParams(), station_code: code }
  return ogClient.post('/config/station-code', body, { base: OGConfig.OG_URL_V2() })
}
