import { openPageAlone } from '@/grocery/base/grocery-pages'
import { useBackHandler } from '@/platform/navigation/use-route'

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

export const openHome = (): void => void openPageAlone('ogHomeV2')
