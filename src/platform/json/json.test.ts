/*
 * Checks that JSON survives reading and writing where JSON.parse and JSON.stringify would alter
 * it: long whole numbers, keys made of digits, and texts that merely look like either. Broken
 * input, absent values and empty objects are covered too.
 */
import { expect, test } from 'vitest'
import { parseJson, tryParseJson, withoutEmptyObjects, writeJson } from './json'
import { entriesOf, isJsonObject } from './json-object'

/**
 * Object.keys would put keys like "3" first; entriesOf knows the order sent.
 */
const keysOf = (value: unknown) => (isJsonObject(value) ? entriesOf(value).map(([key]) => key) : [])

test('big whole numbers keep every digit, in both directions', () => {
  const text =
    '{"id":12345678901234567890,"all":[-9007199254740993,9007199254740991],"lat":10.77688899999999999,"far":1e20}'
  const value = parseJson(text)
  // 9007199254740991 is the largest safe integer and stays a number; two further from zero needs a
  // bigint. Digits after a point are never marked, so lat is rounded as usual.
  expect(value).toEqual({
    id: 12345678901234567890n,
    all: [-9007199254740993n, 9007199254740991],
    lat: 10.776889,
    far: 1e20,
  })
  expect(writeJson(value)).toContain('{"id":12345678901234567890,"all":[-9007199254740993,')
})

test('members keep the order of the answer, also where keys look like numbers', () => {
  const text = '{"20":{"b":1,"10":2},"x":3,"3":[{"2":0,"1":0}]}'
  const value = parseJson(text)
  expect(keysOf(value)).toEqual(['20', 'x', '3'])
  expect(writeJson(value)).toBe(text)

  // Callers add to and take from what they got.
  if (!isJsonObject(value)) throw new Error('An object was read')
  // The remembered order still lists the deleted key, which does no harm, and ranks the unknown
  // one last.
  delete value['20']
  value.more = true
  expect(writeJson(value)).toBe('{"x":3,"3":[{"2":0,"1":0}],"more":true}')
})

test('what stands inside texts stays as it is', () => {
  // Imitates long numbers, digit keys and the mark of parseExactly, while the real key and id
  // force the careful path.
  const note = ',12345678901234567890,"12": \\"7\\": \u0000 "{}" \\'
  const value = { '12': note, id: 12345678901234567890n, [note]: [] }
  expect(parseJson(writeJson(value))).toEqual(value)
})

test.each(['', '{"1":1,}', '{"1":01}', '[12345678901234567890', '{"1":"a\nb"}', '{1:2}', 'undefined'])(
  '%j is no JSON',
  (text) => {
    expect(() => parseJson(text)).toThrow(SyntaxError)
    expect(tryParseJson(text)).toBeUndefined()
  },
)

test('a long text that breaks off is given up at once', () => {
  const start = performance.now()
  // The unclosed text must match once up to its end; trying anew from 200,000 quotes would take
  // far too long.
  expect(tryParseJson(`{"1":"${'\\"'.repeat(200_000)}`)).toBeUndefined()
  expect(performance.now() - start).toBeLessThan(1000)
})

test('writes maps as objects, dates in their own form, and absent values as null', () => {
  const value = {
    at: new Date(0),
    of: new Map([['2', 1n] as const, ['1', undefined] as const]),
    no: undefined,
  }
  expect(writeJson(value)).toBe('{"at":"1970-01-01T00:00:00.000Z","of":{"2":1,"1":null},"no":null}')
  expect(writeJson(undefined)).toBe('null')
})

test('empty objects can count as absent', () => {
  // Emptiness is judged before members are replaced, so {"c":{}} becomes an object holding null,
  // not null itself.
  expect(withoutEmptyObjects(parseJson('{"a":{},"b":[{},{"c":{}}],"d":"{}","2":[]}'))).toEqual({
    a: null,
    b: [null, { c: null }],
    d: '{}',
    2: [],
  })
})
