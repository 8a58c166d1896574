import { expect, test } from 'vitest'
import { normalizeString } from '@/platform/format/search-text'
import { exchanged, offeredStations, type StationChoice, withStation } from './station-choice'
import type { StationKind } from './station-kind'

const all = ['Hà Nội', 'Huế', 'Đà Nẵng']

const kind: StationKind<string> = {
  pickerName: (name) => name,
  pickerSubName: () => '',
  isMatch: (name, typed) => normalizeString(name).includes(normalizeString(typed)),
  isSame: (one, other) => one === other,
}

test('picks one end after the other, and offers at each what the other has not', () => {
  const empty: StationChoice<string> = { picking: 'start' }
  expect(offeredStations(all, empty, 'hue', kind)).toEqual(['Huế'])
  const half = withStation(empty, 'Huế')
  expect(half).toEqual({ start: 'Huế', picking: 'end' })
  expect(offeredStations(all, half, '  ', kind)).toEqual(['Hà Nội', 'Đà Nẵng'])
  expect(withStation(half, 'Đà Nẵng')).toMatchObject({ start: 'Huế', end: 'Đà Nẵng' })
})

test('exchanging a single station moves it to the other end and picks the empty one', () => {
  expect(exchanged({ start: 'Huế', picking: 'end' })).toEqual({
    end: 'Huế',
    start: undefined,
    picking: 'start',
  })
  expect(exchanged({ start: 'Huế', end: 'Hà Nội', picking: 'end' })).toMatchObject({
    start: 'Hà Nội',
    end: 'Huế',
  })
})
