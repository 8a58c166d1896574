import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { openNatively } from '../host-state'

let notifications = 'denied'

const openSettings = (argument: unknown) => {
  const { page } = mapIn(argument)
  openNatively('Settings', page)
  if (page === 'notifications') notifications = 'granted'
  return true
}

/**
 * The phone itself: everything is allowed but notifications, which its settings allow once they are opened. Its owner
 * is recognised by a finger.
 */
export default {
  [setting('channels.location', '/geolocator')]: {
    openLocationSettings: () => openSettings({ page: 'location' }),
    openMapWithDirection: (argument: unknown) => {
      const { latitude, longitude } = mapIn(argument)
      openNatively('Way on the map', `${latitude}, ${longitude}`)
    },
  },
  [setting('channels.deviceSettings', '/device-settings')]: { open: openSettings },
  [setting('channels.permissions', '/permissions')]: {
    check: (argument: unknown) =>
      mapIn(argument).permission === 'notifications' ? notifications : 'granted',
    request: 'granted',
  },
  [setting('channels.biometrics', '/biometrics')]: { enrolled: ['fingerprint'], authenticate: true },
  [setting('channels.photos', '/photos')]: { save: true },
  [setting('channels.screen', '/screen')]: { setSystemOverlays: null, setPreferredOrientations: null },
  [setting('channels.notifications', '/local_notifications')]: {
    initialize: true,
    show: null,
    schedule: null,
  },
} satisfies HostAnswers
