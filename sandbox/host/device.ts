/*
 * Answers for the settings, permissions and sensors of the phone with fixed values, except for the
 * notification permission, which opening the settings changes and a later check reads.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { connectivity } from '../choices'
import { openNatively } from '../host-state'

/**
 * Starts as denied on each load, and once granted it stays so.
 */
let notifications: 'denied' | 'granted' = 'denied'

/**
 * Grants at once, without waiting for the buyer to come back, so a check straight after opening
 * already says granted. Other pages leave the permission alone.
 */
const openSettings = (page: string) => {
  openNatively('Settings', page)
  if (page === 'notifications') notifications = 'granted'
  return true
}

/**
 * The phone itself: everything is allowed but notifications, which its settings allow once they are opened. Its owner
 * is recognised by a finger.
 */
export default {
  '/geolocator': {
    openLocationSettings: () => openSettings('location'),
    openMapWithDirection: ({ latitude, longitude }) =>
      openNatively('Way on the map', `${latitude}, ${longitude}`),
  },
  '/connectivity': { check: connectivity },
  '/device-settings': { open: ([{ page }]) => openSettings(page) },
  '/permissions': {
    check: ([{ permission }]) => (permission === 'notifications' ? notifications : 'granted'),
    request: 'granted',
  },
  '/biometrics': { enrolled: ['fingerprint'], authenticate: true },
  '/photos': { save: true },
  '/screen': { setSystemOverlays: null, setPreferredOrientations: null, setStatusBar: null },
  '/local_notifications': {
    initialize: true,
    show: null,
    schedule: null,
  },
} satisfies HostAnswers
