import { openDeviceSettings } from '@/platform/device/device-settings'
import { geolocator, isGranted, type LocationPermission } from '@/platform/device/geolocator'
import { locationService } from './location-service'
import { showBilvoOpenSettingsDialog } from './show-settings-dialog'

/**
 * Finds the buyer for the cinema pages, asking for the permission where that is possible. `onDone` runs when the page
 * can go on, with or without a position.
 */
export async function checkUserLocationStatus(onDone: () => void = () => {}): Promise<void> {
  if (!locationService.userAllowLocation) return onDone()
  const permission = await currentPermission()
  if (permission === 'deniedForever') return showBilvoOpenLocationSettingsDialog(onDone)
  if (permission === 'denied') {
    if (!(await isServiceOn())) return openGPSSettingsDialog(onDone)
    const answer = await geolocator.requestPermission()
    // Without an answer they may still be reading the question, and be found when they agree.
    if (answer.ok) locationService.userAllowLocation = isGranted(answer.value)
  }
  if (permission && locationService.userAllowLocation) void locationService.refreshUserLocation()
  onDone()
}

/** Asks for the permission that the water and gas deliveries need, and tells whether it was given. */
export async function askPermissionLocationGas(onResult: (isGranted: boolean) => void): Promise<void> {
  const permission = await currentPermission()
  if (permission === 'deniedForever') return openLocationSettingsDialog()
  if (!permission || (permission === 'denied' && !(await isServiceOn()))) return openGPSSettingsDialog()
  if (isGranted(permission)) return onResult(true)
  const answer = await geolocator.requestPermission()
  if (answer.ok) onResult(isGranted(answer.value))
  else await openGPSSettingsDialog()
}

/** Lets the next check ask the system again. */
export function reset(): void {
  locationService.userAllowLocation = true
}

async function currentPermission(): Promise<LocationPermission | undefined> {
  const answer = await geolocator.checkPermission()
  return answer.ok ? answer.value : undefined
}

async function isServiceOn(): Promise<boolean> {
  const answer = await geolocator.isLocationServiceEnabled()
  return answer.ok && answer.value
}

const topImage = 'assets/payment/cinema/icon_pin.png'

const openAppSettings = () => void openDeviceSettings('app')

export async function openGPSSettingsDialog(onClose?: () => void): Promise<void> {
  await showBilvoOpenSettingsDialog({
    topImage,
    title: 'Mở định vị GPS',
    content: 'Bạn cần mở đinh vị GPS để xác định được vị trí của bạn',
    onClose,
    onSettings: () => void geolocator.openLocationSettings(),
  })
}

async function openLocationSettingsDialog(): Promise<void> {
  await showBilvoOpenSettingsDialog({
    topImage,
    title: 'Đặt gas online',
    content: 'Ứng dụng yêu cầu quyền truy cập vị trí để giao và tìm cửa hàng gần bạn',
    onSettings: openAppSettings,
  })
}

async function showBilvoOpenLocationSettingsDialog(onDone: () => void): Promise<void> {
  await showBilvoOpenSettingsDialog({
    topImage,
    title: 'Mua vé xem phim nhanh\nhơn, chính xác hơn',
    content: 'Ứng dụng yêu cầu quyền truy cập vị trí để đặt vé xem phim nhanh và chính xác hơn',
    onClose: onDone,
    onSettings: openAppSettings,
  })
}
