import type { MapPoint } from '@/address/base/map-point'
import { canGetLocation } from '@/common/location/can-get-location'
import { getCurrentLocation, getLocationFromAddress } from '@/common/location/current-location'
import { measureDistance } from '@/common/location/measure-distance'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { type Placemark, placemarksAt } from '@/platform/device/geocoding'
import { Cubit } from '@/platform/state/cubit'
import { devicePosition } from './location-access'

export interface PinMapState {
  /** Where the pin stands; nothing until it is known where to begin. */
  center?: MapPoint
  /** The address there; empty when nobody knows it. */
  address: string
  /** The buyer moves the map, or the address is being looked up. */
  isSearching: boolean
  /** Where the phone is. */
  me?: MapPoint
}

interface Beginning extends Partial<MapPoint> {
  address?: string | undefined
}

/** A pin that the buyer puts on the map, and the address under it. */
export class PinMapCubit extends Cubit<PinMapState> {
  readonly #beginning: Beginning
  #start: MapPoint | undefined

  constructor(beginning: Beginning) {
    super({ address: beginning.address ?? '', isSearching: true })
    this.#beginning = beginning
  }

  /** Finds where the map opens: at the given place or address, else where the phone is. */
  async open(): Promise<void> {
    const { lat = 0, long = 0, address = '' } = this.#beginning
    const given = lat !== 0 || long !== 0 ? { lat, long } : await pointOf(address)
    if (given) {
      this.#start = given
      if (address) this.update({ center: given, address, isSearching: false })
      else void this.#putPin(given)
    }
    if (await canGetLocation()) {
      const position = await getCurrentLocation()
      if (position) this.#change({ me: { lat: position.latitude, long: position.longitude } })
    }
    if (!given) await this.#putPin(this.state.me ?? lastPlace())
  }

  /** The map is being moved. */
  lift(): void {
    this.#change({ isSearching: true })
  }

  /** The map rests. */
  async drop(center: MapPoint): Promise<void> {
    const { center: before, isSearching } = this.state
    const isSame = before && metresBetween(before, center) < 1
    if (!isSame) await this.#putPin(center)
    else if (isSearching) this.#change({ isSearching: false })
  }

  /** Goes to a place that was found by its address. */
  async goTo(address: string): Promise<boolean> {
    const point = await pointOf(address)
    if (point) this.#change({ center: point, address, isSearching: false })
    return point !== undefined
  }

  /** Goes to where the phone is; false when it doesn't tell. */
  async goToMe(): Promise<boolean> {
    const position = await devicePosition()
    if (!position) return false
    const me = { lat: position.latitude, long: position.longitude }
    this.#change({ me })
    await this.#putPin(me)
    return true
  }

  /** How many metres the pin has been moved from the address that the map was opened with. */
  get distance(): number {
    const { center } = this.state
    return this.#start && center ? metresBetween(this.#start, center) : 0
  }

  async #putPin(center: MapPoint): Promise<void> {
    this.#change({ center, isSearching: true })
    const [place] = await placemarksAt(center.lat, center.long)
    // Meanwhile the pin may stand elsewhere, or be on its way.
    if (this.state.center !== center) return
    this.#change({ address: place ? addressOf(place) : '', isSearching: false })
  }

  #change(part: Partial<PinMapState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}

const pointOf = async (address: string) => (address === '' ? undefined : getLocationFromAddress(address))

/** Where the phone was last seen, or the middle of the largest city. */
function lastPlace(): MapPoint {
  const last = { lat: getLatitude(), long: getLongitude() }
  return last.lat !== 0 && last.long !== 0 ? last : { lat: 10.7769, long: 106.7009 }
}

const metresBetween = (one: MapPoint, other: MapPoint) =>
  measureDistance(
    { latitude: one.lat, longitude: one.long },
    { latitude: other.lat, longitude: other.long },
  ) * 1000

function addressOf({ name, street, subLocality, subAdministrativeArea, administrativeArea }: Placemark) {
  const parts = [street || name, subLocality, subAdministrativeArea, administrativeArea]
  return [...new Set(parts.filter((part) => part !== ''))].join(', ')
}
