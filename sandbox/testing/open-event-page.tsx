import { beforeAll } from 'vitest'
import { render } from 'vitest-browser-react'
import { askForUser } from '@/common/session/take-user'
import { pageFor } from '@/events/entry'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  // They load when they are opened; that takes none of a test's time.
  await Promise.all([import('@/events/page/event-page'), import('@/events/stations/choose-station-page')])
})

/**
 * Opens an event's page as the app does, for a buyer who is signed in. A path that begins with "/" leads to another part
 * of the wing. The app's checkout opens at once, or with `checkout`.
 */
export async function openEventPage(
  path: string,
  { isVerified = false, checkout }: { isVerified?: boolean; checkout?: Promise<void> } = {},
) {
  const address = new URL(path, 'https://zorvo.example/su-kien/').href
  const host = fakeHost({
    '/native': {
      actionGetUserInfo: { user_id: 'mai', access_token: 'mai', verify_my_phone: isVerified },
      actionCloseScreen: null,
    },
    '/channel/main': {
      actionTrackingEvent: null,
      actionTrackingScreen: null,
      actionChooseQestra: null,
      actionGoToCheckout: () => checkout,
    },
    '/geolocator': {
      isLocationServiceEnabled: true,
      checkPermission: 2,
      getCurrentPosition: { latitude: 21.0337, longitude: 105.8195 },
    },
    event: { addEvent: 'event-1' },
  })
  await askForUser()
  rootNavigator.restart(pageFor({ url: address }), { address })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}

export function pageScroller(): HTMLElement {
  const element = document.querySelector('main .overflow-y-auto')
  if (!(element instanceof HTMLElement)) throw new Error('The page has no scroller')
  return element
}

/** Pulls the page down far enough to load it anew. */
export function pullDown() {
  const target = pageScroller()
  for (const [type, clientY] of [
    ['touchstart', 100],
    ['touchmove', 110],
    ['touchmove', 300],
    ['touchend', 300],
  ] as const) {
    const touch = new Touch({ identifier: 1, target, clientX: 100, clientY })
    const touches = type === 'touchend' ? [] : [touch]
    target.dispatchEvent(new TouchEvent(type, { touches, changedTouches: [touch], bubbles: true }))
  }
}
