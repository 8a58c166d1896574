/*
 * Checks the wording of `timeAgo` against fixed times on 5 June 2024, so the real clock plays no
 * part.
 */
import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { timeAgo } from './time-ago'

test.each([
  ['10:00', { seconds: 30 }, '30 giây trước'],
  ['10:00', { minutes: 5 }, '5 phút trước'],
  ['00:10', { minutes: 20 }, '20 phút trước'],
  ['10:00', { hours: 2 }, '08:00'],
  ['01:00', { hours: 2 }, 'Hôm qua'],
  ['23:00', { hours: 40 }, 'Hôm qua'],
  ['01:00', { hours: 26 }, '3/6/2024'],
  ['10:00', { hours: 50 }, '3/6/2024'],
  ['10:00', { seconds: -20 }, 'Vừa mới'],
])('at %s, %o ago reads "%s"', (time, ago, text) => {
  const [hour, minute] = time.split(':').map(Number)
  const now = DateTime.local(2024, 6, 5, hour, minute)
  // Turns each amount around to step back from `now`: 26 hours before 01:00 is 23:00 on 3 June,
  // two calendar days earlier.
  const before = Object.fromEntries(Object.entries(ago).map(([unit, count]) => [unit, -count]))
  expect(timeAgo(now.plus(before).epoch, now)).toBe(text)
})
