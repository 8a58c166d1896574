import { actionGetUDID } from '@/platform/host/native-methods'
import { maybe } from '@/platform/json/fields'
import { writeJson } from '@/platform/json/json'
import { type Of, record } from '@/platform/json/record'
import { DeviceInfo } from './host-records'
import { session } from './session'

/** The device as the shopping services know it from their headers. */
export const MeasuredDeviceInfo = record({
  appVersion: maybe.text(),
  brand: maybe.text(),
  model: maybe.text(),
  os: maybe.text(),
  osVersion: maybe.text(),
  udid: maybe.text(),
  versionCode: maybe.text(),
})
export type MeasuredDeviceInfo = Of<typeof MeasuredDeviceInfo>

/**
 * What the host's route told of the device, completed by the web view's user agent and by the host's answer. That
 * may be long in coming: requests wait for it a moment only.
 */
export async function getDeviceInfo({ dev = false } = {}): Promise<MeasuredDeviceInfo> {
  const told = session.device.state
  const { build, ...seen } = readUserAgent(globalThis.navigator?.userAgent ?? '')
  return MeasuredDeviceInfo.make({
    appVersion: told?.appVersion || undefined,
    brand: told?.brand || seen.brand,
    model: told?.model || seen.model,
    os: told?.os || seen.os,
    osVersion: told?.osVersion || seen.osVersion,
    udid: told?.udid || (dev ? build : await actionGetUDID()),
    versionCode: told?.versionCode || undefined,
  })
}

/** The device as JSON: the host's own record where it gave one, with a missing id filled in. */
export function deviceInfoToJson(measured: MeasuredDeviceInfo): string {
  const told = session.device.state
  if (!told) return writeJson(MeasuredDeviceInfo.write(measured))
  return writeJson(DeviceInfo.write({ ...told, udid: told.udid || (measured.udid ?? '') }))
}

interface Seen {
  os?: string
  osVersion?: string | undefined
  brand?: string
  model?: string | undefined
  build?: string | undefined
}

function readUserAgent(text: string): Seen {
  const android = /Android ([\d.]+)(?:; ([^;)]+?))?(?: Build\/([^;)]+))?[;)]/.exec(text)
  if (android) {
    const [, osVersion, model, build] = android
    // Web views that keep the model to themselves call every phone "K".
    return { os: 'Android', osVersion, model: model === 'K' ? undefined : model, build }
  }
  const apple = /\((iPhone|iPad|iPod)[^)]* OS ([\d_]+)/.exec(text)
  if (apple) return { os: 'iOS', osVersion: apple[2]?.replaceAll('_', '.'), brand: 'Apple', model: apple[1] }
  return {}
}
