import {
  CheckoutInfo,
  ConfigInfo,
  DeviceInfo,
  GrelbyStationInfo,
  InstallationAppsInfo,
  StationInfo,
} from '@/common/session/host-records'
import { configOf, configure, session } from '@/common/session/session'
import { parseJson, tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { parseWhole, readMap, readText } from '@/platform/json/readers'
import { reportError } from '@/platform/report/report-error'

/** What the host's route asks for. `none` leaves the page white. */
export type HostRoute =
  | { kind: 'checkout' }
  | { kind: 'paymentResult'; deepLink: string }
  | { kind: 'tirsel'; token: string; deepLink: string; parameters: JsonObject | undefined }
  | { kind: 'claim'; deepLink: string }
  | { kind: 'onlineGrocery'; deepLink: string }
  | { kind: 'deactiveAccount' }
  | { kind: 'shopTavix'; deepLink: string }
  | { kind: 'brevix'; deepLink: string }
  | { kind: 'address'; route: string }
  | { kind: 'none' }

/**
 * Reads the route that the host opens the module with, and takes over the records that its payload carries. Records
 * that it doesn't carry stay. A payload that can't be read throws, except where a wing opens without it.
 */
export function readHostRoute(route: string): HostRoute {
  if (parseUrl(route).startsWith('checkout')) return { kind: 'checkout' }
  const reader = readers.find(([start]) => route.startsWith(start))?.[1]
  return reader ? reader(route) : { kind: 'address', route }
}

/** Whom a route names as signed in, in a form that `takeUser` reads; nothing when it doesn't tell. */
export function userIn(route: string): unknown {
  const payload = tryParseJson(route.slice(route.indexOf('{')))
  return isJsonObject(payload) ? payload.userInfo : undefined
}

const readers: [start: string, read: (route: string) => HostRoute][] = [
  ['payment_result', readPaymentResult],
  ['bilvo', readBilvo],
  ['tirsel', readTirsel],
  ['lending', () => ({ kind: 'none' })],
  ['claim', readClaim],
  ['cash-loan/', () => ({ kind: 'none' })],
  ['online_grocery', readOnlineGrocery],
  ['deactive_account', readDeactiveAccount],
  ['shop-tavix', readShopTavix],
  ['brevix/', readBrevix],
]

/** The payloads that are read before the wing is known; answers the text that chooses it. */
function parseUrl(route: string): string {
  try {
    const checkout = payloadAfter(route, 'checkout/')
    if (checkout !== undefined) {
      const payload = objectIn(checkout)
      session.checkout.update(CheckoutInfo.read(readMap(payload.checkoutInfo)))
      configure(ConfigInfo.read(readMap(payload.configInfo)))
      session.device.update(DeviceInfo.read(readMap(payload.deviceInfo)))
      session.installedApps.update(InstallationAppsInfo.read(readMap(payload.installationAppsInfo)))
      setStationInfo(payload)
      return 'checkout'
    }
    const loan = payloadAfter(route, 'lending/') ?? payloadAfter(route, 'paylater/')
    if (loan !== undefined) {
      const payload = objectIn(loan)
      readDeviceAndFlavor(payload)
      return readText(payload.url)
    }
    const event = payloadAfter(route, 'event/')
    if (event !== undefined) {
      const payload = objectIn(event)
      readDeviceAndFlavor(payload)
      setStationInfo(payload)
    }
  } catch (error) {
    if (!(error instanceof SyntaxError)) throw error
  }
  return route
}

function readPaymentResult(route: string): HostRoute {
  const payload = objectIn(payloadAfter(route, 'payment_result/') ?? route)
  readDeviceAndFlavor(payload)
  return { kind: 'paymentResult', deepLink: readText(payload.deeplink) }
}

function readBilvo(route: string): HostRoute {
  const payload = objectIn(payloadAfter(route, 'bilvo/') ?? route)
  session.device.update(DeviceInfo.read(readMap(payload.deviceInfo)))
  return { kind: 'address', route }
}

function readTirsel(route: string): HostRoute {
  const text = payloadAfter(route, 'tirsel*') ?? route
  if (text === '') return { kind: 'tirsel', token: '', deepLink: '', parameters: undefined }
  const { flavor, userInfo: _, ...parameters } = objectIn(text)
  configure(configOf(readText(flavor)))
  const [token, deepLink] = [readText(parameters.tokenTirsel), readText(parameters.deeplink)]
  return { kind: 'tirsel', token, deepLink, parameters }
}

function readClaim(route: string): HostRoute {
  const payload = objectIn(payloadAfter(route, 'claim/') ?? route)
  readDeviceAndFlavor(payload)
  return { kind: 'claim', deepLink: readText(payload.deep_link_claim) }
}

function readOnlineGrocery(route: string): HostRoute {
  const deepLink = readWingPayload(route, 'online_grocery*', (payload) => {
    const zaloPay = innerObject(payload.zaloPay)
    if (zaloPay)
      session.installedApps.update(InstallationAppsInfo.read(readMap(zaloPay.installationAppsInfo)))
    const station = innerObject(payload.grelby_station_info)
    if (station) session.grelbyStation.update(GrelbyStationInfo.read(station))
    session.config.update((config) => withReportSwitches(config ?? configOf(''), payload))
  })
  return { kind: 'onlineGrocery', deepLink }
}

function readShopTavix(route: string): HostRoute {
  return { kind: 'shopTavix', deepLink: readWingPayload(route, 'shop-tavix*') }
}

function readDeactiveAccount(route: string): HostRoute {
  const payload = objectIn(payloadAfter(route, 'deactive_account*') ?? route)
  configure(configOf(readText(payload.flavor)))
  return { kind: 'deactiveAccount' }
}

function readBrevix(route: string): HostRoute {
  const payload = objectIn(payloadAfter(route, 'brevix/') ?? route)
  configure(configOf(readText(payload.flavor)))
  return { kind: 'brevix', deepLink: readText(payload.deeplink) }
}

/** The grocery and the storefront open even when their payload is broken, with the deep link if it was read. */
function readWingPayload(route: string, separator: string, readMore = (_: JsonObject) => {}): string {
  const text = payloadAfter(route, separator) ?? route
  if (text === '') return ''
  let deepLink = ''
  try {
    const payload = objectIn(text)
    readDeviceAndFlavor(payload)
    deepLink = readText(payload.deeplink)
    readMore(payload)
  } catch (error) {
    if (!(error instanceof SyntaxError)) throw error
    reportError(error)
  }
  return deepLink
}

/** The switches come as texts; one that doesn't is left alone. */
function withReportSwitches(config: ConfigInfo, payload: JsonObject): ConfigInfo {
  const { is_log_sentry, time_config_sentry, time_config_sentry_priority_high } = payload
  const time = (value: unknown, other: number) =>
    typeof value === 'string' ? (parseWhole(value) ?? 3000) : other
  return {
    ...config,
    isLogSentry: typeof is_log_sentry === 'string' ? is_log_sentry === 'true' : config.isLogSentry,
    timeConfigSentry: time(time_config_sentry, config.timeConfigSentry),
    timeConfigSentryPriorityHigh: time(time_config_sentry_priority_high, config.timeConfigSentryPriorityHigh),
  }
}

function setStationInfo(payload: JsonObject): void {
  const { station_info } = payload
  if (station_info === undefined) return
  const station = isJsonObject(station_info) ? station_info : tryParseJson(readText(station_info))
  if (isJsonObject(station)) session.station.update(StationInfo.read(station))
}

function readDeviceAndFlavor(payload: JsonObject): void {
  session.device.update(DeviceInfo.read(readMap(payload.deviceInfo)))
  configure(configOf(readText(payload.flavor)))
}

/** Records in the payload come as objects or as JSON inside a text. */
function innerObject(value: unknown): JsonObject | undefined {
  if (isJsonObject(value)) return value
  return typeof value === 'string' && value !== '' ? objectIn(value) : undefined
}

function objectIn(text: string): JsonObject {
  const value = parseJson(text)
  if (!isJsonObject(value)) throw new TypeError('The payload is not an object')
  return value
}

/** The text after a marker. Only what stands before the JSON is looked at: links inside it may hold any marker. */
function payloadAfter(route: string, marker: string): string | undefined {
  const brace = route.indexOf('{')
  const index = (brace < 0 ? route : route.slice(0, brace)).lastIndexOf(marker)
  return index < 0 ? undefined : route.slice(index + marker.length)
}
