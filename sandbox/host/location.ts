/*
 * Places the phone at the station in hostState, read anew on each call, so choosing another
 * station moves the phone. The placemark is fixed and doesn't follow.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { hostState } from '../host-state'

// The host's number for "while the app is in use".
const whileInUse = 2

/** The phone is at the buyer's station. */
const position = () => {
  // The station keeps its coordinates as texts, while a position needs numbers: '21.0316' becomes
  // 21.0316, and a missing field would become NaN.
  const { lat, lng } = hostState.state.grelbyStation
  return { latitude: Number(lat), longitude: Number(lng), timestamp: Date.now(), accuracy: 12 }
}

export default {
  '/geolocator': {
    checkPermission: whileInUse,
    requestPermission: whileInUse,
    isLocationServiceEnabled: true,
    getCurrentPosition: position,
    getLastKnownPosition: position,
  },
  '/geocoding': {
    placemarksAt: [
      {
        name: '214',
        street: '214 Kim Mã',
        isoCountryCode: 'VN',
        country: 'Việt Nam',
        administrativeArea: 'Hà Nội',
        subAdministrativeArea: 'Quận Ba Đình',
        subLocality: 'Phường Kim Mã',
        thoroughfare: 'Kim Mã',
        subThoroughfare: '214',
      },
    ],
    // Any address leads to one point, the phone's own.
    pointsOf: () => [position()],
  },
} satisfies HostAnswers
