import { channel } from '@/platform/host/host'
import type { JsonObject } from '@/platform/json/json-object'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The buyer has chosen a pickup station. */
    '/channel/main actionChooseQestra'(argument: [{ station_info: JsonObject }]): void
  }
}

/** The host's channel for analytics and for what event pages ask of the app. Its methods take a list of one map. */
export const mainChannel = channel('/channel/main')

/** Tells the host which pickup station the buyer chose. */
export async function didChooseQestra(stationInfo: JsonObject): Promise<void> {
  await mainChannel.call('actionChooseQestra', [{ station_info: stationInfo }])
}
