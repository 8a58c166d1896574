import { getDeviceInfo, MeasuredDeviceInfo } from '@/common/session/get-device-info'
import { writeJson } from '@/platform/json/json'

/** The wallet's own version, as its services count them. */
export const walletVersion = '1.7.8'

/** The device as the wallet's services know it, for the header "deviceinfo" and for reports. */
export async function walletDeviceInfo(): Promise<string> {
  const device = await getDeviceInfo()
  return writeJson(
    MeasuredDeviceInfo.write({ ...device, appVersion: walletVersion, os: `${device.os ?? ''}_aia` }),
  )
}
