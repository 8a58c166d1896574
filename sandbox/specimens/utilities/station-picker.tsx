import { useState } from 'react'
import { normalizeString } from '@/platform/format/search-text'
import { useBloc } from '@/platform/state/use-bloc'
import { BaseStationPicker } from '@/utilities/base/station-picker/base-station-picker'
import {
  BaseStationPickerBloc,
  filterStations,
} from '@/utilities/base/station-picker/base-station-picker-bloc'
import type { StationKind } from '@/utilities/base/station-picker/station-kind'

interface Station {
  name: string
  city: string
}

const stations: readonly Station[] = [
  { name: 'Hà Nội', city: 'Hà Nội' },
  { name: 'Đà Nẵng', city: 'Đà Nẵng' },
  { name: 'Sài Gòn', city: 'TP. Hồ Chí Minh' },
  { name: 'Nha Trang', city: 'Khánh Hoà' },
]

const kind: StationKind<Station> = {
  pickerName: ({ name }) => name,
  pickerSubName: ({ city }) => city,
  isMatch: ({ name, city }, filter) =>
    [name, city].some((text) => normalizeString(text).includes(normalizeString(filter))),
  isSame: (one, other) => one.name === other.name,
}

const shown = (station: Station | undefined) =>
  station && { pickerName: kind.pickerName(station), pickerSubName: kind.pickerSubName(station) }

function Picking() {
  const [bloc] = useState(
    () => new BaseStationPickerBloc<Station>({ allStations: stations, selectedPosition: 'start' }),
  )
  const model = useBloc(bloc)
  const ends = [
    {
      position: 'start',
      title: 'Ga đi',
      placeholder: 'Chọn ga đi',
      director: 'ltr',
      station: model.startStation,
    },
    {
      position: 'end',
      title: 'Ga đến',
      placeholder: 'Chọn ga đến',
      director: 'rtl',
      station: model.endStation,
    },
  ] as const
  return (
    <div className="text-14">
      <div className="flex h-110 divide-x divide-line">
        {ends.map(({ position, station, ...end }) => (
          // biome-ignore lint/a11y/useKeyWithClickEvents lint/a11y/noStaticElementInteractions: a specimen
          <div
            key={position}
            className="min-w-0 flex-1"
            onClick={() => bloc.changeSelectedPosition(position)}
          >
            <BaseStationPicker
              {...end}
              station={shown(station)}
              isSelected={model.selectedPosition === position}
              enableFilter
              filterText={model.filterString}
              onFilterChanged={(text) => bloc.filter(text)}
            />
          </div>
        ))}
      </div>
      <p className="p-8 text-muted">{model.id}</p>
      {filterStations(model, kind).map((station) => (
        <button
          key={station.name}
          type="button"
          className="block h-48 w-full px-8 text-left"
          onClick={() => bloc.pickStation(station)}
        >
          {station.name}, {station.city}
        </button>
      ))}
    </div>
  )
}

const end = { title: 'Ga đi', placeholder: 'Chọn ga đi' }

export default {
  'Chọn hai ga': <Picking />,
  'BaseStationPicker, chưa chọn': (
    <div className="grid h-110 grid-cols-2">
      <BaseStationPicker {...end} director="ltr" isSelected />
      <BaseStationPicker {...end} director="rtl" />
    </div>
  ),
  'BaseStationPicker, đã chọn': (
    <div className="grid h-110 grid-cols-2">
      <BaseStationPicker
        {...end}
        director="ltr"
        station={{ pickerName: 'SGN', pickerSubName: 'Sân bay quốc tế Tân Sơn Nhất' }}
      />
      <BaseStationPicker
        {...end}
        director="rtl"
        station={{ pickerName: 'HAN', pickerSubName: '' }}
        isSelected
      />
    </div>
  ),
}
