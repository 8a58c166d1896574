import { mainChannel } from '@/common/session/main-channel'
import { session } from '@/common/session/session'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { textForm } from '@/platform/json/text-form'
import { groceryChannel } from '../core/grocery-channel'
import { type Delivery, type EventParameters, parametersOf, type ValuesOf } from './event'

/*
 * Who hears of the grocery's events, all by way of the host: Firebase, the analytics platform; Tolmi, the firm's own
 * tracker; Google Analytics for what is sold. Nothing waits for them, and an event that the host can't take is lost.
 */

declare module '@/platform/host/contract' {
  interface HostCalls {
    '/channel/main actionTrackingEventGoogleAnalytics'(
      argument: [{ sourceName: string; customTrackingData: JsonObject }],
    ): void
    '/channel/og actionTrackingTolmiOG'(argument: [{ event_name: string; params: JsonObject }]): void
    /** At once, not with the next batch. */
    '/channel/og actionTrackingTolmiOGNow'(argument: [{ event_name: string; params: JsonObject }]): void
  }
}

export const toFirebase = delivery(logFirebase)
export const toTolmi = delivery(logTolmi)
/** Tolmi hears of it at once, not with the next batch. */
export const toTolmiNow = delivery(logTolmiNow)
export const toGoogleAnalytics = delivery((name, params) => {
  const customTrackingData = { ...params, client_time: clientTime(), track_id: trackId() }
  void mainChannel.call('actionTrackingEventGoogleAnalytics', [{ sourceName: name, customTrackingData }])
})

/** The same for both: Tolmi gets the track id too, which only Firebase's events have otherwise. */
export const toFirebaseAndTolmi = delivery((name, params) => {
  logFirebase(name, params)
  logTolmi(name, { ...params, track_id: trackId() })
})

export const trackId = (): string => session.device.state?.trackId ?? ''

export const clientTime = (): string => String(Date.now())

function delivery(log: (name: string, params: JsonObject) => void) {
  return <P extends EventParameters>(parameters: P): Delivery<ValuesOf<P>> =>
    (name, values) =>
      log(name, parametersOf(parameters, values))
}

function logFirebase(name: string, params: JsonObject): void {
  if (lacksRegion(name, params)) return
  const entries = Object.entries({ ...params, track_id: trackId() })
  trackingFirebaseEvent(name, Object.fromEntries(entries.map(([key, value]) => [key, shortened(value)])))
}

function logTolmi(name: string, params: JsonObject): void {
  if (!lacksRegion(name, params)) tellTolmi('actionTrackingTolmiOG', name, params)
}

function logTolmiNow(name: string, params: JsonObject): void {
  tellTolmi('actionTrackingTolmiOGNow', name, params)
}

function tellTolmi(
  method: 'actionTrackingTolmiOG' | 'actionTrackingTolmiOGNow',
  name: string,
  params: JsonObject,
): void {
  if (name)
    void groceryChannel.call(method, [{ event_name: name, params: { ...params, client_time: clientTime() } }])
}

// The platform takes no longer values.
function shortened(value: unknown): unknown {
  const text = textForm(value)
  return text.length < 100 ? value : text.slice(0, 100)
}

/** Events that are worth nothing when nobody knows where they happened. */
const requiredRegionEvents = new Set([
  'og_home',
  'og_banner_widget_view',
  'og_widget_impression',
  'og_item_impression',
  'og_banner_widget_impression',
])

const lacksRegion = (name: string, { region }: JsonObject) =>
  requiredRegionEvents.has(name) && readText(region) === ''
