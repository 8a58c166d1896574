/*
 * Tries the location requests against phones that answer in different ways. Each button installs a
 * fake host with its own answers and then starts the request, so the flow meets that phone from
 * its first question. Cinemas use a banner and a status check, while gas and water ask for
 * permission and show the result in a toast.
 */
import { useEffect } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { fakeHost } from '@/platform/host/fake-host'
import { LocationBanner } from '@/utilities/base/location/location-banner'
import {
  askPermissionLocationGas,
  checkUserLocationStatus,
  reset,
} from '@/utilities/base/location/location-request'
import { locationService } from '@/utilities/base/location/location-service'
import { SpecimenButton } from '../../specimen-button'

// As the host counts them.
const [denied, deniedForever, whileInUse] = [0, 1, 2]

const phones = {
  'Cho phép': { checkPermission: denied, requestPermission: whileInUse },
  'Từ chối': { checkPermission: denied, requestPermission: denied },
  'Từ chối mãi mãi': { checkPermission: deniedForever },
  'Tắt định vị': { checkPermission: denied, isLocationServiceEnabled: false },
  'Không tìm thấy trong 10 giây': {
    checkPermission: whileInUse,
    // This promise never settles, so the phone never gives a position and only a time limit on the
    // asking side can end the wait.
    getCurrentPosition: () => new Promise(() => {}),
  },
}

/**
 * The answers are spread last and replace the defaults: a phone that names only its permissions
 * has location switched on and finds a place in Hà Nội.
 */
function connect(answers: object) {
  fakeHost({
    '/geolocator': {
      isLocationServiceEnabled: true,
      getLastKnownPosition: null,
      getCurrentPosition: { latitude: 21.0316, longitude: 105.8229 },
      openLocationSettings: true,
      ...answers,
    },
    '/geocoding': {
      placemarksAt: [{ name: '214 Kim Mã', subAdministrativeArea: 'Ba Đình', administrativeArea: 'Hà Nội' }],
    },
    '/device-settings': { open: true },
  })
}

const Phones = ({ onAsk }: { onAsk: () => unknown }) => (
  <div className="flex flex-wrap gap-8">
    {Object.entries(phones).map(([name, answers]) => (
      <SpecimenButton
        key={name}
        onTap={() => {
          // The host must be in place before the request starts, or the first questions would go
          // to the phone tapped before.
          connect(answers)
          return onAsk()
        }}
      >
        {name}
      </SpecimenButton>
    ))}
  </div>
)

function Cinemas() {
  useEffect(() => locationService.chooseLocation({ locationId: 1 }), [])
  return (
    <div className="bg-surface">
      <LocationBanner />
      <Phones
        onAsk={() => {
          // Clears what an earlier tap left behind, so each phone is checked from the start.
          reset()
          return checkUserLocationStatus()
        }}
      />
    </div>
  )
}

export default {
  'LocationBanner, rạp phim gần người mua': <Cinemas />,
  'askPermissionLocationGas, giao gas và nước': (
    <Phones
      onAsk={() =>
        askPermissionLocationGas((isGranted) => showToast(isGranted ? 'Được phép' : 'Không được phép'))
      }
    />
  ),
}
