import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { openNatively } from '../host-state'

const openSettings = (argument: unknown) => {
  openNatively('Settings', mapIn(argument).page)
  return true
}

/** The phone itself: everything is allowed, and its owner is recognised by a finger. */
export default {
  [setting('channels.location', '/geolocator')]: {
    openLocationSettings: () => openSettings({ page: 'location' }),
    openMapWithDirection: (argument: unknown) => {
      const { latitude, longitude } = mapIn(argument)
      openNatively('Way on the map', `${latitude}, ${longitude}`)
    },
  },
  [setting('channels.deviceSettings', '/device-settings')]: { open: openSettings },
  [setting('channels.permissions', '/permissions')]: { check: 'granted', request: 'granted' },
  [setting('channels.biometrics', '/biometrics')]: { enrolled: ['fingerprint'], authenticate: true },
  [setting('channels.photos', '/photos')]: { save: true },
  [setting('channels.screen', '/screen')]: { setSystemOverlays: null, setPreferredOrientations: null },
  [setting('channels.notifications', '/local_notifications')]: {
    initialize: true,
    show: null,
    schedule: null,
  },
} satisfies HostAnswers
