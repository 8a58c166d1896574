import type { LocationErrorCode } from './geolocator'

/** What the host's errors mean, where it doesn't say it itself. */
export const locationErrors: Readonly<Record<LocationErrorCode, string>> = {
  ACTIVITY_MISSING:
    'Activity is missing. This might happen when running a certain function from the background that requires a UI element (e.g. requesting permissions or enabling the location services).',
  LOCATION_SERVICES_DISABLED: 'The location service on the device is disabled.',
  LOCATION_SUBSCRIPTION_ACTIVE:
    'The App is already listening to a stream of position updates. It is not possible to listen to more then one stream at the same time.',
  PERMISSION_DEFINITIONS_NOT_FOUND:
    'Permission definitions are not found. Please make sure you have added the necessary definitions to the configuration file (e.g. the AndroidManifest.xml on Android or the Info.plist on iOS).',
  PERMISSION_DENIED: 'Access to the location of the device is denied by the user.',
  PERMISSION_REQUEST_IN_PROGRESS:
    'A request for location permissions is already running, please wait for it to complete before doing another request.',
  LOCATION_UPDATE_FAILURE: 'Something went wrong while listening for position updates.',
}
