import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { TripForm } from '../../base/station-picker/trip-form'
import { TrainStation } from '../railway'
import { fillInLink } from './fill-in-link'

const [hanoi, hue] = ['HNO', 'HUE'].map((code, id) => TrainStation.make({ id, code }))
const [yesterday, today, tomorrow] = [-1, 0, 1].map((days) => CalendarDay.today().plus(days))

test.each([
  ['diemdi=hno&diemden=HUE&sl=4', { start: hanoi, end: hue, passengers: 4 }],
  ['diemdi=HNO&diemden=HNO&sl=5', { start: hanoi, end: undefined, passengers: 1 }],
  ['diemdi=XXX&diemden=HUE&sl=hai', { start: undefined, end: hue, passengers: 1 }],
  [
    `ngaydi=${today?.format('dd/MM/yyyy')}&ngayve=${today?.format('dd/MM/yyyy')}`,
    { departure: today, return: today },
  ],
  [
    `ngaydi=${yesterday?.format('dd/MM/yyyy')}&ngayve=${tomorrow?.format('dd/MM/yyyy')}`,
    { departure: undefined },
  ],
])('a link fills in what can be used: %s', (query, filled) => {
  const form = new TripForm<TrainStation>(1)
  fillInLink(
    form,
    new URL(`https://zorvo.example/tien-ich/ve-tau?${query}`),
    [hanoi, hue].flatMap((one) => one ?? []),
  )
  expect({ start: undefined, end: undefined, departure: undefined, ...form.state }).toMatchObject(filled)
})
