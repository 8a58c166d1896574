import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { Cubit } from '@/platform/state/cubit'
import { getSuggestionStations } from '../station-api'

/** The stations that the server recommends to the buyer; none while it recommends none. */
export class SuggestionStationCubit extends Cubit<readonly GroceryStation[]> {
  constructor() {
    super([])
  }

  async getSuggestStation(): Promise<void> {
    const stations = await getSuggestionStations()
    this.emit(stations.ok ? stations.value : [])
  }
}
