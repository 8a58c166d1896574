import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission, type DevicePermission, requestPermission } from '@/platform/device/permissions'
import {
  showBilvoAskPermissionDialog,
  showBilvoOpenSettingsDialog,
} from '../../base/location/show-settings-dialog'

interface Reason {
  title: string
  content: string
  topImage: string
}

/**
 * Whether the phone permits something. The buyer is told what for before the system asks them. Nothing when they have
 * said no themselves, or have gone to the settings.
 */
export async function askPermission(
  permission: DevicePermission,
  reason: Reason,
): Promise<boolean | undefined> {
  const status = await checkPermission(permission)
  if (isGiven(status)) return true
  if (status === 'deniedForever') {
    const isSettingsWanted = (await showBilvoOpenSettingsDialog(reason)) === 'right'
    if (isSettingsWanted) void openDeviceSettings('app')
    return isSettingsWanted ? undefined : false
  }
  const answer = await showBilvoAskPermissionDialog(reason)
  return answer === 'left' ? undefined : isGiven(await requestPermission(permission))
}

const isGiven = (status: string) => status === 'granted' || status === 'restricted'
