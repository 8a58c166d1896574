import type { HostAnswers } from '@/platform/host/contract'
import { addressOf, placeNear, places } from '../answers/address/places'
import { hostState, openNatively } from '../host-state'

/*
 * Where the phone is, and what its owner allows: `?location=` in the sandbox's address chooses it. Whoever opens the
 * phone's settings allows everything there.
 */
interface Phone {
  /** The host's numbers for what is allowed, before and after the system has asked. */
  permission: number
  answer: number
  isOff?: boolean
  /** It never finds its position. */
  isSilent?: boolean
  /** Far from every station. */
  isAway?: boolean
}

const granted: Phone = { permission: 2, answer: 2 }
const phones: Readonly<Record<string, Phone>> = {
  granted,
  asks: { permission: 0, answer: 2 },
  denied: { permission: 0, answer: 0 },
  deniedForever: { permission: 1, answer: 1 },
  off: { ...granted, isOff: true },
  silent: { ...granted, isSilent: true },
  away: { ...granted, isAway: true },
}

// The sandbox writes its address anew, which would lose the choice with the next reload.
const asked = new URLSearchParams(location.search).get('location')
if (asked) sessionStorage.setItem('phone-location', asked)
let phone = phones[sessionStorage.getItem('phone-location') ?? ''] ?? granted

function position() {
  if (phone.isSilent) return new Promise<never>(() => {})
  const { lat, lng } = hostState.state.grelbyStation
  // A few streets from the station, or a few hours.
  return {
    latitude: Number(lat) + (phone.isAway ? -3 : 0.0021),
    longitude: Number(lng) - 0.0034,
    accuracy: 12,
  }
}

export default {
  '/geolocator': {
    checkPermission: () => phone.permission,
    requestPermission: () => {
      phone = { ...phone, permission: phone.answer }
      return phone.answer
    },
    isLocationServiceEnabled: () => !phone.isOff,
    getCurrentPosition: position,
    getLastKnownPosition: () => (phone.isSilent ? null : position()),
    openLocationSettings: () => {
      phone = granted
      openNatively('Settings', 'location')
      return true
    },
  },

  '/geocoding': {
    placemarksAt: ([{ latitude, longitude }]) => {
      const { street, ward, district } = placeNear(latitude, longitude)
      return [{ street, subLocality: ward, subAdministrativeArea: district, administrativeArea: 'Hà Nội' }]
    },
    pointsOf: ([{ address }]) => {
      const known = places.find(({ street }) => address.includes(street))
      return known ? [{ latitude: known.lat, longitude: known.long }] : []
    },
  },

  '/channel/og': {
    getCurrentAddress: ([{ lat, long }]) => ({ current_address: addressOf(placeNear(lat, long)) }),
  },
  '/channel/checkout': {
    getCurrentAddress: { current_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội, Việt Nam' },
  },
  zorvo_core_plugin: { isAppInstalled: true },
} satisfies HostAnswers
