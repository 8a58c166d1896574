import { use, useEffect, useEffectEvent } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route, RouteOptions } from '@/platform/navigation/route'
import { RouteContext } from '@/platform/navigation/route-context'
import { appInFront, hideKeyboard } from '@/platform/navigation/use-route'

/** How the wheels' pages come and go. Their names begin with "wheel". */
export const fadeIn = { transition: 'fade', duration: 300 } satisfies RouteOptions

/** From the welcome to the wheel. */
export const throughBlack = { transition: 'through-black', duration: 700 } satisfies RouteOptions

interface WheelLifecycle {
  /** The view can be seen again. */
  onResume?: () => void
  /** Another page was opened above the view, or the module went to the background. */
  onPause?: () => void
}

/** Tells when sounds and the spin have to stand still. The wheels' own pages and dialogs leave them running. */
export function useWheelLifecycle({ onResume, onPause }: WheelLifecycle): void {
  const place = use(RouteContext)
  const tell = useEffectEvent((isActive: boolean) => (isActive ? onResume?.() : onPause?.()))

  useEffect(() => {
    const navigator = place?.navigator ?? rootNavigator
    const isCovered = () => {
      const routes = navigator.state
      return !!place && routes.slice(routes.indexOf(place.route) + 1).some((route) => !isOfWheel(route))
    }
    let wasActive = appInFront.state && !isCovered()
    const look = () => {
      if (place && !navigator.isOpen(place.route)) return
      const isActive = appInFront.state && !isCovered()
      if (isActive === wasActive) return
      wasActive = isActive
      if (!isActive) hideKeyboard()
      tell(isActive)
    }
    const stops = [appInFront.subscribe(look), navigator.subscribe(look)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [place])
}

const isOfWheel = ({ name }: Route) => name?.startsWith('wheel') ?? false
