import { geolocator, isGranted } from './geolocator'
import { launchUrl } from './launch-url'
import { checkPermission } from './permissions'

/** Whether the user has allowed it. The system asks nobody for this. */
export async function requestOSPermission(permission: 'calendar' | 'photos' | 'location'): Promise<boolean> {
  if (permission === 'location') {
    const answer = await geolocator.checkPermission()
    return answer.ok && isGranted(answer.value)
  }
  const status = await checkPermission(permission)
  return status === 'granted' || status === 'restricted'
}

export const callPhoneNumber = (number: string) => launchUrl(`tel:${number}`)
