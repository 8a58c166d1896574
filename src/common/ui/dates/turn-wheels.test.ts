import { expect, test } from 'vitest'
import { dateSpans } from './date-wheels'
import { timeSpans } from './time-wheels'
import { turnWheels } from './turn-wheels'

const ends = (wheels: ReturnType<typeof turnWheels>) =>
  wheels.map(({ value, values }) => `${values[0]} ${value} ${values.at(-1)}`)

test.each([
  ['within the range', [2024, 4, 20], ['2024 2024 2024', '3 4 5', '1 20 30']],
  ['the first month begins with the first day', [2024, 3, 20], ['2024 2024 2024', '3 3 5', '15 20 31']],
  ['the last month ends with the last day', [2024, 5, 20], ['2024 2024 2024', '3 5 5', '1 10 10']],
])('days from 15 March to 10 May 2024: %s', (_, wanted, shown) => {
  expect(ends(turnWheels(dateSpans, [wanted, [2024, 3, 15], [2024, 5, 10]]))).toEqual(shown)
})

test('a leap day goes to the day before in another year', () => {
  const [, , day] = turnWheels(dateSpans, [
    [2023, 2, 29],
    [1900, 1, 1],
    [2100, 12, 31],
  ])
  expect(day.value).toBe(28)
})

test.each([
  ['the first hour', [0, 8, 0, 0], ['8 8 17', '30 30 59', '0 0 59']],
  ['the last minute', [0, 17, 45, 59], ['8 17 17', '0 45 45', '0 30 30']],
  ['any other', [0, 12, 5, 7], ['8 12 17', '0 5 59', '0 7 59']],
])('times from 08:30:00 to 17:45:30: %s', (_, wanted, shown) => {
  expect(ends(turnWheels(timeSpans, [wanted, [0, 8, 30, 0], [0, 17, 45, 30]])).slice(1)).toEqual(shown)
})
