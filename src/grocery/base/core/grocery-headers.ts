import { session } from '@/common/session/session'
import { apiVersion, selectedRegionId, stationCode } from './chosen-station'
import { getABTestConfig, getDeviceInfoPlus, getMobileCarrier } from './grocery-channel'

/** What every grocery request tells of the buyer, the phone and the place, as they are at this moment. */
export function groceryHeaders(): Record<string, string | undefined> {
  return {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    Version: apiVersion,
    Authorization: session.user.state?.accessToken,
    'Device-Id': session.device.state?.deviceId,
    'Track-Id': session.device.state?.trackId,
    'Station-Code': stationCode(),
    'Region-Id': selectedRegionId(),
    Platform: 'Android',
    ...toldByHost,
  }
}

/** Asks the host for the rest. Requests that leave before it answers do without. */
export async function loadHostHeaders(): Promise<void> {
  const add = (headers: Record<string, string>) => {
    toldByHost = { ...toldByHost, ...headers }
  }
  await Promise.all([
    getMobileCarrier().then((carrier) => add({ 'C-C': carrier })),
    getDeviceInfoPlus().then((device) => add(withSoundNames(device))),
    getABTestConfig().then((config) => add({ 'AB-Test': config })),
  ])
}

let toldByHost: Record<string, string> = {}

/** One name that isn't a header's would make every request fail. */
const withSoundNames = (headers: Record<string, string>) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => /^[\w!#$%&'*+.^`|~-]+$/.test(name)))
