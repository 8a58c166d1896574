/*
 * Checks that flight times show the digits that were sent, whatever the phone's zone, and that
 * departure is judged by Vietnam's clock. Zone and clock are faked, and put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { airportClock, airportDay, hasDeparted } from './airport-time'
import { BoughtPassenger } from './bought-flight'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

test.each(['Asia/Ho_Chi_Minh', 'America/Los_Angeles'])('a phone in %s shows the airport’s clock', (zone) => {
  vi.stubEnv('TZ', zone)
  // In Los Angeles, this hour doesn't exist.
  const times = ['2027-03-14T02:30:00', '2027-03-14T02:30:00.000Z', '2027-03-14 02:30:00+09:00']
  // The Z and the +09:00 are dropped. Taken as a moment, the third time would be 00:30 in Vietnam.
  expect(times.map(airportClock)).toEqual(['02:30', '02:30', '02:30'])
  expect(airportDay('2027-03-14T00:10:00')).toEqual(new CalendarDay(2027, 3, 14))
  expect([airportClock(undefined), airportClock('soon')]).toEqual(['', ''])

  // The day that begins at 17:00 in London is the next one in Vietnam.
  expect(BoughtPassenger.read({ DOB: '1990-06-04T17:00:00.000Z' }).birthday).toEqual(
    new CalendarDay(1990, 6, 5),
  )
  expect(BoughtPassenger.read({ DOB: 'unknown' }).birthday).toBeUndefined()
})

test('a flight has left for the ticket an hour after its time in Vietnam', () => {
  // 59 minutes after the departure; the minute added below makes it exactly an hour, which already
  // counts as departed.
  vi.useFakeTimers({ now: new Date('2027-03-14T09:59:00+07:00') })
  expect(hasDeparted('2027-03-14T09:00:00')).toBe(false)
  vi.advanceTimersByTime(60_000)
  expect(hasDeparted('2027-03-14T09:00:00')).toBe(true)
  expect(hasDeparted(undefined)).toBe(false)
})
