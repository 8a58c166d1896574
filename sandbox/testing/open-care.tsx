import type { ReactNode } from 'react'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'
import { buyer } from '../host-state'

/** Opens a page of customer care as the module's first, for the sample buyer. Answers the app's log. */
export async function openCare(page: ReactNode, channels: Parameters<typeof fakeHost>[0] = {}) {
  preferences.clear()
  session.user.update(UserInfo.read(buyer))
  const host = fakeHost(channels)
  rootNavigator.restart(page)
  await render(
    <div className="relative h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}
