/*
 * Checks that trainOf gives Vietnam's clock and the right moment for times in UTC, without a zone
 * and with +07:00.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { TrainItinerary, trainOf } from './train-itinerary'

afterEach(() => void vi.unstubAllEnvs())

test.each(['2027-03-04T23:30:00.000Z', '2027-03-05T06:30:00', '2027-03-05T06:30:00+07:00'])(
  'a train that leaves at %s leaves at half past six in Vietnam, wherever the phone is',
  (departureTime) => {
    // 23:30 UTC is 18:30 in this zone, so a clock taken from the phone would fail.
    vi.stubEnv('TZ', 'America/New_York')
    const { departureClock, departure } = trainOf(TrainItinerary.read({ departureTime }))
    expect([departureClock, departure?.epoch]).toEqual(['06:30:00', Date.UTC(2027, 2, 4, 23, 30)])
  },
)
