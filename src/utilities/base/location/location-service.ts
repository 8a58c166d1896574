import { getCurrentLocation } from '@/common/location/current-location'
import { measureDistance } from '@/common/location/measure-distance'
import { goodsClient } from '@/common/services/goods-client'
import { buyerChanged, buyerPreferences } from '@/common/session/buyer'
import { type Placemark, placemarksAt } from '@/platform/device/geocoding'
import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'

/** A city with cinemas. */
export const Location = record({
  locationId: maybe.int(),
  locationName: maybe.text(),
  cityName: maybe.text(),
  latitude: maybe.real(),
  longitude: maybe.real(),
})
export type Location = Of<typeof Location>

export interface UserLocation {
  /** `Manual` was chosen by hand, `Found` comes from the phone. */
  status: 'Manual' | 'Finding' | 'Found'
  locationId?: number | undefined
  /** The city, or the address of a found place. */
  cinemaLocation?: string | undefined
  latitude?: number | undefined
  longitude?: number | undefined
}

/** The city that the buyer's device remembers, if there is one. */
const lastChosen: UserLocation = { status: 'Manual' }

/**
 * Where the buyer is, for the screens that show cinemas, water and gas near them. Its state is the buyer's place
 * matched with the cities; nothing until these have loaded.
 */
export class LocationService extends Cubit<UserLocation | undefined> {
  readonly locations = new Cubit<readonly Location[] | undefined>(undefined)
  #user = lastChosen
  #loading: Promise<void> | undefined

  constructor() {
    super(undefined)
    buyerChanged.listen(() => this.#setUser(lastChosen))
  }

  get userLocationId(): number {
    return buyerPreferences.number(savedIdKey)
  }

  set userLocationId(id: number) {
    buyerPreferences.set(savedIdKey, id)
  }

  /** Whether the buyer lets us look for them; a city chosen by hand ends that. */
  get userAllowLocation(): boolean {
    return buyerPreferences.flag(allowedKey, true)
  }

  set userAllowLocation(isAllowed: boolean) {
    buyerPreferences.set(allowedKey, isAllowed)
  }

  /** Loads the cities, unless they are known. */
  getLocations(): Promise<void> {
    if (this.locations.state) return Promise.resolve()
    this.#loading ??= this.#load().finally(() => {
      this.#loading = undefined
    })
    return this.#loading
  }

  /** Looks for the buyer, if they allow it. Without a position, the place stays what it was. */
  async refreshUserLocation(): Promise<void> {
    if (!this.userAllowLocation) return
    const before = this.#user.status === 'Finding' ? lastChosen : this.#user
    const finding: UserLocation = { status: 'Finding' }
    this.#setUser(finding)
    const found = (await findUser()) ?? before
    // The buyer may have chosen a city meanwhile.
    if (this.#user === finding) this.#setUser(found)
  }

  chooseLocation({ locationId, cityName, latitude, longitude }: Location): void {
    if (locationId === undefined) return
    this.userLocationId = locationId
    this.userAllowLocation = false
    this.#setUser({ status: 'Manual', locationId, cinemaLocation: cityName, latitude, longitude })
  }

  async #load(): Promise<void> {
    const answer = await goodsClient.get('cinema/1.0/locations', { as: list(Location) })
    if (!answer.ok) return
    this.locations.update(answer.value)
    this.#match()
  }

  #setUser(user: UserLocation): void {
    this.#user = user
    this.#match()
  }

  #match(): void {
    const locations = this.locations.state
    if (locations) this.update(matched({ locationId: this.userLocationId, ...this.#user }, locations))
  }
}

export const locationService = new LocationService()

const savedIdKey = 'SAVED_LOCATION_ID'
const allowedKey = 'USER_ALLOW_LOCATION'

async function findUser(): Promise<UserLocation | undefined> {
  const position = await getCurrentLocation()
  if (!position) return undefined
  const { latitude, longitude } = position
  const [placemark] = await placemarksAt(latitude, longitude)
  return { status: 'Found', cinemaLocation: placemark ? addressOf(placemark) : '', latitude, longitude }
}

const addressOf = ({ name, subLocality, subAdministrativeArea, administrativeArea }: Placemark) =>
  [name, subLocality, subAdministrativeArea, administrativeArea].join(' ')

function matched(user: UserLocation, locations: readonly Location[]): UserLocation {
  const { status } = user
  if (status === 'Found') {
    const city = nearest(user, locations)
    // Phones don't know the address of every place.
    const cinemaLocation = user.cinemaLocation?.trim() || city?.cityName
    return { ...user, locationId: city?.locationId, cinemaLocation }
  }
  const chosen =
    status === 'Manual' ? locations.find(({ locationId }) => locationId === user.locationId) : undefined
  if (!chosen) return { status }
  const { locationId, cityName, latitude, longitude } = chosen
  return { status, locationId, cinemaLocation: cityName, latitude, longitude }
}

function nearest(user: UserLocation, locations: readonly Location[]): Location | undefined {
  let best: { location: Location; distance: number } | undefined
  for (const location of locations) {
    // A city without coordinates isn't near to anything.
    if (location.latitude === undefined || location.longitude === undefined) continue
    const distance = measureDistance(user, location)
    if (!best || distance < best.distance) best = { location, distance }
  }
  return best?.location
}
