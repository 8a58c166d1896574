import { beforeAll } from 'vitest'
import { render } from 'vitest-browser-react'
import { pageFor } from '@/events/entry'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

beforeAll(async () => {
  // They load when they are opened; that takes none of a test's time.
  await Promise.all([
    import('@/events/sales/flash/flash-sale-page'),
    import('@/events/sales/daily/daily-sale-page'),
  ])
})

/** Opens a sale's page by its path, as the app does. `addEvent` is the phone's calendar. */
export async function openSale(path: string, addEvent: () => unknown = () => 'event-1') {
  const address = `https://zorvo.example/${path}`
  const host = fakeHost({
    '/channel/main': { actionTrackingEvent: null, actionTrackingScreen: null, actionTrackingTolmi: null },
    event: { addEvent },
  })
  rootNavigator.restart(pageFor({ url: address }), { address })
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return { host, screen }
}
