import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { getStationData } from '@/grocery/base/station/get-station-data'
import { trackOSLocationRequestPopupView } from '@/grocery/base/tracking/onboarding-events'
import { geolocator, isGranted, type LocationPermission } from '@/platform/device/geolocator'
import { bool, int } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

export type DetectedRegion =
  | { kind: 'found'; regionId: number; hasStation: boolean; latitude: number; longitude: number }
  /** The buyer has to allow it first. */
  | { kind: 'mayAsk' }
  | { kind: 'unknown' }

/** Finds the buyer's region by the phone's position, as far as that may be read without a question. */
export async function detectRegion(): Promise<DetectedRegion> {
  const isOn = await geolocator.isLocationServiceEnabled()
  if (!isOn.ok || !isOn.value) return { kind: 'unknown' }
  const permission = await geolocator.checkPermission()
  if (permission.ok && permission.value === 'denied') return { kind: 'mayAsk' }
  return permission.ok ? regionWith(permission.value) : { kind: 'unknown' }
}

/** Lets the system ask the buyer, and then finds the region. */
export async function requestRegion(): Promise<DetectedRegion> {
  trackOSLocationRequestPopupView()
  const permission = await geolocator.requestPermission()
  return permission.ok ? regionWith(permission.value) : { kind: 'unknown' }
}

async function regionWith(permission: LocationPermission): Promise<DetectedRegion> {
  if (!isGranted(permission)) return { kind: 'unknown' }
  const position = await geolocator.getCurrentPosition({ timeLimit: 10_000 })
  if (!position.ok) return { kind: 'unknown' }
  const { latitude, longitude } = position.value
  setLatitude(latitude)
  setLongitude(longitude)
  const region = await getRegionId({ latitude, longitude })
  // An id that can't be read comes as 0, and would be kept as the buyer's region.
  if (!region.ok || (region.value.hasStation && region.value.regionId < 1)) return { kind: 'unknown' }
  return { kind: 'found', ...region.value, latitude, longitude }
}

/** The region of a position, and whether there are stations. */
const getRegionId = (position: { latitude: number; longitude: number }) =>
  getStationData(
    '/place/get-region-id',
    position,
    record({ regionId: int('region_id'), hasStation: bool('has_station') }),
  )
