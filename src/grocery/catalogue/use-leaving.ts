import { pop, pushReplacePage } from '@/grocery/core/og-router'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'

/** The way back: one page, or the home in this page's place where the buyer came from outside. */
export function useLeaving(isToHome: () => boolean): () => void {
  const route = useRoute()
  const leave = () => {
    if (!isToHome()) return false
    void pushReplacePage('ogHomeV2', {}, { old: route })
    return true
  }
  useBackHandler(leave)
  return () => {
    if (!leave()) void pop()
  }
}
