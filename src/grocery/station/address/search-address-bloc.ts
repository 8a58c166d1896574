import { type FoundAddress, getSearchHistory, saveSearchHistory } from '@/address/map/search/found-address'
import { buyerPreferences } from '@/common/session/buyer'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import type { FoundStations } from '@/grocery/base/station/found-stations'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import { searchStation } from '../station-api'
import { searchPlaces } from './search-places'

/** Whether the buyer types an address or the name of a station. */
export type SearchType = 'address' | 'station'

type SearchStatus = 'init' | 'loading' | 'loaded' | 'empty'

export type AddressEvent =
  | { kind: 'SearchInitial' }
  | { kind: 'SearchHideTooltip' }
  | { kind: 'SearchClearEvent' }
  | { kind: 'SearchTypeChangedEvent'; searchType: SearchType }
  | { kind: 'SaveSearchHistoryEvent'; entity: FoundAddress }
  | { kind: 'GetSearchHistoryEvent' }
  | { kind: 'SearchAddressEvent'; keyword: string }

export interface SearchAddressState {
  /** While it is `empty`, the places of earlier searches are offered. */
  searchAddressStatus: SearchStatus
  searchStationStatus: SearchStatus
  addressList: readonly FoundAddress[]
  searchHistoryList: readonly FoundAddress[]
  searchType: SearchType
  /** Missing when the last search for stations has failed. */
  stationData?: FoundStations | undefined
  /** Tells once that stations can be found by their names. */
  isShowStationTooltip: boolean
}

/** Searches for addresses and stations while the buyer types. What comes while a search runs waits for its end. */
export class SearchAddressBloc extends Bloc<AddressEvent, SearchAddressState> {
  protected override readonly queued = true
  /** The keyword that was sent last. */
  searchTerm = ''
  #sessionToken = ''
  #typed = ''
  readonly #extraParams: JsonObject
  /** What each search shows the answer to, so that it isn't asked for again. */
  readonly #lastKeywords = new Map<SearchType, string>()

  /** The parameters go with every search. */
  constructor(extraParams: JsonObject = {}) {
    super({
      searchAddressStatus: 'init',
      searchStationStatus: 'init',
      addressList: [],
      searchHistoryList: [],
      searchType: 'address',
      isShowStationTooltip: false,
    })
    this.#extraParams = extraParams
  }

  /** Until a place is picked, all searches belong together for the service that finds places. */
  get sessionToken(): string {
    return this.#sessionToken
  }

  refreshSessionToken(): void {
    this.#keepToken(buyerPreferences.text(tokenKey) || crypto.randomUUID())
  }

  clearSessionToken(): void {
    this.#keepToken('')
  }

  /** The text in the field, as it is typed: the other kind of search begins with it. */
  type(text: string): void {
    this.#typed = text
  }

  clearKeyword(): void {
    this.#typed = ''
    void this.add({ kind: 'SearchClearEvent' })
  }

  protected override readonly on: Handlers<AddressEvent> = {
    SearchInitial: () => {
      if (preferences.flag(tooltipKey)) return
      preferences.set(tooltipKey, true)
      this.#change({ isShowStationTooltip: true })
      after(5000, () => void this.add({ kind: 'SearchHideTooltip' }))
    },

    SearchHideTooltip: () => this.#change({ isShowStationTooltip: false }),

    SearchClearEvent: () => {
      this.#lastKeywords.clear()
      this.#change({ searchAddressStatus: 'empty', searchStationStatus: 'init' })
    },

    SearchTypeChangedEvent: ({ searchType }) => {
      this.#change({ searchType, isShowStationTooltip: false })
      if (this.#typed !== '') void this.add({ kind: 'SearchAddressEvent', keyword: this.#typed })
    },

    SaveSearchHistoryEvent: ({ entity }) => saveSearchHistory(entity),

    GetSearchHistoryEvent: () =>
      this.#change({ searchAddressStatus: 'empty', searchHistoryList: getSearchHistory() }),

    SearchAddressEvent: async ({ keyword }) => {
      if (keyword === '') this.clearKeyword()
      this.#change({ isShowStationTooltip: false })
      const { searchType } = this.state
      const isKnown = keyword === this.#lastKeywords.get(searchType)
      if (keyword.length < shortest[searchType] || isKnown) return
      this.searchTerm = keyword
      const isAnswered =
        searchType === 'station' ? this.#searchStations(keyword) : this.#searchPlaces(keyword)
      this.#lastKeywords.set(searchType, (await isAnswered) ? keyword : '')
    },
  }

  async #searchPlaces(searchTerm: string): Promise<boolean> {
    this.#change({ searchAddressStatus: 'loading' })
    const places = await searchPlaces({
      searchTerm,
      sessionToken: this.#sessionToken,
      extraParams: this.#extraParams,
    })
    const hasPlaces = places.ok && places.value.length > 0
    this.#change(
      hasPlaces
        ? { searchAddressStatus: 'loaded', addressList: places.value }
        : { searchAddressStatus: 'empty' },
    )
    return places.ok
  }

  async #searchStations(searchName: string): Promise<boolean> {
    this.#change({ searchStationStatus: 'loading' })
    const [latitude, longitude] = [getLatitude(), getLongitude()]
    const stations = await searchStation({
      ...(latitude !== 0 && longitude !== 0 && { latitude, longitude }),
      cityId: readInt(selectedRegionId()),
      searchName,
      extraParams: this.#extraParams,
    })
    if (!stations.ok) this.#change({ searchStationStatus: 'empty', stationData: undefined })
    else {
      const searchStationStatus = stations.value.stations.length > 0 ? 'loaded' : 'empty'
      this.#change({ searchStationStatus, stationData: stations.value })
    }
    return stations.ok
  }

  #keepToken(token: string): void {
    this.#sessionToken = token
    buyerPreferences.set(tokenKey, token)
  }

  #change(part: Partial<SearchAddressState>): void {
    this.emit({ ...this.state, ...part })
  }
}

/** A keyword of fewer letters isn't worth a search. */
const shortest: Record<SearchType, number> = { address: 3, station: 2 }

const tokenKey = 'session_token_autocomplete_search_station'
const tooltipKey = 'shown_search_station_by_name_tooltip'
