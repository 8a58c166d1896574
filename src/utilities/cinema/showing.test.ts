/*
 * Checks how showings are timed and grouped, and that cinemas and snacks are read under either of
 * two key names. Only the timing test fakes the clock, and real timers come back after each test
 * so that no other one sees the moved time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Cinema } from './cinema'
import { hasBegun, Showing, timeText, versionsOf } from './showing'
import { Snack } from './ticket-type'

afterEach(() => {
  vi.useRealTimers()
})

test.each([
  ['2024-03-05T09:07:00', '09:07 - 05/03/2024', '2024-03-05T02:07:01Z'],
  ['2024-03-05 09:07:00', '09:07 - 05/03/2024', '2024-03-05T02:07:01Z'],
  ['2024-03-04T20:00:00Z', '03:00 - 05/03/2024', '2024-03-04T20:00:01Z'],
])('%s is a time in Vietnam, wherever the phone is', (time, shown, later) => {
  expect(timeText({ time }, 'HH:mm - dd/MM/yyyy')).toBe(shown)
  // The start, 09:07 in Vietnam, is 02:07:00Z. The clock stands one second after it, then two
  // seconds earlier, so both sides of the start are tried.
  vi.useFakeTimers({ now: new Date(later) })
  expect(hasBegun({ time })).toBe(true)
  vi.setSystemTime(Date.now() - 2000)
  expect(hasBegun({ time })).toBe(false)
})

test('a dubbed showing is another version, and versions stand as they first come', () => {
  const showings = [
    { sessionId: 1, versionId: 1 },
    { sessionId: 2, versionId: 2, isDub: true },
    { sessionId: 3, versionId: 1, isDub: false },
    { sessionId: 4, versionId: 2, isDub: false },
  ].map(Showing.read)
  // A missing isDub counts as false, so sessions 1 and 3 share a version, while 2 and 4 differ in
  // dubbing alone.
  expect(versionsOf(showings).map((version) => version.showings.map(({ id }) => id))).toEqual([
    [1, 3],
    [2],
    [4],
  ])
})

test('addresses and descriptions are found under either key', () => {
  expect(Cinema.read({ address: '98 Lê Lợi' }).address).toBe('98 Lê Lợi')
  expect(Cinema.read({ address: '98 Lê Lợi', cinemaAddress: 'Tầng 5' }).address).toBe('Tầng 5')
  expect(Snack.write(Snack.read({ description: '1 bắp' }))).toMatchObject({ desc: '1 bắp' })
})
