import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { type ChosenDays, chooseDays } from './choose-days'

const march = (day: number) => new CalendarDay(2024, 3, day)
const days = (...given: number[]) => given.map(march) as unknown as ChosenDays

test.each([
  ['a second day ends the range', [1], 30, [1, 30]],
  ['an earlier one begins it', [20], 5, [5, 20]],
  ['the same one makes a range of a day', [4], 4, [4, 4]],
  ['a third begins another', [1, 5], 31, [31]],
  ['one day too many leaves the first', [1], 31, [1]],
  ['also when the range was begun at its end', [31], 1, [1]],
])('of at most thirty days: %s', (_, chosen, tapped, next) => {
  expect(chooseDays(days(...chosen), march(tapped), 30)).toEqual(days(...next))
})
