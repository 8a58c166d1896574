import type { CallOf } from '../host/contract'
import { channel, type HostFailure, inPassing } from '../host/host'
import { fail, ok, type Result } from '../result/result'
import { setting } from '../settings/setting'
import { after } from '../time/timer'
import { browserLocation } from './browser-location'
import { launchUrl } from './launch-url'
import { type HostPosition, Position } from './position'

/** What the user allows; after `deniedForever` the system doesn't ask again. */
export type LocationPermission = 'denied' | 'deniedForever' | 'whileInUse' | 'always'

export const isGranted = (permission: LocationPermission) =>
  permission === 'whileInUse' || permission === 'always'

export interface LocationFailure {
  kind: (typeof exceptions)[LocationErrorCode] | 'timeout' | 'unreadable' | 'hostError'
  /** For the developer, in English. */
  message: string
}

export type LocationAnswer<T> = Promise<Result<T, LocationFailure>>

declare module '../host/contract' {
  interface HostCalls {
    /** 0 denied, 1 denied for ever, 2 while the app is in use, 3 always. */
    '/geolocator checkPermission'(): number
    '/geolocator requestPermission'(): number
    '/geolocator isLocationServiceEnabled'(): boolean
    '/geolocator getCurrentPosition'(
      argument: { accuracy: number; distanceFilter: number; timeInterval: number } | null,
    ): HostPosition
    '/geolocator getLastKnownPosition'(argument: { forceLocationManager: boolean }): HostPosition | null
    /** True when the page opened. */
    '/geolocator openLocationSettings'(): boolean
    '/geolocator openMapWithDirection'(argument: { latitude: number; longitude: number }): void
  }
}

const native = channel('/geolocator')

/** The phone's position: from the host, or from the browser where the host has none. */
export const geolocator = {
  checkPermission: (): LocationAnswer<LocationPermission> =>
    ask(['checkPermission', null, inPassing], readPermission, browserLocation.checkPermission),

  /** Lets the system ask the user. */
  requestPermission: (): LocationAnswer<LocationPermission> =>
    ask(['requestPermission'], readPermission, browserLocation.requestPermission),

  isLocationServiceEnabled: (): LocationAnswer<boolean> =>
    ask(['isLocationServiceEnabled', null, inPassing], isTrue, browserLocation.isLocationServiceEnabled),

  /** The position as exactly as the phone can tell it; `timeLimit` in milliseconds. */
  getCurrentPosition({ timeLimit }: { timeLimit?: number } = {}): LocationAnswer<Position> {
    const settings =
      timeLimit === undefined ? null : { accuracy: best, distanceFilter: 0, timeInterval: timeLimit }
    const position = ask(['getCurrentPosition', settings], Position.read, browserLocation.getCurrentPosition)
    return timeLimit === undefined ? position : within(timeLimit, position)
  },

  /** Where the phone was last seen; it may have moved since. */
  getLastKnownPosition: (): LocationAnswer<Position | undefined> =>
    ask(
      ['getLastKnownPosition', { forceLocationManager: true }, inPassing],
      (answer) => (answer === null ? undefined : Position.read(answer)),
      browserLocation.getLastKnownPosition,
    ),

  /** Opens the system's page where location is switched on; true when it opened. */
  async openLocationSettings(): Promise<boolean> {
    const answer = await native.call('openLocationSettings')
    return answer.ok && answer.value === true
  },

  /** Shows the way to a place in a map application. */
  async openMapWithDirection(latitude: number, longitude: number): Promise<void> {
    const answer = await native.call('openMapWithDirection', { latitude, longitude })
    if (answer.ok) return
    const query = new URLSearchParams({ api: '1', destination: `${latitude},${longitude}` })
    await launchUrl(`${setting('addresses.directions', 'https://www.google.com/maps/dir/')}?${query}`)
  },
}

// The host's code of the best accuracy.
const best = 4

async function ask<T>(
  call: CallOf<'/geolocator'>,
  read: (answer: unknown) => T,
  askBrowser: () => LocationAnswer<T>,
): LocationAnswer<T> {
  const answer = await native.call(...call)
  if (!answer.ok) {
    return answer.failure.kind === 'notImplemented' ? askBrowser() : fail(await failureOf(answer.failure))
  }
  try {
    return ok(read(answer.value))
  } catch (error) {
    return fail({ kind: 'unreadable', message: String(error) })
  }
}

function within<T>(timeLimit: number, answer: LocationAnswer<T>): LocationAnswer<T> {
  return new Promise((resolve) => {
    const cancel = after(timeLimit, () =>
      resolve(fail({ kind: 'timeout', message: `No position within ${timeLimit} ms` })),
    )
    void answer.then(resolve).finally(cancel)
  })
}

function readPermission(answer: unknown): LocationPermission {
  if (!Number.isInteger(answer)) throw new TypeError('a whole number was expected')
  return permissions[Number(answer)] ?? 'denied'
}

const permissions: readonly LocationPermission[] = ['denied', 'deniedForever', 'whileInUse', 'always']

const isTrue = (answer: unknown) => answer === true

async function failureOf({
  code,
  message,
}: Extract<HostFailure, { kind: 'hostError' }>): Promise<LocationFailure> {
  if (!isKnown(code)) return { kind: 'hostError', message: `${code}: ${message}` }
  return { kind: exceptions[code], message: message || (await explanationOf(code)) }
}

const isKnown = (code: string): code is LocationErrorCode => Object.hasOwn(exceptions, code)

async function explanationOf(code: LocationErrorCode): Promise<string> {
  try {
    return (await import('./location-errors')).locationErrors[code]
  } catch {
    return code
  }
}

const exceptions = {
  ACTIVITY_MISSING: 'ActivityMissingException',
  LOCATION_SERVICES_DISABLED: 'LocationServiceDisabledException',
  LOCATION_SUBSCRIPTION_ACTIVE: 'AlreadySubscribedException',
  PERMISSION_DEFINITIONS_NOT_FOUND: 'PermissionDefinitionsNotFoundException',
  PERMISSION_DENIED: 'PermissionDeniedException',
  PERMISSION_REQUEST_IN_PROGRESS: 'PermissionRequestInProgressException',
  LOCATION_UPDATE_FAILURE: 'PositionUpdateException',
} as const
export type LocationErrorCode = keyof typeof exceptions
