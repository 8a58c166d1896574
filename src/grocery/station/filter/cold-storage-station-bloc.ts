/*
 * Asks for the stations that suit a cabinet type and a delivery time around the session's current
 * station, and later fetches the full record of one tapped code. Both events raise isLoading first
 * and end in fresh content, a signal or the shared error. The list travels through the state
 * because it is drawn, whereas the chosen station goes out through a signal because it is acted on
 * once.
 */
import { session } from '@/common/session/session'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { fetchStation } from '@/grocery/base/station/fetch-station'
import type { HomeStation } from '@/grocery/base/station/home-station'
import { readInt } from '@/platform/json/readers'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { Signal } from '@/platform/state/signal'
import { fetchFilterStation, type StationFilter, tryAgainText } from '../station-api'

export type ColdStorageStationEvent =
  | ({ kind: 'FetchFilterStationEvent' } & Pick<StationFilter, 'cabinetType' | 'deliveryTimestamp'>)
  | { kind: 'SelectStationEvent'; stationCode: string }

export interface ColdStorageStationState {
  isLoading: boolean
  /**
   * Absent until the first answer. It is kept apart from isLoading so that a spinner can lie over
   * a list that is already there.
   */
  content?:
    | { kind: 'ColdStorageStationLoaded'; stations: readonly GroceryStation[] }
    | { kind: 'Empty' }
    | { kind: 'Error'; message: string }
}

/** The stations near the buyer's own one that can take chilled, frozen or ordered goods. */
export class ColdStorageStationBloc extends Bloc<ColdStorageStationEvent, ColdStorageStationState> {
  protected override readonly queued = true
  /** All is known of the station that the buyer tapped. */
  readonly selectedStationLoaded = new Signal<HomeStation>()

  constructor() {
    super({ isLoading: true })
  }

  protected override readonly on: Handlers<ColdStorageStationEvent> = {
    FetchFilterStationEvent: async ({ cabinetType, deliveryTimestamp }) => {
      this.#load()
      // With no station in the session the search still goes out, from latitude 0 and longitude 0.
      const { lat = 0, lng = 0, regionId = '' } = session.grelbyStation.state ?? {}
      // Set before the request, so the shared place has moved to this position even if the answer
      // fails.
      groceryShared.searchedPlace.update({ lat, lng })
      const answer = await fetchFilterStation({
        latitude: lat,
        longitude: lng,
        cityId: readInt(regionId),
        cabinetType,
        deliveryTimestamp,
      })
      if (!answer.ok) return this.#fail()
      const { stations } = answer.value
      const content =
        stations.length > 0
          ? ({ kind: 'ColdStorageStationLoaded', stations } as const)
          : ({ kind: 'Empty' } as const)
      // Built without the old state, so an earlier error goes as soon as an answer arrives.
      this.emit({ isLoading: false, content })
    },

    SelectStationEvent: async ({ stationCode }) => {
      this.#load()
      const answer = await fetchStation(stationCode)
      // A request that succeeds may still bring a station without a code. That counts as a failure
      // too, so listeners get a station they can save.
      if (!answer.ok || answer.value.station.code === '') return this.#fail()
      // The spinner goes before the signal is sent, and the list stays. A buyer who declines the
      // station's notice can then tap another one.
      this.emit({ ...this.state, isLoading: false })
      this.selectedStationLoaded.send(answer.value.station)
    },
  }

  #load(): void {
    this.emit({ ...this.state, isLoading: true })
  }

  #fail(): void {
    // The error takes the place of the list, even when just the tapped station failed to load, so
    // the way on is to fetch the list again.
    this.emit({ isLoading: false, content: { kind: 'Error', message: tryAgainText } })
  }
}
