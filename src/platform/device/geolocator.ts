import type { CallOf } from '../host/contract'
import { channel, inPassing } from '../host/host'
import { fail, ok, type Result } from '../result/result'
import { after } from '../time/timer'
import type { browserLocation } from './browser-location'
import type { HostError, LocationErrorKind } from './location-errors'
import { type HostPosition, Position } from './position'

/** What the user allows; after `deniedForever` the system doesn't ask again. */
export type LocationPermission = 'denied' | 'deniedForever' | 'whileInUse' | 'always'

export const isGranted = (permission: LocationPermission) =>
  permission === 'whileInUse' || permission === 'always'

export interface LocationFailure {
  kind: LocationErrorKind | 'timeout' | 'unreadable' | 'hostError'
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
  }
}

const native = channel('/geolocator')

/** The phone's position: from the host, or from the browser where the host has none. */
export const geolocator = {
  checkPermission: (): LocationAnswer<LocationPermission> =>
    ask(['checkPermission', null, inPassing], readPermission, (browser) => browser.checkPermission()),

  /** Lets the system ask the user. */
  requestPermission: (): LocationAnswer<LocationPermission> =>
    ask(['requestPermission'], readPermission, (browser) => browser.requestPermission()),

  isLocationServiceEnabled: (): LocationAnswer<boolean> =>
    ask(['isLocationServiceEnabled', null, inPassing], isTrue, (browser) =>
      browser.isLocationServiceEnabled(),
    ),

  /** The position as exactly as the phone can tell it; `timeLimit` in milliseconds. */
  getCurrentPosition({ timeLimit }: { timeLimit?: number } = {}): LocationAnswer<Position> {
    const settings =
      timeLimit === undefined ? null : { accuracy: best, distanceFilter: 0, timeInterval: timeLimit }
    const position = ask(['getCurrentPosition', settings], Position.read, (browser) =>
      browser.getCurrentPosition(),
    )
    return timeLimit === undefined ? position : within(timeLimit, position)
  },

  /** Where the phone was last seen; it may have moved since. */
  getLastKnownPosition: (): LocationAnswer<Position | undefined> =>
    ask(
      ['getLastKnownPosition', { forceLocationManager: true }, inPassing],
      (answer) => (answer === null ? undefined : Position.read(answer)),
      (browser) => browser.getLastKnownPosition(),
    ),

  /** Opens the system's page where location is switched on; true when it opened. */
  async openLocationSettings(): Promise<boolean> {
    const answer = await native.call('openLocationSettings')
    return answer.ok && answer.value === true
  },
}

// The host's code of the best accuracy.
const best = 4

async function ask<T>(
  call: CallOf<'/geolocator'>,
  read: (answer: unknown) => T,
  askBrowser: (browser: typeof browserLocation) => LocationAnswer<T>,
): LocationAnswer<T> {
  const answer = await native.call(...call)
  if (!answer.ok && answer.failure.kind !== 'notImplemented') return fail(await failureOf(answer.failure))
  try {
    if (answer.ok) return ok(read(answer.value))
    return askBrowser((await import('./browser-location')).browserLocation)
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

async function failureOf(failure: HostError): Promise<LocationFailure> {
  try {
    return (await import('./location-errors')).locationFailure(failure)
  } catch {
    return { kind: 'hostError', message: failure.code }
  }
}
