import { deviceInfoToJson, getDeviceInfo, MeasuredDeviceInfo } from '@/common/session/get-device-info'
import { session } from '@/common/session/session'
import { router } from '@/platform/navigation/router'

// Stands in while the host's own version isn't known.
const defaultAppVersion = '1.34.0'
let measured = MeasuredDeviceInfo.make({ appVersion: defaultAppVersion })

/** Measures the device for the headers. Requests that leave earlier do without what only the host can tell. */
export async function initDeviceInfo(): Promise<void> {
  const device = await getDeviceInfo({ dev: router.dev })
  measured = { ...device, appVersion: device.appVersion ?? defaultAppVersion }
}

/** What every request for digital goods tells: the device, and the account that is signed in at this moment. */
export function goodsHeaders(): Record<string, string | undefined> {
  return {
    Accept: 'application/json',
    deviceinfo: deviceInfoToJson(measured),
    udid: session.device.state?.udid || measured.udid,
    'zorvo-authorization': session.user.state?.accessToken || undefined,
  }
}
