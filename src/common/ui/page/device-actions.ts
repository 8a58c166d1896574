import { geolocator, isGranted } from '@/platform/device/geolocator'
import { launchUrl } from '@/platform/device/launch-url'
import { checkPermission } from '@/platform/device/permissions'

/** Whether the user has allowed it. The system asks nobody for this. */
export async function requestOSPermission(permission: 'calendar' | 'photos' | 'location'): Promise<boolean> {
  if (permission === 'location') {
    const answer = await geolocator.checkPermission()
    return answer.ok && isGranted(answer.value)
  }
  const status = await checkPermission(permission)
  return status === 'granted' || status === 'restricted'
}

/** Puts a text on the clipboard; false when the phone refuses. */
export async function clipboardText(value: unknown): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(String(value))
    return true
  } catch {
    return false
  }
}

export const callPhoneNumber = (number: string) => launchUrl(`tel:${number}`)
