import { groceryShared } from '@/grocery/base/core/grocery-shared'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import type { JsonObject } from '@/platform/json/json-object'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { type SearchStationParam, type StationFilter, searchStation, tryAgainText } from '../station-api'

export type SearchStationEvent =
  | ({ kind: 'SearchStationByLocationEvent'; latitude: number; longitude: number } & StationFilter)
  | ({ kind: 'SearchStationByPlaceIdEvent'; placeId: string; sessionToken?: string } & StationFilter)

export interface SearchStationState {
  status: 'loading' | 'loaded' | 'empty'
  stationList: readonly GroceryStation[]
  /** Set when the search has failed; without one, there is no station. */
  errorMessage: string
  emptyTitle: string
  emptyMessage: string
}

/** Searches for stations near a position or a place, one after the other. */
export class SearchStationBloc extends Bloc<SearchStationEvent, SearchStationState> {
  protected override readonly queued = true
  readonly #extraParams: JsonObject | undefined

  /** The parameters go with every search. */
  constructor(extraParams?: JsonObject) {
    super({ status: 'loading', stationList: [], errorMessage: '', emptyTitle: '', emptyMessage: '' })
    this.#extraParams = extraParams
  }

  protected override readonly on: Handlers<SearchStationEvent> = {
    SearchStationByLocationEvent: ({ kind, ...event }) => {
      groceryShared.searchedPlace.update({ lat: event.latitude, lng: event.longitude })
      return this.#search(event)
    },
    SearchStationByPlaceIdEvent: ({ kind, ...event }) => {
      groceryShared.searchedPlace.update({ placeId: event.placeId })
      return this.#search(event)
    },
  }

  async #search(param: SearchStationParam): Promise<void> {
    this.emit({ ...this.state, status: 'loading' })
    const answer = await searchStation({ ...param, extraParams: this.#extraParams })
    if (!answer.ok) return this.emit({ ...this.state, status: 'empty', errorMessage: tryAgainText })
    const { stations, emptyTitle, emptyMessage } = answer.value
    if (stations.length > 0) return this.emit({ ...this.state, status: 'loaded', stationList: stations })
    // What the server says of an empty place is only meant for positions.
    const texts = param.placeId === undefined && { emptyTitle, emptyMessage }
    this.emit({ ...this.state, status: 'empty', errorMessage: '', ...texts })
  }

  // A search that finds the same again has been made all the same.
  protected override same(): boolean {
    return false
  }
}
