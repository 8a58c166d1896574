import { channel } from '../host/host'
import { setting } from '../settings/setting'

const native = channel(setting('channels.deviceSettings', '/device-settings'))

/** Opens a page of the phone's settings: this app's own, its notifications, or Wi-Fi. True when it opened. */
export async function openDeviceSettings(page: 'app' | 'notifications' | 'wifi'): Promise<boolean> {
  const answer = await native.call('open', [{ page }])
  return answer.ok && answer.value === true
}
