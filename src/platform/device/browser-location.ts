import { inPassing } from '../host/host'
import { fail, ok } from '../result/result'
import { after } from '../time/timer'
import type { LocationAnswer, LocationFailure, LocationPermission } from './geolocator'
import { Position } from './position'

/** What a browser can tell of the phone's position by itself. */
export const browserLocation = {
  async checkPermission(): LocationAnswer<LocationPermission> {
    const state = await permissionState()
    return ok(state === 'granted' ? 'whileInUse' : state === 'denied' ? 'deniedForever' : 'denied')
  },

  /** Browsers ask when a position is wanted. Fails while the user still reads the question. */
  async requestPermission(): LocationAnswer<LocationPermission> {
    const position = await locate({})
    if (position.ok || position.failure.kind === 'PositionUpdateException') return ok('whileInUse')
    const isUnanswered = position.failure.kind === 'timeout' && (await permissionState()) === 'prompt'
    return isUnanswered ? position : browserLocation.checkPermission()
  },

  isLocationServiceEnabled: async (): LocationAnswer<boolean> => ok('geolocation' in navigator),

  getCurrentPosition: () => locate({ enableHighAccuracy: true }),

  async getLastKnownPosition(): LocationAnswer<Position | undefined> {
    const position = await locate({ maximumAge: Number.POSITIVE_INFINITY, timeout: 0 }, inPassing.timeLimit)
    return !position.ok && position.failure.kind === 'timeout' ? ok(undefined) : position
  },
}

async function permissionState(): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: 'geolocation' })).state
  } catch {
    // Not every web view tells it before it is asked for a position.
    return 'prompt'
  }
}

function locate(options: PositionOptions, timeLimit = 15_000): LocationAnswer<Position> {
  return new Promise((resolve) => {
    // Where the app leaves the question to nobody, Android's web view never answers.
    after(timeLimit, () => resolve(fail({ kind: 'timeout', message: `No answer within ${timeLimit} ms` })))
    navigator.geolocation.getCurrentPosition(
      ({ coords, timestamp }) => {
        const { latitude, longitude, altitude, accuracy, heading, speed } = coords
        resolve(ok(Position.read({ latitude, longitude, timestamp, altitude, accuracy, heading, speed })))
      },
      ({ code, message }) => resolve(fail({ kind: kinds[code] ?? 'hostError', message })),
      options,
    )
  })
}

// By the codes of GeolocationPositionError.
const kinds: Readonly<Record<number, LocationFailure['kind']>> = {
  1: 'PermissionDeniedException',
  2: 'PositionUpdateException',
  3: 'timeout',
}
