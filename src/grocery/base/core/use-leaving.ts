import { replacePage } from '@/grocery/base/grocery-pages'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'

/** The way back: one page, or the home in this page's place where the buyer came from outside. */
export function useLeaving(isToHome: () => boolean): () => void {
  const route = useRoute()
  return useWayBack(() => {
    if (!isToHome()) return false
    void replacePage('ogHomeV2', {}, { old: route })
    return true
  })
}

/** The way back where `leave` may lead elsewhere: true when it has. */
export function useWayBack(leave: () => boolean): () => void {
  useBackHandler(leave)
  return () => {
    if (!leave()) void pop()
  }
}
