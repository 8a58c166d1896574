import { DateTime } from '../format/date-time'
import { or, strict } from '../json/fields'
import { type Field, type Of, record } from '../json/record'

/** Where the phone is, in degrees, with what else its receiver tells: metres, and metres a second. */
export const Position = record({
  latitude: coordinate('latitude'),
  longitude: coordinate('longitude'),
  timestamp: {
    read: (value: unknown) => {
      const epoch = strict.real().read(value)
      return epoch === undefined ? undefined : new DateTime(Math.trunc(epoch), { isUtc: true })
    },
    write: (moment) => moment?.epoch,
  } satisfies Field<DateTime | undefined>,
  altitude: or(strict.real(), 0),
  accuracy: or(strict.real(), 0),
  heading: or(strict.real(), 0),
  floor: strict.int(),
  speed: or(strict.real(), 0),
  speedAccuracy: or(strict.real('speed_accuracy'), 0),
  isMocked: or(strict.bool('is_mocked'), false),
})
export type Position = Of<typeof Position>

/** A position as the host tells it. */
export interface HostPosition {
  latitude: number
  longitude: number
  /** Milliseconds since 1970. */
  timestamp?: number
  altitude?: number
  accuracy?: number
  heading?: number
  floor?: number
  speed?: number
  speed_accuracy?: number
  is_mocked?: boolean
}

function coordinate(key: string): Field<number> {
  return {
    key,
    read(value) {
      const degrees = strict.real().read(value)
      if (degrees !== undefined) return degrees
      throw new TypeError(`The supplied map doesn't contain the mandatory key \`${key}\`.`)
    },
    write: (degrees) => degrees,
  }
}
