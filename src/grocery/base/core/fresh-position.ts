import { canGetLocation } from '@/common/location/can-get-location'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { geolocator } from '@/platform/device/geolocator'

/**
 * Where the buyer is now, as parameters of a request; nothing when the phone doesn't tell without a question. The
 * position is kept as the last one known.
 */
export async function freshPosition(): Promise<{ latitude: string; longitude: string } | undefined> {
  if (!(await canGetLocation())) return undefined
  const position = await geolocator.getCurrentPosition({ timeLimit: 10_000 })
  if (!position.ok) return undefined
  const { latitude, longitude } = position.value
  setLatitude(latitude)
  setLongitude(longitude)
  return { latitude: String(latitude), longitude: String(longitude) }
}
