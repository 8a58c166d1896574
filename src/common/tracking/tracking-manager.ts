import { mainChannel } from '@/common/session/main-channel'

/* Analytics go through the host. Nothing waits for them, and a host that lacks them disturbs nobody. */

type Parameters = Readonly<Record<string, unknown>>

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** An event of the analytics platform, or of the older kind with a group and an action. */
    '/channel/main actionTrackingEvent'(
      argument: [
        | { sourceName: string; customTrackingData: Parameters }
        | { groupName: string; sourceName: string; actionName: string; label: string },
      ],
    ): void
    '/channel/main actionTrackingScreen'(argument: [{ screenName: string }]): void
    /** An event of the marketing platform. */
    '/channel/main actionTrackingNetCoreEvent'(
      argument: [{ eventName: string; customTrackingData: Parameters }],
    ): void
  }
}

/** An event of the analytics platform, with its parameters as they are. */
export function trackingFirebaseEvent(name: string, params: Parameters): void {
  if (name) void mainChannel.call('actionTrackingEvent', [{ sourceName: name, customTrackingData: params }])
}

/** The same without the parameters that are absent or empty texts. */
export function sendEventToFireBase(params: Parameters, event: string): void {
  trackingFirebaseEvent(event, removeNullOrEmpty(params))
}

/** An event of the older kind, which has a group and an action. */
export function trackingEvent(event: {
  groupName: string
  sourceName: string
  actionName: string
  label: string
}): void {
  const { groupName, sourceName, actionName } = event
  if (groupName && sourceName && actionName) void mainChannel.call('actionTrackingEvent', [event])
}

export function trackingScreen(screenName: string): void {
  if (screenName) void mainChannel.call('actionTrackingScreen', [{ screenName }])
}

/** An event of the marketing platform. */
export function trackingNetCoreEvent(eventName: string, params: Parameters): void {
  if (eventName) {
    void mainChannel.call('actionTrackingNetCoreEvent', [{ eventName, customTrackingData: params }])
  }
}

export function removeNullOrEmpty(params: Parameters): Parameters {
  return Object.fromEntries(Object.entries(params).filter(([, value]) => (value ?? '') !== ''))
}
