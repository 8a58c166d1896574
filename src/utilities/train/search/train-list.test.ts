import { HttpResponse, http } from 'msw'
import trains from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { roundTrip } from 'sandbox/testing/train-trip'
import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { daysAround, shownTrains, TrainList } from './train-list'

const codes = (list: TrainList) => shownTrains(list.state).map(({ code }) => code)

async function openList(search = roundTrip) {
  const sent = answerWith(...trains)
  const list = new TrainList(search)
  await list.load()
  const choose = (code: string) => {
    const train = shownTrains(list.state).find((train) => train.code === code)
    return train && list.choose(train)
  }
  return { ...sent, list, choose }
}

test('each choice of a train there finds all trains back that leave after it', async () => {
  // There and back on one day: only what leaves after the arrival will do.
  const departure = CalendarDay.today().plus(2)
  const { list, choose } = await openList({ ...roundTrip, departure, return: departure })
  expect(choose('SE5')).toBeUndefined()
  expect(codes(list)).toEqual([])
  expect(list.goBack()).toBe(true)
  await list.load(departure.plus(-1))
  expect(choose('SE5')).toBeUndefined()
  expect(codes(list)).toEqual(['SE8', 'SE6', 'SE4', 'SE2'])
  expect(choose('SE4')).toMatchObject({
    departure: { bookingCode: 'DI-2041', train: { code: 'SE5' } },
    return: { bookingCode: 'VE-2042', train: { code: 'SE4', fromCode: 'DNA' } },
  })
})

test('another day for the way back is searched in the first booking; when that fails, no former train is left', async () => {
  const { list, choose, requests, add } = await openList()
  choose('SE7')
  const day = roundTrip.departure.plus(5)
  const search = http.post('*/train/search_single', () =>
    HttpResponse.json({ error: { status: 0, message: 'Tàu đang bận' } }),
  )
  add(search)
  await list.load(day)
  expect(requests.at(-1)?.body).toEqual({
    originCode: 'DNA',
    destinationCode: 'HNO',
    departureTime: day.toString(),
    bookingCode: 'DI-2041',
  })
  expect(list.state.message).toBe('Tàu đang bận')
  expect(codes(list)).toEqual([])
  expect(daysAround(list.state).day).toEqual(day)
})

test('a sort turns round with each tap, and holds for the way back as well', async () => {
  const { list, choose } = await openList()
  list.sort('departure')
  expect(codes(list)).toEqual(['SE1', 'SE3', 'SE5', 'SE7'])
  list.sort('departure')
  expect(codes(list)).toEqual(['SE7', 'SE5', 'SE3', 'SE1'])
  list.sort('duration')
  list.showTrain('SE3')
  expect(codes(list)).toEqual(['SE3'])
  choose('SE3')
  expect(codes(list)).toEqual(['SE8', 'SE6', 'SE2', 'SE4'])
})

const today = CalendarDay.today()
test.each([
  ['today', { departure: today, return: undefined }, false, true],
  ['the day before the return', { departure: today.plus(3), return: today.plus(4) }, true, true],
  ['the day of the return', { departure: today.plus(3), return: today.plus(3) }, true, false],
  ['the last day', { departure: today.plus(101), return: undefined }, true, false],
])('on %s, the days before and after are open or not', async (_, days, before, after) => {
  const around = daysAround(new TrainList({ ...roundTrip, ...days }).state)
  expect([around.before.isOpen, around.after.isOpen]).toEqual([before, after])
})
