import { use, useEffect } from 'react'
import { channel } from '../host/host'
import { rootNavigator } from '../navigation/navigator'
import { isOpaque } from '../navigation/route'
import { RouteContext } from '../navigation/route-context'
import { useBloc } from '../state/use-bloc'

export interface StatusBarStyle {
  /** Of the clock and the signs beside it. */
  icons: 'light' | 'dark'
  /** A CSS colour behind them; without it the page shows through. */
  color?: string
}

declare module '../host/contract' {
  interface HostCalls {
    /** How the phone's status bar looks over the present page. */
    '/screen setStatusBar'(argument: [{ icons: 'light' | 'dark'; color: string | null }]): void
  }
}

/** The look of the status bar while the own page is on top; popups above it change nothing. */
export function useStatusBar({ icons, color }: StatusBarStyle): void {
  const found = use(RouteContext)
  const isOnTop = useBloc(found?.navigator ?? rootNavigator, {
    select: (stack) => !found || stack.findLast(isOpaque) === found.route,
  })
  useEffect(() => {
    if (!isOnTop) return
    show({ icons, ...(color && { color }) })
    return () => show(usual)
  }, [isOnTop, icons, color])
}

const usual: StatusBarStyle = { icons: 'dark' }
let shown = usual
let wanted = usual

/** One page leaves as the next one comes: the host hears only of what stays. */
function show(style: StatusBarStyle): void {
  wanted = style
  queueMicrotask(() => {
    if (wanted.icons === shown.icons && wanted.color === shown.color) return
    shown = wanted
    void channel('/screen').call('setStatusBar', [{ icons: shown.icons, color: shown.color ?? null }])
  })
}
