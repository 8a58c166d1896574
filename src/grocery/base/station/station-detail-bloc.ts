/*
 * Loads one station's details on an event and publishes them as a state: loading, then loaded or
 * error. The request carries a place to measure the distance from, chosen by measuringPlace() out
 * of the shared search, the phone's stored position and the search history. Nothing is kept
 * between events but the state, so each event chooses that place anew.
 */
import { getSearchHistory } from '@/address/map/search/found-address'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { segment } from '@/platform/http/address'
import { one } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { groceryClient } from '../core/grocery-client'
import { groceryShared } from '../core/grocery-shared'
import { StationDetail } from './station-detail'

export interface StationDetailEvent {
  kind: 'EventFetchStationDetail'
  stationCode: string | undefined
}

export type StationDetailState =
  | { kind: 'Loading' }
  | { kind: 'StationDetailLoaded'; station: StationDetail }
  | { kind: 'Error'; message: string }

/** Loads what there is to tell of a station, with its distance from where the buyer last looked for one. */
export class StationDetailBloc extends Bloc<StationDetailEvent, StationDetailState> {
  protected override readonly queued = true

  constructor() {
    super({ kind: 'Loading' })
  }

  protected override readonly on: Handlers<StationDetailEvent> = {
    // A missing code becomes '' and is still asked for.
    EventFetchStationDetail: async ({ stationCode = '' }) => {
      // Emitted on every event, so a reload replaces the station shown before with the loading
      // state.
      this.emit({ kind: 'Loading' })
      const station = await fetchStationDetail(stationCode)
      if (station.ok) return this.emit({ kind: 'StationDetailLoaded', station: station.value })
      const { failure } = station
      // Only a refusal brings its own message to the buyer; other failures share one general text.
      this.emit({
        kind: 'Error',
        message: failure.kind === 'refused' ? failure.message : 'Không tải được dữ liệu',
      })
    },
  }
}

async function fetchStationDetail(code: string) {
  // The code is escaped as a single part of the path: '../cart' is sent as ..%2Fcart.
  const answer = await groceryClient.get(`/qestras/code/${segment(code)}`, {
    query: measuringPlace(),
    as: record({ station: one(StationDetail) }),
  })
  // Empty picture addresses are dropped here, so ['a', '', 'b'] reaches the page as ['a', 'b'].
  return mapResult(answer, ({ station }) => ({
    ...station,
    images: station.images.filter((image) => image !== ''),
  }))
}

/** From where the distance is measured: the last search, the phone's last position, or the place that was picked last. */
function measuringPlace(): Record<string, string | number> {
  // The first source that counts wins, and later ones are not consulted.
  const searched = groceryShared.searchedPlace.state
  // One coordinate other than 0 is enough to settle on this source. For lat 0 and lng 106.7,
  // positioned() then answers {}, and the phone is not tried.
  if (searched && 'lat' in searched && (searched.lat !== 0 || searched.lng !== 0)) {
    return positioned(searched.lat, searched.lng)
  }
  if (searched && 'placeId' in searched && searched.placeId !== '') return { place_id: searched.placeId }
  const [latitude, longitude] = [getLatitude(), getLongitude()]
  if (latitude !== 0 || longitude !== 0) return positioned(latitude, longitude)
  // The first entry of the history is used; with an empty history the query stays empty.
  const placeId = getSearchHistory()[0]?.placeId
  return placeId ? { place_id: placeId } : {}
}

/**
 * Coordinates are sent as a pair or not at all; 0 in either of them means no position.
 */
const positioned = (latitude: number, longitude: number): Record<string, number> =>
  latitude !== 0 && longitude !== 0 ? { latitude, longitude } : {}
