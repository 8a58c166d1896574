/*
 * Runs samples of JSON text through parseJson and then through four readers at once, so that one
 * row shows how the same value reads in each of them. The second test covers readMap, the one
 * reader here that can throw.
 */
import { expect, test } from 'vitest'
import { parseJson } from './json'
import { readBool, readInt, readMap, readReal, readText } from './readers'

// What is sent, and how it reads as text, whole number, real number and flag.
test.each([
  ['"12"', '12', 12, 12, false],
  ['12', '12', 12, 12, false],
  ['-3', '-3', -3, -3, false],
  ['5.0', '5', 5, 5, false],
  ['12.5', '12.5', 0, 12.5, false],
  ['" 7 "', ' 7 ', 7, 7, false],
  ['"0x1F"', '0x1F', 31, 0, false],
  ['"1,000"', '1,000', 0, 0, false],
  ['"12abc"', '12abc', 0, 0, false],
  ['"1"', '1', 1, 1, true],
  ['true', 'true', 0, 0, true],
  ['"TRUE"', 'TRUE', 0, 0, true],
  ['" true"', ' true', 0, 0, false],
  ['null', '', 0, 0, false],
  ['"Null"', '', 0, 0, false],
  ['"nullable"', 'nullable', 0, 0, false],
  ['""', '', 0, 0, false],
  ['"Infinity"', 'Infinity', 0, 0, false],
  ['9223372036854775807', '9223372036854775807', 2 ** 63, 2 ** 63, false],
  ['"9223372036854775808"', '9223372036854775808', 0, 2 ** 63, false],
  ['[1, "hai", null]', '[1, hai, null]', 0, 0, false],
  ['{"b": {"c": 1}}', '{b: {c: 1}}', 0, 0, false],
])('%s reads as "%s", %d, %d and %s', (json, text, whole, real, flag) => {
  // The sample has to be parsed from text: 9223372036854775807 has no exact number, yet its text
  // form keeps every digit while readInt gives the nearest number, 2 ** 63.
  const value = parseJson(json)
  expect([readText(value), readInt(value), readReal(value), readBool(value)]).toEqual([
    text,
    whole,
    real,
    flag,
  ])
})

test('an object is read as it is, an absent one as empty, and anything else is a fault', () => {
  expect(readMap({ a: 1 })).toEqual({ a: 1 })
  // An empty list counts as an object without members, so it never gets as far as the TypeError.
  expect([readMap(null), readMap([])]).toEqual([{}, {}])
  expect(() => readMap('{}')).toThrow(TypeError)
})
