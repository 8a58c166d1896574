/*
 * Checks one airport, read from JSON, in all its uses: written back, compared, named and searched
 * for.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { Airport, airportKind, fullAirportName } from './airport'

/**
 * The fields stand in the order of the record, because the written text is compared as a whole.
 */
const airport =
  '{"cityName":"Hồ Chí Minh","name":"Tân Sơn Nhất","code":"SGN","intl":true,"country":"Việt Nam","skeys":"sgn,saigon"}'
const saigon = Airport.read(parseJson(airport))

test('an airport is written as it was read, known by its code, and named for the buyer', () => {
  expect(writeJson(Airport.write(saigon))).toBe(airport)
  expect(airportKind.isSame(saigon, { code: 'SGN', name: 'Saigon' })).toBe(true)
  expect([fullAirportName(saigon), fullAirportName({ name: 'Liên Khương' })]).toEqual([
    'Sân bay quốc tế Tân Sơn Nhất',
    'Sân bay Liên Khương',
  ])
})

// 'nogias' has the letters of "saigon" in another order and is found; 'sgnsaigon' needs the
// letters of two keys and isn't.
test.each([
  ['sgn', true],
  ['nogias', true],
  ['Sài Gòn', true],
  ['sgnsaigon', false],
  ['hcm', false],
])('it is found by the letters of one of its keys: %s is %s', (typed, found) => {
  expect(airportKind.isMatch(saigon, typed)).toBe(found)
  expect(airportKind.isMatch({ ...saigon, skeys: ' ' }, typed)).toBe(false)
})
