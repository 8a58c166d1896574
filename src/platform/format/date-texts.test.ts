import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dateIsNotInThePast, daysInMonth, isOverToday, totalMinute } from './calendar'
import { CalendarDay } from './calendar-day'
import { dateTextIn, localTimeText, longDateText, shortWeekdayAndDate, weekdayAndDate } from './date-texts'
import { DateTime } from './date-time'
import { parseDateHoursToMillis, parseDateToDob } from './read-date'
import { hoursAndMinutes, hoursText, hourText, journeyText, minutesText, timeSince } from './time-texts'

beforeEach(() => {
  vi.stubEnv('TZ', 'Asia/Tokyo')
  vi.useFakeTimers({ now: new Date('2023-09-10T14:30+07:00') })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test('a time with a zone is shown in UTC unless asked for in local time', () => {
  const text = '2023-06-04T18:05:00Z'
  expect([hoursAndMinutes(DateTime.parse(text)), dateTextIn(text)]).toEqual(['18:05', '04/06/2023'])
  expect(dateTextIn(text, { toLocal: true })).toBe('05/06/2023')
  expect(localTimeText(DateTime.parse(text))).toBe('05/06/2023 01:05')
  expect([hoursAndMinutes(), dateTextIn('soon'), weekdayAndDate(null), localTimeText()]).toEqual([
    '',
    '',
    '',
    '',
  ])
})

test('weekdays are named in words or in digits', () => {
  const monday = new CalendarDay(2023, 6, 5)
  expect(weekdayAndDate(monday.plus(-1))).toBe('Chủ nhật\n04/06/2023')
  expect(weekdayAndDate(monday.plus(5), ', ')).toBe('Thứ bảy, 10/06/2023')
  expect(shortWeekdayAndDate(monday)).toBe('Thứ 2, ngày 05/06/2023')
  expect(shortWeekdayAndDate(monday.plus(-1), { longText: false })).toBe('Chủ nhật, 04/06/2023')
  expect(longDateText('2023-06-05')).toBe('Thứ 2, ngày 05 tháng 06 năm 2023')
})

test.each([
  [0, '00:00'],
  [7.5, '07:00'],
  [23.9, '23:00'],
  [24, '23:59'],
  [25, '25'],
  [undefined, '0'],
])('the hour %s reads %s', (hour, text) => {
  expect(hourText(hour)).toBe(text)
})

test('time spans', () => {
  expect([125_000, 61 * 60_000, 0, -1].map(minutesText)).toEqual(['02:05', '61:00', '00:00', ''])
  expect([150, 45].map(hoursText)).toEqual(['2g30p', '0g45p'])
  expect([45, 125, 1500].map(journeyText)).toEqual(['45p', '2g5p', '1n 1g0p'])
})

test.each([
  [{ seconds: -40 }, '0 giây trước'],
  [{ seconds: 59 }, '59 giây trước'],
  [{ seconds: 60 }, '1 phút trước'],
  [{ hours: 23 }, '23 giờ trước'],
  [{ days: 6 }, '6 ngày trước'],
  [{ days: 29 }, '4 tuần trước'],
  [{ days: 364 }, '12 tháng trước'],
  [{ days: 365 }, '14:30 10/09/2022'],
])('%j ago reads %j', (age, text) => {
  expect(timeSince(DateTime.now().toUtc().minus(age))).toBe(text)
})

test('a typed birthday is sent as noon in Vietnam', () => {
  expect(parseDateToDob('5/6/1990')).toBe('1990-06-05T12:00:00+07:00')
  expect(['', '31/02/1990', '5/6/90'].map(parseDateToDob)).toEqual(['', '', ''])
})

test('a time without a zone counts as local', () => {
  expect(parseDateHoursToMillis('2023-06-05 07:00:00')).toBe(Date.UTC(2023, 5, 5))
  expect(parseDateHoursToMillis('')).toBeUndefined()
})

test('the calendar', () => {
  expect([1, 29].map((day) => daysInMonth(DateTime.local(2024, 2, day)))).toEqual([29, 29])
  expect(daysInMonth(new CalendarDay(2023, 1, 31))).toBe(31)
})

test('past and future are told from the clock', () => {
  expect(dateIsNotInThePast(DateTime.local(2023, 9, 10))).toBe(true)
  expect(dateIsNotInThePast(DateTime.local(2023, 9, 9, 23, 59))).toBe(false)
  expect(dateIsNotInThePast()).toBe(false)
  expect(['2023-09-10 13:30', '2023-09-10 13:31', '2023-09-11', 'soon'].map(isOverToday)).toEqual([
    true,
    false,
    false,
    false,
  ])
  expect(totalMinute('2023-09-10 14:00', undefined)).toBe(30)
  expect(totalMinute('2023-09-10 14:00', '2023-09-10 12:29:30')).toBe(-90)
})
