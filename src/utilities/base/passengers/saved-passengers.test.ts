import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { type PassengerType, SavedPassenger } from './passenger-info'
import { isFound, isOfType } from './saved-passengers'

const day = (text: string) => {
  const [year = 0, month = 0, date = 0] = text.split('-').map(Number)
  return new CalendarDay(year, month, date)
}

test.each<[PassengerType, string, boolean, string?]>([
  ['Adult', '2012-06-10', true],
  ['Adult', '2012-06-11', false],
  ['Adult', '1924-06-10', true],
  ['Adult', '1924-06-09', false],
  ['Child', '2012-06-10', false],
  ['Child', '2012-06-11', true],
  ['Child', '2022-06-10', true],
  ['Child', '2022-06-11', false],
  ['Child', '2012-06-11', false, '2024-06-20'],
  ['Child', '2012-06-21', true, '2024-06-20'],
  ['Baby', '2022-06-10', false],
  ['Baby', '2022-06-11', true],
  ['Baby', '2024-05-27', true],
  ['Baby', '2024-05-28', false],
])('%s, born on %s: %s (back on %s)', (type, birth, fits, back) => {
  const dates = { referenceDate: day('2024-06-10'), returnDate: back ? day(back) : undefined }
  expect(isOfType(SavedPassenger.make({ birthday: day(birth) }), type, dates)).toBe(fits)
})

test('who has no date of birth is offered as an adult only', () => {
  const fits = (['Adult', 'Child', 'Baby'] as const).map((type) =>
    isOfType(SavedPassenger.make({}), type, { referenceDate: day('2024-06-10') }),
  )
  expect(fits).toEqual([true, false, false])
})

test('a baby that is born only after today is not offered for a later journey', () => {
  const tomorrow = CalendarDay.today().plus(1)
  expect(
    isOfType(SavedPassenger.make({ birthday: tomorrow }), 'Baby', { referenceDate: tomorrow.plus(60) }),
  ).toBe(false)
})

test('passengers are found by name, e-mail and phone, with marks and without regard to case', () => {
  const lan = SavedPassenger.make({
    lastName: 'Nguyễn',
    nameAndSubName: 'Lan',
    email: 'lan@a.example',
    phone: '0901234567',
  })
  const found = ['', 'nguyễn l', 'A.EXAMPLE', '1234', 'nguyen'].filter((query) => isFound(lan, query))
  expect(found).toEqual(['', 'nguyễn l', 'A.EXAMPLE', '1234'])
})
