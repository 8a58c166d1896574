/*
 * Finds out the address to show for the buyer, either from a given position or by locating the
 * phone first. The outcome is one state with a status, which the page's location row shows and
 * `SearchStationCubit` follows to learn whether the location is allowed and where to search.
 */
import { detectLocation } from '@/address/map/location-access'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { getCurrentAddress } from '@/grocery/base/core/grocery-channel'
import { Bloc, type Handlers } from '@/platform/state/bloc'

export type UserAddressEvent =
  /** Looks up the address of a known position. */
  | { kind: 'GetUserAddressEvent'; latitude: number; longitude: number }
  /** Looks for the phone, then for its address. */
  | { kind: 'GetUserLocationEvent' }
  | { kind: 'UserAddressHidden' }

export interface UserAddressState {
  userAddressStatus: 'init' | 'loading' | 'loaded' | 'error' | 'disable' | 'invisible'
  address: string
  /**
   * Both stay 0 until the phone has been found; looking up the address of a given point doesn't
   * set them.
   */
  lat: number
  long: number
  /** Only the address is new, not the position. */
  isSearchAddressEvent: boolean
}

/** Where the buyer is, as the bar above the stations tells it. */
export class UserAddressBloc extends Bloc<UserAddressEvent, UserAddressState> {
  protected override readonly queued = true

  constructor() {
    super({ userAddressStatus: 'init', address: '', lat: 0, long: 0, isSearchAddressEvent: false })
  }

  protected override readonly on: Handlers<UserAddressEvent> = {
    GetUserAddressEvent: async ({ latitude, longitude }) => {
      const address = await getCurrentAddress(latitude, longitude)
      // Keeps the last phone position in the state, and the flag tells the cubit not to search
      // there.
      this.emit({ ...this.state, userAddressStatus: 'loaded', address, isSearchAddressEvent: true })
    },

    GetUserLocationEvent: async () => {
      this.#become('loading')
      const found = await detectLocation()
      if (found.kind === 'refused') return this.#become('disable')
      // An unknown failure counts as a location that is off; with `error` the cubit still takes
      // the location as allowed.
      if (found.kind === 'failed') return this.#become(found.isUnknown ? 'disable' : 'error')
      const { latitude, longitude } = found.position
      setLatitude(latitude)
      setLongitude(longitude)
      const address = await getCurrentAddress(latitude, longitude)
      this.emit({
        userAddressStatus: 'loaded',
        address,
        lat: latitude,
        long: longitude,
        isSearchAddressEvent: false,
      })
    },

    UserAddressHidden: () => this.#become('invisible'),
  }

  /**
   * Changes the status alone, so the last address and position remain in the state while loading,
   * after a failure or when hidden.
   */
  #become(userAddressStatus: UserAddressState['userAddressStatus']): void {
    this.emit({ ...this.state, userAddressStatus })
  }
}
