import { expect, test } from 'vitest'
import { BusConfig } from '../bus-config'
import { stationGroups } from './station-groups'

const stations = [
  { id: '1290', name: 'Đà Lạt', type: 5 },
  { id: '1', name: 'Hà Nội', type: 3 },
  { id: '29', name: 'Hồ Chí Minh', type: 3 },
  { id: '1320', name: 'Sa Pa', type: 5 },
  { id: '40', name: 'Lâm Đồng', type: 3 },
]
const config = BusConfig.read({
  recentSearchs: { from: ['29', null, '99', '1', '29'], to: ['1320'] },
  popularDepartures: ['1', '40'],
  popularArrivals: [],
})

test.each([
  [
    'start',
    config,
    { 'Tìm kiếm gần đây': ['29', '1'], 'Xu hướng tìm kiếm': ['40'], 'Quận - Huyện': ['1290', '1320'] },
  ],
  [
    'end',
    config,
    { 'Tìm kiếm gần đây': ['1320'], 'Quận - Huyện': ['1290'], 'Tỉnh/ Thành phố': ['1', '29', '40'] },
  ],
  ['end', undefined, { 'Quận - Huyện': ['1290', '1320'], 'Tỉnh/ Thành phố': ['1', '29', '40'] }],
] as const)('each station stands once, in the first group that has it: %s', (picking, config, groups) => {
  const found = stationGroups(stations, picking, config)
  expect(found.map(({ title, stations }) => [title, stations.map(({ id }) => id)])).toEqual(
    Object.entries(groups),
  )
})
