import { channel } from '../host/host'

export type DevicePermission = 'calendar' | 'camera' | 'contacts' | 'microphone' | 'notifications' | 'photos'

/** The system may still ask after `denied`, not after `deniedForever`; `restricted` is set by a parent or a firm. */
export type PermissionStatus = 'granted' | 'restricted' | 'denied' | 'deniedForever'

declare module '../host/contract' {
  interface HostCalls {
    '/permissions check'(argument: [{ permission: DevicePermission }]): PermissionStatus
    /** Lets the system ask the user, when it still may. */
    '/permissions request'(argument: [{ permission: DevicePermission }]): PermissionStatus
  }
}

const native = channel('/permissions')

export const checkPermission = (permission: DevicePermission) => ask('check', permission)

/** Lets the system ask the user, when it still may. */
export const requestPermission = (permission: DevicePermission) => ask('request', permission)

async function ask(method: 'check' | 'request', permission: DevicePermission): Promise<PermissionStatus> {
  const answer = await native.call(method, [{ permission }])
  return (answer.ok && statuses.find((status) => status === answer.value)) || 'denied'
}

const statuses: readonly PermissionStatus[] = ['granted', 'restricted', 'denied', 'deniedForever']
