import { channel } from '../host/host'

declare module '../host/contract' {
  interface HostCalls {
    /** True when the page opened. */
    '/device-settings open'(argument: [{ page: 'app' | 'notifications' | 'wifi' }]): boolean
  }
}

const native = channel('/device-settings')

/** Opens a page of the phone's settings: this app's own, its notifications, or Wi-Fi. True when it opened. */
export async function openDeviceSettings(page: 'app' | 'notifications' | 'wifi'): Promise<boolean> {
  const answer = await native.call('open', [{ page }])
  return answer.ok && answer.value === true
}
