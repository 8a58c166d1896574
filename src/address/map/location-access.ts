import { canGetLocation } from '@/common/location/can-get-location'
import { session } from '@/common/session/session'
import { geolocator, isGranted } from '@/platform/device/geolocator'
import type { Position } from '@/platform/device/position'

/** Where the phone is now; nothing when it doesn't tell without a question, or not in time. */
export async function devicePosition(): Promise<Position | undefined> {
  if (!(await canGetLocation())) return undefined
  const position = await geolocator.getCurrentPosition({ timeLimit })
  return position.ok ? position.value : undefined
}

export type DetectedLocation =
  | { kind: 'found'; position: Position }
  /** The service is off, or the buyer doesn't allow it. */
  | { kind: 'refused' }
  /** `isUnknown` when the phone couldn't even tell whether its service is on. */
  | { kind: 'failed'; isUnknown?: boolean }

/** Looks for the phone, and asks the buyer for the permission where it is missing. */
export async function detectLocation({
  onRequest,
}: {
  /** The system is about to ask. */
  onRequest?: () => void
} = {}): Promise<DetectedLocation> {
  const isOn = await geolocator.isLocationServiceEnabled()
  if (!isOn.ok) return { kind: 'failed', isUnknown: true }
  if (!isOn.value) return { kind: 'refused' }

  let permission = await geolocator.checkPermission()
  if (permission.ok && permission.value === 'denied') {
    onRequest?.()
    permission = await geolocator.requestPermission()
  }
  if (!permission.ok) return { kind: 'failed' }
  if (!isGranted(permission.value)) return { kind: 'refused' }

  const position = await geolocator.getCurrentPosition({ timeLimit })
  return position.ok ? { kind: 'found', position: position.value } : { kind: 'failed' }
}

const timeLimit = 15_000

/** Android 4 has no map; nothing else is known to lack one. */
export function canShowMap(): boolean {
  const { os = '', osVersion = '' } = session.device.state ?? {}
  return !(/android/i.test(os) && /^[1-4](\.|$)/.test(osVersion))
}
