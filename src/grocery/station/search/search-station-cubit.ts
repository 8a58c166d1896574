import { devicePosition } from '@/address/map/location-access'
import type { FoundAddress } from '@/address/map/search/found-address'
import { canGetLocation } from '@/common/location/can-get-location'
import { isLogin } from '@/grocery/base/core/buyer'
import type { PinnedPlace } from '@/grocery/base/core/go-to-page-pin-map'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { geolocator } from '@/platform/device/geolocator'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { Cubit } from '@/platform/state/cubit'
import type { StationFilter } from '../station-api'
import { SearchStationBloc } from './search-station-bloc'
import { StationImpressions } from './station-impressions'
import { SuggestionStationCubit } from './suggestion-station-cubit'
import { UserAddressBloc, type UserAddressState } from './user-address-bloc'

/** How the buyer's place became known, and so what the page shows. */
export type SearchStationType =
  'detectLocationFail' | 'permissionDenied' | 'permissionGranted' | 'searchAddress'

export interface StationSearch extends StationFilter {
  searchStationType?: SearchStationType
  lat?: number
  long?: number
  isPermissionGranted?: boolean
  /** An address to begin with. */
  address?: string
  /** More parameters of every search, by the names of the wire. */
  extraParams?: JsonObject
}

interface SearchStationPageState {
  mode: SearchStationType
  /** What stands in the search bar. */
  text: string
}

/** Decides where stations are searched: near the phone, near a pinned point, near an address, or for the account. */
export class SearchStationCubit extends Cubit<SearchStationPageState> {
  readonly search: SearchStationBloc
  readonly userAddress = new UserAddressBloc()
  readonly suggestions = new SuggestionStationCubit()
  readonly impressions = new StationImpressions()
  readonly filter: StationFilter
  readonly extraParams: JsonObject
  /** A member's saving pack gets another station: nothing else does. */
  readonly isEconomyPack: boolean
  readonly #selectedStationCode: string

  /** The text that the server looks up when stations are searched near an address. */
  #placeKey: string
  #position: { latitude: number; longitude: number }
  #isAllowed: boolean
  /** The phone's next position is where to search. */
  #awaitsPosition = false
  #isInSettings = false

  constructor({ extraParams = {}, address = '', lat = 0, long = 0, ...given }: StationSearch) {
    const { searchStationType = 'detectLocationFail', isPermissionGranted = false } = given
    super({ mode: searchStationType, text: address })
    const { is_change_station_from_economy_pack, selected_station_code, ...others } = extraParams
    this.isEconomyPack = is_change_station_from_economy_pack === true
    this.extraParams = this.isEconomyPack ? others : extraParams
    this.#selectedStationCode = readText(selected_station_code)
    const { cabinetType, cityId, deliveryTimestamp } = given
    this.filter = { cabinetType, cityId, deliveryTimestamp }
    this.search = new SearchStationBloc(this.extraParams)
    this.#placeKey = address
    this.#position = { latitude: lat, longitude: long }
    this.#isAllowed = isPermissionGranted
    this.userAddress.subscribe((state) => this.#follow(state))
  }

  /** The server picks the stations for the account, as nobody tells where the buyer is. */
  get isForAccount(): boolean {
    return this.state.mode === 'permissionDenied' && isLogin()
  }

  open(): void {
    if (this.state.mode === 'permissionGranted') {
      this.#showAddressOf(this.#position)
      void this.#searchNear(this.#position)
      void this.suggestions.getSuggestStation()
    } else if (this.isForAccount) void this.#searchPlace()
  }

  async refresh(): Promise<void> {
    this.impressions.reset()
    if (this.#placeKey !== '' || this.isForAccount) await this.#searchPlace()
    else if (this.state.mode === 'permissionGranted') await this.#searchNear(this.#position)
  }

  /** Looks for the phone again, or lets the buyer allow it in the settings. */
  async retry(): Promise<void> {
    const isOn = await geolocator.isLocationServiceEnabled()
    const permission = await geolocator.checkPermission()
    if (!isOn.ok || !permission.ok) return
    if (await canGetLocation()) return this.#findPhone()
    this.#isInSettings = true
    await geolocator.openLocationSettings()
  }

  /** The buyer comes back to the app, where the phone may allow more or less than before. */
  async resume(): Promise<void> {
    const isOn = await geolocator.isLocationServiceEnabled()
    const permission = await geolocator.checkPermission()
    if (!isOn.ok || !permission.ok) return
    const isRefused = permission.value === 'deniedForever'
    if (this.#isAllowed) {
      // The bar says then that the location is off.
      if (isRefused || !isOn.value) void this.userAddress.add({ kind: 'GetUserLocationEvent' })
    } else if (this.#isInSettings && !isRefused) {
      this.#isInSettings = false
      this.#findPhone()
    }
  }

  /** Searches near a point of the map. The bar goes on telling where the phone is. */
  async pin({ lat, long, address }: PinnedPlace): Promise<void> {
    this.#awaitsPosition = false
    this.#placeKey = ''
    this.#change({ mode: 'permissionGranted', text: address })
    this.#position = { latitude: lat, longitude: long }
    void this.#searchNear(this.#position)
    const phone = await devicePosition()
    if (phone) this.#showAddressOf(phone)
  }

  /** The map was left without a pin, after the buyer has allowed the location for it. */
  leaveMap(): void {
    this.#findPhone()
  }

  /** Searches near a place that was found by typing. */
  chooseAddress({ name, address }: FoundAddress, sessionToken: string): void {
    this.#awaitsPosition = false
    this.#placeKey = address
    this.#change({ mode: 'searchAddress', text: name })
    void this.userAddress.add({ kind: 'UserAddressHidden' })
    void this.#searchPlace(sessionToken)
  }

  /** For a saving pack: whether a station is another than the pack's. */
  isOtherThanSelected({ code }: GroceryStation): boolean {
    return code !== '' && code !== this.#selectedStationCode
  }

  override dispose(): void {
    for (const bloc of [this.search, this.userAddress, this.suggestions]) bloc.dispose()
    super.dispose()
  }

  #follow({ userAddressStatus, isSearchAddressEvent, lat, long }: UserAddressState): void {
    if (this.state.mode === 'searchAddress') return
    if (userAddressStatus === 'disable') this.#isAllowed = false
    if (userAddressStatus === 'error' || userAddressStatus === 'loaded') this.#isAllowed = true
    if (userAddressStatus !== 'loaded') return
    this.#change({ mode: 'permissionGranted' })
    // What the buyer has chosen meanwhile counts more than where the phone is.
    if (isSearchAddressEvent || !this.#awaitsPosition) return
    this.#awaitsPosition = false
    this.#position = { latitude: lat, longitude: long }
    void this.#searchNear(this.#position)
  }

  #findPhone(): void {
    this.#placeKey = ''
    this.#awaitsPosition = true
    this.#change({ text: '' })
    void this.userAddress.add({ kind: 'GetUserLocationEvent' })
  }

  #showAddressOf({ latitude, longitude }: { latitude: number; longitude: number }): void {
    void this.userAddress.add({ kind: 'GetUserAddressEvent', latitude, longitude })
  }

  #searchNear(position: { latitude: number; longitude: number }): Promise<void> {
    return this.search.add({ kind: 'SearchStationByLocationEvent', ...position, ...this.filter })
  }

  #searchPlace(sessionToken = ''): Promise<void> {
    return this.search.add({
      kind: 'SearchStationByPlaceIdEvent',
      placeId: this.#placeKey,
      sessionToken,
      ...this.filter,
    })
  }

  #change(part: Partial<SearchStationPageState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}
