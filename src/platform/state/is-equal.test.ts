import { expect, test } from 'vitest'
import { CalendarDay } from '../format/calendar-day'
import { DateTime } from '../format/date-time'
import { Cubit } from './cubit'
import { isEqual } from './is-equal'

const map = (...entries: [string, unknown][]) => new Map(entries)
const file = () => new File(['x'], 'a.png')
const picture = file()

test.each([
  [{ a: [1, { b: 'x' }] }, { a: [1, { b: 'x' }] }, true],
  [{ a: [1, { b: 'x' }] }, { a: [1, { b: 'y' }] }, false],
  [[1, 2], [1], false],
  [{ a: 1, b: undefined }, { a: 1 }, true],
  [{ a: 1 }, { b: 1 }, false],
  [{ a: 1 }, { a: 1, b: 1 }, false],
  [{}, [], false],
  [Number.NaN, Number.NaN, true],
  [null, undefined, false],
  [map(['a', [1]]), map(['a', [1]]), true],
  [map(['a', 1]), map(['a', 2]), false],
  [map(['a', 1], ['b', 1]), map(['b', 1], ['a', 1]), false],
  [new Set([1, 2]), new Set([2, 1]), true],
  [new Set([1, 2]), new Set([1, 3]), false],
  [new Date(5), new Date(5), true],
  [new Date(5), new Date(6), false],
  [DateTime.utc(2024), DateTime.utc(2024), true],
  [DateTime.utc(2024), DateTime.utc(2025), false],
  [new CalendarDay(2024, 1, 2), new CalendarDay(2024, 1, 2), true],
  [new URL('https://a.example'), new URL('https://b.example'), false],
  // These hold what can't be looked at: another one is another one.
  [{ picture }, { picture }, true],
  [{ picture }, { picture: file() }, false],
  [new Error('a'), new Error('b'), false],
  [new Cubit(1), new Cubit(2), false],
])('%o and %o: %s', (one, other, same) => {
  expect([isEqual(one, other), isEqual(other, one)]).toEqual([same, same])
})

test('what lies deeper than anybody looks counts as different', () => {
  const deep = () => JSON.parse('['.repeat(50_000) + ']'.repeat(50_000))
  expect(isEqual(deep(), deep())).toBe(false)
})
