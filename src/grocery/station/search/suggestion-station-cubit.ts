import type { OGStationEntity } from '@/grocery/core/og-station-entity'
import { Cubit } from '@/platform/state/cubit'
import { getSuggestionStations } from '../station-api'

/** The stations that the server recommends to the buyer; none while it recommends none. */
export class SuggestionStationCubit extends Cubit<readonly OGStationEntity[]> {
  constructor() {
    super([])
  }

  async getSuggestStation(): Promise<void> {
    const stations = await getSuggestionStations()
    this.emit(stations.ok ? stations.value : [])
  }
}
