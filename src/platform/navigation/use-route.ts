import { use, useEffect, useLayoutEffect, useRef } from 'react'
import { actionCloseScreen } from '../host/native-methods'
import { Cubit } from '../state/cubit'
import { useBloc } from '../state/use-bloc'
import { type Navigator, rootNavigator } from './navigator'
import type { Route } from './route'
import { RouteContext } from './route-context'

/** The nearest stack above a view: dialogs and sheets go there. */
export function useNavigator(): Navigator {
  return use(RouteContext)?.navigator ?? rootNavigator
}

/** The route that a view stands on. */
export function useRoute(): Route {
  const found = use(RouteContext)
  if (!found) throw new Error('This view needs a route above it')
  return found.route
}

/** Closes the own route, whatever has been opened above it meanwhile. Closing the module's only page leaves the module. */
export function useClose<T = unknown>(): (result?: T) => void {
  const navigator = useNavigator()
  const route = useRoute()
  return (result) => {
    const [first, another] = rootNavigator.state.filter(({ kind }) => kind === 'page')
    if (first !== route || another) return navigator.close(route, result)
    route.settle(result)
    void (rootNavigator.onExit ?? actionCloseScreen)()
  }
}

/** Hears of "back" (the system's, the browser's, a swipe) first; answering true keeps the page, the module's first one too. */
export function useBackHandler(handler: () => boolean): void {
  const route = use(RouteContext)?.route
  const latest = useRef(handler)
  // Before anything can be seen: "back" may come at once.
  useLayoutEffect(() => {
    latest.current = handler
  })
  useLayoutEffect(() => {
    const release = route?.holdBack(() => latest.current())
    rootNavigator.exitChanged.send()
    return () => {
      release?.()
      rootNavigator.exitChanged.send()
    }
  }, [route])
}

/** Whether no page, dialog or sheet lies above the view and the module is in front. */
export function useIsActive(): boolean {
  const found = use(RouteContext)
  const isTop = useBloc(found?.navigator ?? rootNavigator, {
    select: (stack) => !found || stack.at(-1) === found.route,
  })
  const isInFront = useBloc(appInFront)
  return isTop && isInFront
}

interface Lifecycle {
  /** The screen is on top again, or the module is back from the background. */
  onResume?: () => void
  /** Something was opened above the screen, or the module went to the background. */
  onPause?: () => void
  /** The screen has been drawn for the first time. */
  onFirstFrame?: () => void
}

/** Tells a screen when to stop and restart its timers, sounds and polling. */
export function useLifecycle(hooks: Lifecycle): void {
  const found = use(RouteContext)
  const latest = useRef(hooks)
  useEffect(() => {
    latest.current = hooks
  })

  useEffect(() => {
    const frame = requestAnimationFrame(() => latest.current.onFirstFrame?.())
    return () => cancelAnimationFrame(frame)
  }, [])

  useEffect(() => {
    const tell = (isActive: boolean) => {
      if (isActive) latest.current.onResume?.()
      else {
        hideKeyboard()
        latest.current.onPause?.()
      }
    }
    const stopApp = appInFront.subscribe(tell)
    if (!found) return stopApp
    const { navigator, route } = found
    let wasTop = navigator.isTop(route)
    const stopRoutes = navigator.subscribe(() => {
      const isTop = navigator.isTop(route)
      if (isTop !== wasTop && navigator.isOpen(route)) tell(isTop)
      wasTop = isTop
    })
    return () => {
      stopApp()
      stopRoutes()
    }
  }, [found])
}

/** Whether the module is in front of the user; screens also hear of it when they are covered. */
export const appInFront = new Cubit(true)

/** The focus stays on the page, or on the button that has it. */
export function hideKeyboard(): void {
  const field = document.activeElement
  if (!(field instanceof HTMLElement) || !field.matches(typedIn)) return
  field.closest<HTMLElement>('[role=dialog], [data-page]')?.focus({ preventScroll: true })
  field.blur()
}

/** What brings up the phone's keyboard. */
export const typedIn = ':read-write:not([inputmode=none])'

if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () =>
    appInFront.update(document.visibilityState === 'visible'),
  )
}
