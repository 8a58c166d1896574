import type { FakeHost } from '@/platform/host/fake-host'
import { anyChannel } from '@/platform/host/host'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'

type Told = [tracker: string, event: unknown, params: JsonObject]

/** For tests: the events that the host has been told, in their order. */
export async function eventsAt(host: FakeHost): Promise<Told[]> {
  // Calls arrive one after the other: once this one is answered, all are there.
  await anyChannel('/channel/main').call('events')
  return host.calls.flatMap(({ method, argument }): Told[] => {
    const tracker = trackers.get(method)
    const told = Array.isArray(argument) ? argument[0] : undefined
    if (!tracker || !isJsonObject(told)) return []
    return [[tracker, told.sourceName ?? told.event_name, readMap(told.customTrackingData ?? told.params)]]
  })
}

const trackers = new Map([
  ['actionTrackingEvent', 'firebase'],
  ['actionTrackingEventGoogleAnalytics', 'googleAnalytics'],
  ['actionTrackingTolmiOG', 'tolmi'],
  ['actionTrackingTolmiOGNow', 'tolmiNow'],
])
