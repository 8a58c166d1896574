import type { HostFailure } from '../host/host'
import type { LocationFailure } from './geolocator'

export type HostError = Extract<HostFailure, { kind: 'hostError' }>
export type LocationErrorKind = (typeof errors)[keyof typeof errors][0]

/** What the host's error is called here, and what it means where the host doesn't say it itself. */
export function locationFailure({ code, message }: HostError): LocationFailure {
  if (!isKnown(code)) return { kind: 'hostError', message: `${code}: ${message}` }
  const [kind, meaning] = errors[code]
  return { kind, message: message || meaning }
}

const isKnown = (code: string): code is keyof typeof errors => Object.hasOwn(errors, code)

const errors = {
  ACTIVITY_MISSING: [
    'ActivityMissingException',
    'Activity is missing. This might happen when running a certain function from the background that requires a UI element (e.g. requesting permissions or enabling the location services).',
  ],
  LOCATION_SERVICES_DISABLED: [
    'LocationServiceDisabledException',
    'The location service on the device is disabled.',
  ],
  LOCATION_SUBSCRIPTION_ACTIVE: [
    'AlreadySubscribedException',
    'The App is already listening to a stream of position updates. It is not possible to listen to more then one stream at the same time.',
  ],
  PERMISSION_DEFINITIONS_NOT_FOUND: [
    'PermissionDefinitionsNotFoundException',
    'Permission definitions are not found. Please make sure you have added the necessary definitions to the configuration file (e.g. the AndroidManifest.xml on Android or the Info.plist on iOS).',
  ],
  PERMISSION_DENIED: [
    'PermissionDeniedException',
    'Access to the location of the device is denied by the user.',
  ],
  PERMISSION_REQUEST_IN_PROGRESS: [
    'PermissionRequestInProgressException',
    'A request for location permissions is already running, please wait for it to complete before doing another request.',
  ],
  LOCATION_UPDATE_FAILURE: [
    'PositionUpdateException',
    'Something went wrong while listening for position updates.',
  ],
} as const
