/*
 * Tells the shared station picker how to label, search and compare train stations, and gives it
 * the words for both ends of a trip.
 */
import { normalizeString } from '@/platform/format/search-text'
import type { StationKind } from '../../base/station-picker/station-kind'
import type { StationWords } from '../../base/station-picker/station-pair'
import type { TrainStation } from '../railway'

export const trainStationKind: StationKind<TrainStation> = {
  pickerName: ({ name = '' }) => name,
  pickerSubName: ({ city = '' }) => city,
  // Each text is searched by itself, so a filter that spans name and city matches only if
  // searchKeys holds both.
  isMatch: ({ searchKeys = '', name = '', city = '' }, filter) =>
    [searchKeys, name, city].some((text) => normalizeString(text).includes(normalizeString(filter.trim()))),
  isSame: (one, other) => one.id === other.id,
}

export const trainStationWords: StationWords = {
  start: { title: 'Ga đi', hint: 'Chọn ga đi' },
  end: { title: 'Ga đến', hint: 'Chọn ga đến' },
}
