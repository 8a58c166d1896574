import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { monthsUntil, TripCalendar, type TripKind } from './trip-calendar'
import { chosenDates, type TripDates, withDay, withRoundTrip } from './trip-dates'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
})
afterEach(() => vi.useRealTimers())

const lunar = { '16032024': { day: 16, lunar: { day: 7, month: 2 }, holiday: null } }

async function loaded(kind: TripKind, answer: unknown = lunar) {
  const { requests } = answerWith(http.get('*', () => HttpResponse.json(answer as object)))
  const trip = new TripCalendar(kind)
  await trip.load()
  const months = monthsUntil(trip.state.lastDay, trip.today).map(String)
  const asked = requests.map(({ url }) => Object.fromEntries(new URL(url).searchParams))
  return { ...trip.state, months, asked }
}

test.each([
  ['on the 1st, fifteen days stay within the month', '2024-03-01T05:00Z', 15, '2024-03-16', ['2024-03-01']],
  [
    'the month of the last day counts',
    '2024-01-10T05:00Z',
    101,
    '2024-04-20',
    ['2024-01-01', '2024-02-01', '2024-03-01', '2024-04-01'],
  ],
  ['across the year', '2023-12-20T05:00Z', 15, '2024-01-04', ['2023-12-01', '2024-01-01']],
  ['Vietnam has the next day already', '2024-02-29T20:00Z', 0, '2024-03-01', ['2024-03-01']],
])('trains: %s', async (_, now, limit, lastDay, months) => {
  vi.setSystemTime(now)
  const trip = await loaded({ categoryId: 'train', dayLimit: async () => limit })
  expect(String(trip.lastDay)).toBe(lastDay)
  expect(trip.months).toEqual(months)
})

test('the calendar of trains is asked for once for the same months, an empty one again', async () => {
  vi.setSystemTime('2024-05-10T05:00Z')
  const train = { categoryId: 'train', dayLimit: async () => undefined }
  const request = { m: '5,4}', g: 'date' }
  expect((await loaded(train, {})).asked).toEqual([request])
  expect((await loaded(train, { '10052024': null })).asked).toEqual([request])
  expect((await loaded(train, {})).asked).toEqual([])
})

test('buses share the calendar of flights, without airports', async () => {
  const { asked } = await loaded({ categoryId: 'bus-ticket' })
  expect(asked).toMatchObject([{ i: 'null_null' }])
})

test('fares of a flight that never arrive leave its fifteen months to choose from', async () => {
  vi.setSystemTime('2024-03-31T05:00Z')
  const trip = await loaded({ categoryId: 'air-ticket', from: 'SGN', to: 'HAN' }, 'no calendar')
  expect(trip).toMatchObject({ isLoading: false, asked: [{ m: '3,15}', i: 'SGN_HAN', g: 'date' }] })
  expect(trip.calendar).toBeUndefined()
  expect([String(trip.lastDay), trip.months.length]).toEqual(['2025-06-30', 16])
})

const day = (date: number) => new CalendarDay(2024, 3, date)
const days = { today: day(5), lastDay: day(20) }
const oneWay: TripDates = { isRoundTrip: false, picking: 'departure' }
const taps = (trip: TripDates, ...dates: number[]) =>
  dates.reduce((chosen, date) => withDay(chosen, day(date), days), trip)

test.each([
  ['one way takes the last tap', oneWay, [7, 9], { departure: day(9) }],
  ['neither yesterday nor the day after the last', oneWay, [4, 21], undefined],
  [
    'today and the last day',
    { ...oneWay, isRoundTrip: true },
    [5, 20],
    { departure: day(5), return: day(20) },
  ],
  [
    'back on the same day, but not before',
    { ...oneWay, isRoundTrip: true },
    [8, 8, 7],
    { departure: day(8), return: day(8) },
  ],
  [
    'a way back that was given up blocks nothing',
    withRoundTrip({ ...oneWay, return: day(9) }, false),
    [12],
    { departure: day(12) },
  ],
  [
    'wanted again, it is there, too',
    withRoundTrip(taps(withRoundTrip({ ...oneWay, return: day(9) }, false), 8), true),
    [],
    { departure: day(8), return: day(9) },
  ],
  [
    'wanted again, but before the new departure, it has to be chosen anew',
    withRoundTrip(taps(withRoundTrip({ ...oneWay, return: day(9) }, false), 12), true),
    [],
    undefined,
  ],
  [
    'one that stands does',
    { ...oneWay, isRoundTrip: true, departure: day(6), return: day(9) },
    [12],
    { departure: day(6), return: day(9) },
  ],
])('a trip: %s', (_, trip, dates, chosen) => {
  expect(chosenDates(taps(trip, ...dates))).toEqual(chosen)
})
