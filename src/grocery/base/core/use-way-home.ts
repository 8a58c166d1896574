import { openPageAlone } from '@/grocery/base/grocery-pages'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'

interface WayHome {
  isFromDeeplink?: boolean
  isBackToHome?: boolean
}

/** Where a page was opened from outside, or wants it so, every way back leads to the home: the bar's arrow gets the answer. */
export function useWayHome({ isFromDeeplink = false, isBackToHome = false }: WayHome) {
  const isToHome = isFromDeeplink || isBackToHome
  useBackHandler(() => {
    if (isToHome) openHome()
    return isToHome
  })
  return { isToHome, ...(isToHome && { onBack: openHome }) }
}

/**
 * Closes a page that has just said something. Where a link has opened nothing else, the home takes its place: the notice
 * would go with the module.
 */
export function useCloseOrHome<T = unknown>(): (result?: T) => void {
  const close = useClose<T>()
  return (result) => (rootNavigator.canPop ? close(result) : openHome())
}

export const openHome = (): void => void openPageAlone('ogHomeV2')
