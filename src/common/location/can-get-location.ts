import { geolocator, isGranted } from '@/platform/device/geolocator'

/** Whether the phone tells its position without asking the buyer first. */
export async function canGetLocation(): Promise<boolean> {
  try {
    const isOn = await geolocator.isLocationServiceEnabled()
    if (!isOn.ok || !isOn.value) return false
    const permission = await geolocator.checkPermission()
    return permission.ok && isGranted(permission.value)
  } catch {
    // Old web views have no way to ask.
    return false
  }
}
