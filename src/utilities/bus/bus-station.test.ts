/*
 * Checks how a station is read, written, compared, named and found by typed words.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { BusStation, busStationKind, isProvince } from './bus-station'

const station =
  '{"id":"1290","name":"Đà Lạt","code":"DL","type":5,"url_id":null,"base_id":"40","province":"Lâm Đồng",' +
  '"popularArrival":true,"popularDeparture":false,"skeys":"hoa, cao nguyên"}'
const dalat = BusStation.read(parseJson(station))

test('a station is written as it was read, known by its id, and named with its province', () => {
  // Whole texts are compared, so the order of the record's fields counts, and the null of `url_id`
  // has to come back.
  expect(writeJson(BusStation.write(dalat))).toBe(station)
  // Two missing ids are equal as values but must not make two stations the same.
  expect(busStationKind.isSame({ name: 'A' }, { name: 'B' })).toBe(false)
  expect([busStationKind.pickerSubName(dalat), busStationKind.pickerSubName({ ...dalat, type: 3 })]).toEqual([
    'Lâm Đồng',
    '',
  ])
  expect([isProvince(dalat), isProvince({ ...dalat, baseId: '1290' })]).toEqual([false, true])
})

// Tones and case don't matter, the order of words does. The province isn't searched, so "lâm đồng"
// finds nothing.
test.each([
  ['da lat', true],
  ['CAO NGUYEN', true],
  ['dl', true],
  ['lat da', false],
  ['lâm đồng', false],
])('it is found by a part of its words: %s is %s', (typed, found) => {
  expect(busStationKind.isMatch(dalat, typed)).toBe(found)
})
