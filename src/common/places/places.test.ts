import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { Airport, airportKind, fullAirportName } from './airport'
import { BusStation, busStationKind, isProvince } from './bus-station'

const airport =
  '{"cityName":"Hồ Chí Minh","name":"Tân Sơn Nhất","code":"SGN","intl":true,"country":"Việt Nam","skeys":"sgn,saigon"}'
const station =
  '{"id":"1290","name":"Đà Lạt","code":"DL","type":5,"url_id":null,"base_id":"40","province":"Lâm Đồng",' +
  '"popularArrival":true,"popularDeparture":false,"skeys":"hoa, cao nguyên"}'
const saigon = Airport.read(parseJson(airport))
const dalat = BusStation.read(parseJson(station))

test('places are written as they were read', () => {
  expect(writeJson(Airport.write(saigon))).toBe(airport)
  expect(writeJson(BusStation.write(dalat))).toBe(station)
  expect(() => BusStation.read({ type: '5' })).toThrow('type')
})

test.each([
  ['sgn', true],
  ['nogias', true],
  ['sgnsaigon', false],
  ['hcm', false],
])('the airport is found by the letters of one of its keys: %s is %s', (typed, found) => {
  expect(airportKind.isMatch(saigon, typed)).toBe(found)
  expect(airportKind.isMatch({ ...saigon, skeys: ' ' }, typed)).toBe(false)
})

test.each([
  ['da lat', true],
  ['CAO NGUYEN', true],
  ['dl', true],
  ['lat da', false],
  ['lâm đồng', false],
])('the bus station is found by a part of its words: %s is %s', (typed, found) => {
  expect(busStationKind.isMatch(dalat, typed)).toBe(found)
})

test('places are told apart by code or id, and named for the buyer', () => {
  expect(airportKind.isSame(saigon, { code: 'SGN', name: 'Saigon' })).toBe(true)
  expect(busStationKind.isSame({ name: 'A' }, { name: 'B' })).toBe(false)
  expect([fullAirportName(saigon), fullAirportName({ name: 'Liên Khương' })]).toEqual([
    'Sân bay quốc tế Tân Sơn Nhất',
    'Sân bay Liên Khương',
  ])
  expect([busStationKind.pickerSubName(dalat), busStationKind.pickerSubName({ ...dalat, type: 3 })]).toEqual([
    'Lâm Đồng',
    '',
  ])
  expect([isProvince(dalat), isProvince({ ...dalat, baseId: '1290' })]).toEqual([false, true])
})
