import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { isEqual } from '../state/is-equal'
import { CalendarDay } from './calendar-day'
import { DateTime } from './date-time'

beforeEach(() => {
  // The phone's own zone must not count.
  vi.stubEnv('TZ', 'America/Los_Angeles')
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['2023-06-05', '2023-06-05T00:00:00.000'],
  ['20230605', '2023-06-05T00:00:00.000'],
  ['2023-06-05 23:30', '2023-06-05T23:30:00.000'],
  ['2023-06-05T23:30:15.1239', '2023-06-05T23:30:15.123'],
  ['2023-06-05T24:00:00', '2023-06-06T00:00:00.000'],
  ['2023-06-05T23:30:15.5Z', '2023-06-05T23:30:15.500Z'],
  ['2023-06-05T01:00:00+07:00', '2023-06-04T18:00:00.000Z'],
  ['2023-06-05 01:00:00 +0700', '2023-06-04T18:00:00.000Z'],
  ['2023-06-05T01:00-03:30', '2023-06-05T04:30:00.000Z'],
])('%s reads as %s', (text, iso) => {
  const date = DateTime.parse(text)
  expect(JSON.stringify({ date })).toBe(`{"date":"${iso}"}`)
  expect(isEqual(DateTime.parse(iso), date)).toBe(true)
})

test.each([
  null,
  '',
  '5/6/2023',
  '2023-06',
  '2023-02-29',
  '0000-00-00 00:00:00',
  '2023-06-05T25:00',
  '2023-06-05 x',
])('%j is no date', (text) => {
  expect(DateTime.parse(text)).toBeUndefined()
})

test('parts are those of the zone in which the date is held', () => {
  const sent = DateTime.parse('2023-06-04T18:05:00Z')
  expect([sent?.day, sent?.hour, sent?.weekday]).toEqual([4, 18, 7])
  const local = sent?.toLocal()
  expect([local?.day, local?.hour, local?.weekday]).toEqual([5, 1, 1])
  expect(isEqual(local, sent)).toBe(false)
  expect(isEqual(local?.toUtc(), sent)).toBe(true)
})

test('local dates roll over, and keep their day where clocks once stood differently', () => {
  expect(DateTime.local(2023, 13, 0).toString()).toBe('2023-12-31T00:00:00.000')
  expect(DateTime.local(1900).toString()).toBe('1900-01-01T00:00:00.000')
  expect(DateTime.utc(99, 2, 3).year).toBe(99)
})

test('dates move by durations and compare as moments', () => {
  const date = DateTime.utc(2024, 2, 28, 23)
  const later = date.plus({ days: 1, hours: 1, minutes: 2, seconds: 3, milliseconds: 4 })
  expect(later.toString()).toBe('2024-03-01T00:02:03.004Z')
  expect(later.minus({ days: 2 }) < date).toBe(true)
  expect(date.toLocal() >= date).toBe(true)
})

describe('patterns', () => {
  test('write numbers and quoted words', () => {
    const date = DateTime.local(2024, 2, 3, 9, 5, 7)
    expect(date.format("HH:mm 'ngày' dd/MM/yyyy")).toBe('09:05 ngày 03/02/2024')
    expect(date.format('d/M/yyyy H:m:ss')).toBe('3/2/2024 9:5:07')
    const clock = (hour: number) => DateTime.local(2024, 2, 3, hour, 5).format('hh:mm')
    expect([0, 12, 13].map(clock)).toEqual(['12:05', '12:05', '01:05'])
    expect(() => date.format('EEEE dd/MM')).toThrow('EEEE')
    expect(new DateTime(Number.NaN).format('dd/MM/yyyy')).toBe('')
  })

  test.each([
    ['05/06/2023', '2023-06-05T00:00:00.000'],
    [' 5 / 6 /2023 ', '2023-06-05T00:00:00.000'],
    ['31/02/2023', undefined],
    ['05/06/23', undefined],
    ['05-06-2023', undefined],
    ['05/06/2023x', undefined],
    [undefined, undefined],
  ])('read %j as %s', (text, iso) => {
    expect(DateTime.read(text, 'dd/MM/yyyy')?.toString()).toBe(iso)
  })

  test('read times with any number of blanks', () => {
    expect(DateTime.read('9:05   5-6-2023', 'HH:mm dd-MM-yyyy')?.toString()).toBe('2023-06-05T09:05:00.000')
  })
})

describe('a calendar day', () => {
  test.each(['Asia/Ho_Chi_Minh', 'America/Los_Angeles', 'Pacific/Auckland'])(
    'is that of Vietnam in %s',
    (zone) => {
      vi.stubEnv('TZ', zone)
      vi.useFakeTimers({ now: Date.UTC(2024, 1, 28, 17) })
      expect(`${CalendarDay.today()}`).toBe('2024-02-29')
      vi.setSystemTime(Date.UTC(2024, 1, 28, 17) - 1)
      expect(`${CalendarDay.today()}`).toBe('2024-02-28')
    },
  )

  test('counts days and compares', () => {
    const day = new CalendarDay(2024, 2, 28)
    const later = day.plus(2)
    expect(`${later}`).toBe('2024-03-01')
    expect([later.daysSince(day), day.daysSince(later), later.weekday]).toEqual([2, -2, 5])
    expect(later > day).toBe(true)
    expect(isEqual(later, new CalendarDay(2024, 2, 30))).toBe(true)
  })
})
