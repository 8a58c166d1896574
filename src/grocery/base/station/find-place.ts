/*
 * Asks for the phone's position and turns each outcome into arguments for the station search page.
 */
import { detectLocation } from '@/address/map/location-access'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'

/** Looks for the phone, so that the search for a station can begin there. */
export async function findPlace(
  options?: Parameters<typeof detectLocation>[0],
): Promise<ArgumentsOf<'searchStation'>> {
  // A refusal and a failure stay apart: only the refusal reports isPermissionGranted as false.
  const found = await detectLocation(options)
  if (found.kind === 'refused') return { searchStationType: 'permissionDenied', isPermissionGranted: false }
  if (found.kind === 'failed') return { searchStationType: 'detectLocationFail', isPermissionGranted: true }
  const { latitude: lat, longitude: long } = found.position
  // Reached only with a position in hand, so the other outcomes store nothing here.
  setLatitude(lat)
  setLongitude(long)
  return { searchStationType: 'permissionGranted', isPermissionGranted: true, lat, long }
}
