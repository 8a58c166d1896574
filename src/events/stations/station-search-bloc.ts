import { detectLocation } from '@/address/map/location-access'
import { Cubit } from '@/platform/state/cubit'
import { type SearchPlace, type Station, searchStations } from './station-search'

interface StationSearchState {
  /** `unplaced`: nobody knows yet where to look. */
  status: 'loading' | 'unplaced' | 'failed' | 'loaded'
  /** The address that the buyer has given; empty while it is the phone's place that counts. */
  address: string
  stations: readonly Station[]
}

/** Looks for stations near the phone, or near an address. The newest search counts. */
export class StationSearchBloc extends Cubit<StationSearchState> {
  #place: SearchPlace | undefined
  #searches = 0

  constructor() {
    super({ status: 'loading', address: '', stations: [] })
  }

  async searchNearPhone(): Promise<void> {
    const search = ++this.#searches
    this.update({ status: 'loading', address: '', stations: [] })
    const phone = await detectLocation()
    if (search !== this.#searches) return
    if (phone.kind !== 'found') return this.update({ status: 'unplaced', address: '', stations: [] })
    const { latitude, longitude } = phone.position
    await this.#search({ latitude, longitude })
  }

  async searchNearAddress(address: string): Promise<void> {
    this.update({ status: 'loading', address, stations: [] })
    await this.#search({ address })
  }

  async retry(): Promise<void> {
    if (!this.#place) return this.searchNearPhone()
    this.update((state) => ({ ...state, status: 'loading' }))
    await this.#search(this.#place)
  }

  async #search(place: SearchPlace): Promise<void> {
    const search = ++this.#searches
    this.#place = place
    const answer = await searchStations(place)
    if (search !== this.#searches) return
    this.update((state) =>
      answer.ok ? { ...state, status: 'loaded', stations: answer.value } : { ...state, status: 'failed' },
    )
  }
}
