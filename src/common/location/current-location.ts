/*
 * Finds coordinates, either the phone's own or those of a written address; both give undefined
 * when there are none.
 */
import { pointsOf } from '@/platform/device/geocoding'
import { geolocator } from '@/platform/device/geolocator'
import type { Position } from '@/platform/device/position'

/** Where the phone is, or was a moment ago. */
export async function getCurrentLocation(): Promise<Position | undefined> {
  // A known position is returned at once; a new one is measured only without it.
  const last = await geolocator.getLastKnownPosition()
  if (last.ok && last.value) return last.value
  const position = await geolocator.getCurrentPosition({ timeLimit: 10_000 })
  return position.ok ? position.value : undefined
}

export async function getLocationFromAddress(
  address: string,
): Promise<{ lat: number; long: number } | undefined> {
  // Only the first match counts.
  const [point] = await pointsOf(address)
  return point && { lat: point.latitude, long: point.longitude }
}
