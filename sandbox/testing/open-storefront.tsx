/*
 * Draws the storefront on a fake host, with the user, the position and the phone's address taken
 * from sample data. Preferences and the session are set before the first drawing, since both
 * outlive a single test. The host is handed back so that a test can look at the calls made to it.
 */
import { beforeAll } from 'vitest'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'
import Storefront from '@/storefront/entry'
import { places } from '../answers/address/places'
import { buyer } from '../host-state'

beforeAll(async () => {
  // They load when they are opened; that takes none of a test's time.
  await Promise.all([
    import('@/storefront/home/home-page'),
    import('@/storefront/home/place/choose-address-page'),
    import('@/storefront/search/search-page'),
    import('@/address/map/pin-map-page'),
  ])
})

/** Opens the shops near the sample buyer, whose phone may not tell where it is. Answers the app's log. */
export async function openStorefront({ link = '', isLocationAllowed = true } = {}) {
  preferences.clear()
  session.user.update(UserInfo.read(buyer))
  // The phone stands exactly at the first sample place; the zeros only serve an empty list.
  const [{ lat: latitude, long: longitude } = { lat: 0, long: 0 }] = places
  // Permission 2 lets the position be read and 1 doesn't. The position is answered in either case,
  // so a test without permission relies on the storefront asking for the permission first.
  const host = fakeHost({
    '/geolocator': {
      isLocationServiceEnabled: true,
      checkPermission: isLocationAllowed ? 2 : 1,
      getCurrentPosition: { latitude, longitude },
    },
    '/channel/shop-tavix': { getCurrentAddress: { current_address: 'Nhà của Mai' } },
    '/native': { actionDeepLink: null, actionCloseScreen: null },
    '/channel/main': { actionTrackingEvent: null },
  })
  // The link is given to the storefront as it starts, so a test of another link needs a new call.
  rootNavigator.restart(<Storefront deepLink={link} />)
  await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}
