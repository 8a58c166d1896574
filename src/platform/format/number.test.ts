import { expect, test } from 'vitest'
import { convertPriceToString, formatCurrencyD, formatCurrencyK } from './money'
import { formatNumberDigits, isNumeric, removeDecimalZeroFormat, round, safeParseToInt } from './number'

test.each([
  [1234567, '1.234.567đ'],
  [0, '0đ'],
  [-2000, '-2.000đ'],
  [999.5, '1.000đ'],
  [-0.5, '-1đ'],
  [-0.4, '0đ'],
  [undefined, ''],
])('%s đồng read %j', (amount, text) => {
  expect(formatCurrencyD(amount)).toBe(text)
})

test('halves are rounded away from zero', () => {
  expect([0.5, 2.5, 0.49, -0.49, -0.5, -2.5].map(round)).toEqual([1, 3, 0, 0, -1, -3])
})

test.each([
  [1234.5678, '1.234K'],
  [12.5, '12K'],
  [1, '1K'],
  [0.999, '0K'],
  [0, '0K'],
  [-0.5, '0K'],
])('%s thousand is cut to %j', (thousands, text) => {
  expect(formatCurrencyK(thousands)).toBe(text)
})

test.each([
  [undefined, ''],
  [0, '0K'],
  [1, '1K'],
  [25500, '26K'],
  [1000000, '1000K'],
  [1000001, '1.001K'],
  [1500000, '1.500K'],
  [1234567, '1.235K'],
])('the fare %s is rounded up to %j', (price, text) => {
  expect(convertPriceToString(price)).toBe(text)
})

test('decimals are shown only where there are some', () => {
  expect([12, 12.5, 12.34].map(removeDecimalZeroFormat)).toEqual(['12', '12.5', '12.3'])
  expect([7, 7.001, 3.1234, 2.96].map(formatNumberDigits)).toEqual(['7', '7', '3.1', '3.0'])
})

test('a number is one without "." and ","', () => {
  expect(['15', '1e5', '-7', '+84901234567', ' 5 '].filter(isNumeric)).toHaveLength(5)
  expect(['1.5', '1,5', '', ' ', '0x1F', '12a', '1 2', null].filter(isNumeric)).toEqual([])
})

test.each([
  [7, 7],
  [2.5, 3],
  [-2.5, -3],
  [' 12 ', 12],
  ['12a', undefined],
  ['1.5', undefined],
  ['', undefined],
  [null, undefined],
  [Number.NaN, undefined],
  ['9007199254740993', undefined],
])('%j reads as the whole number %s', (value, expected) => {
  expect(safeParseToInt(value)).toBe(expected)
})
