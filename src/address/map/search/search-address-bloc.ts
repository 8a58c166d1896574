import { Bloc, type Handlers } from '@/platform/state/bloc'
import { type FoundAddress, getSearchHistory } from './found-address'
import { type SearchPlaces, searchAddress } from './search-address'

export interface SearchAddressEvent {
  kind: 'SearchAddressEvent'
  keyword: string
}

export interface SearchAddressState {
  /** While it is `empty`, the places of earlier searches are offered; `none` was found for what was typed. */
  status: 'loading' | 'loaded' | 'none' | 'empty'
  addressList: readonly FoundAddress[]
  searchHistoryList: readonly FoundAddress[]
}

export interface SearchAddressOptions {
  /** The service that finds the places; the grocery's when absent. */
  search?: SearchPlaces | undefined
  /** How many letters are worth a search. */
  shortest?: number | undefined
}

/** Looks for places while the buyer types; one search follows the other, so that the last one counts. */
export class SearchAddressBloc extends Bloc<SearchAddressEvent, SearchAddressState> {
  protected override readonly queued = true
  readonly #search: SearchPlaces
  readonly #shortest: number

  constructor({ search = searchAddress, shortest = 3 }: SearchAddressOptions = {}) {
    super({ status: 'empty', addressList: [], searchHistoryList: getSearchHistory() })
    this.#search = search
    this.#shortest = shortest
  }

  protected override readonly on: Handlers<SearchAddressEvent> = {
    SearchAddressEvent: async ({ keyword }) => {
      if (keyword === '') return this.emit({ ...this.state, status: 'empty' })
      if (keyword.length < this.#shortest) return
      this.emit({ ...this.state, status: 'loading' })
      const places = await this.#search(keyword)
      const addressList = places.ok ? places.value : []
      const status = !places.ok ? 'empty' : addressList.length > 0 ? 'loaded' : 'none'
      this.emit({ ...this.state, status, addressList })
    },
  }
}
