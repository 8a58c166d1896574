import { Bloc, type Handlers } from '@/platform/state/bloc'
import { searchAddress } from './search-address'
import { getSearchHistory, type SearchAddressEntity } from './search-address-entity'

export interface SearchAddressEvent {
  kind: 'SearchAddressEvent'
  keyword: string
}

export interface SearchAddressState {
  /** While it is `empty`, the places of earlier searches are offered. */
  status: 'loading' | 'loaded' | 'empty'
  addressList: readonly SearchAddressEntity[]
  searchHistoryList: readonly SearchAddressEntity[]
}

/** Looks for places while the buyer types; one search follows the other, so that the last one counts. */
export class SearchAddressBloc extends Bloc<SearchAddressEvent, SearchAddressState> {
  protected override readonly queued = true

  constructor() {
    super({ status: 'empty', addressList: [], searchHistoryList: getSearchHistory() })
  }

  protected override readonly on: Handlers<SearchAddressEvent> = {
    SearchAddressEvent: async ({ keyword }) => {
      if (keyword === '') return this.emit({ ...this.state, status: 'empty' })
      if (keyword.length < 3) return
      this.emit({ ...this.state, status: 'loading' })
      const places = await searchAddress(keyword)
      const addressList = places.ok ? places.value : []
      this.emit({ ...this.state, status: addressList.length > 0 ? 'loaded' : 'empty', addressList })
    },
  }
}
