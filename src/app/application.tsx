import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

/** The module's whole screen: the stack of routes, and above it what belongs to none of them. */
export function Application() {
  return (
    <div className="relative isolate h-dvh w-full overflow-hidden bg-white">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>
  )
}
