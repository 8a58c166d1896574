import { isLogin } from './buyer'
import { getBaseUrlParams, stationCode } from './chosen-station'
import { groceryAddresses } from './grocery-addresses'
import { groceryClient } from './grocery-client'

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
  return groceryClient.post('/config/station-code', body, { base: groceryAddresses.OG_URL_V2() })
}
