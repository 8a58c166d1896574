import { channel } from '../host/host'
import { setting } from '../settings/setting'

export type DevicePermission = 'calendar' | 'camera' | 'microphone' | 'notifications' | 'photos'

/** The system may still ask after `denied`, not after `deniedForever`; `restricted` is set by a parent or a firm. */
export type PermissionStatus = 'granted' | 'restricted' | 'denied' | 'deniedForever'

const native = channel(setting('channels.permissions', '/permissions'))

export const checkPermission = (permission: DevicePermission) => ask('check', permission)

/** Lets the system ask the user, when it still may. */
export const requestPermission = (permission: DevicePermission) => ask('request', permission)

async function ask(method: string, permission: DevicePermission): Promise<PermissionStatus> {
  const answer = await native.call(method, [{ permission }])
  return (answer.ok && statuses.find((status) => status === answer.value)) || 'denied'
}

const statuses: readonly PermissionStatus[] = ['granted', 'restricted', 'denied', 'deniedForever']
