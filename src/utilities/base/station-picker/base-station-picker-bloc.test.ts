import { expect, test } from 'vitest'
import { normalizeString } from '@/platform/format/search-text'
import { ok } from '@/platform/result/result'
import { BaseStationPickerBloc, filterStations } from './base-station-picker-bloc'
import type { StationKind } from './station-kind'

const hanoi = { id: 1, name: 'Hà Nội' }
const hue = { id: 2, name: 'Huế' }
const danang = { id: 3, name: 'Đà Nẵng' }
const allStations = [hanoi, hue, danang]

type Station = typeof hanoi

const kind: StationKind<Station> = {
  pickerName: ({ name }) => name,
  pickerSubName: () => '',
  isMatch: ({ name }, filter) => normalizeString(name).includes(normalizeString(filter)),
  isSame: (one, other) => one.id === other.id,
}

const offered = ({ state }: BaseStationPickerBloc<Station>) =>
  filterStations(state, kind).map(({ name }) => name)

test('picks one end after the other, and offers at each what the other has not', () => {
  const bloc = new BaseStationPickerBloc({ allStations, selectedPosition: 'start' })
  bloc.filter('hue')
  expect(offered(bloc)).toEqual(['Huế'])
  bloc.pickStation(hue)
  expect(bloc.state).toMatchObject({ id: 'Idle', selectedPosition: 'end', startStation: hue })
  expect(offered(bloc)).toEqual(['Hà Nội', 'Đà Nẵng'])
  bloc.filter('  ')
  expect(offered(bloc)).toEqual(['Hà Nội', 'Đà Nẵng'])
  bloc.changeSelectedPosition('start')
  expect(bloc.state).toMatchObject({ id: 'StartFilter', filterString: 'hue' })
  bloc.changeSelectedPosition('end')
  bloc.pickStation(danang)
  expect(bloc.state).toMatchObject({ id: 'Finished', startStation: hue, endStation: danang })
})

test('exchanging the ends finishes with both, and moves a single station to the other end', () => {
  const both = new BaseStationPickerBloc({ allStations, startStation: hue, endStation: hanoi })
  both.updateStation(hanoi, hue)
  expect(both.state).toMatchObject({ id: 'Finished', startStation: hanoi, endStation: hue })

  const one = new BaseStationPickerBloc({ allStations, startStation: hue })
  one.updateStation(undefined, hue)
  expect(one.state).toMatchObject({ id: 'Idle', selectedPosition: 'start', endStation: hue })
  expect(one.state.startStation).toBeUndefined()
})

test('offers the stations when they have come', async () => {
  const bloc = new BaseStationPickerBloc<Station>({ endStation: hue, load: async () => ok(allStations) })
  expect(offered(bloc)).toEqual([])
  await expect.poll(() => offered(bloc)).toEqual(['Hà Nội', 'Huế', 'Đà Nẵng'])
})
