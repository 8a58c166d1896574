import { pubSub } from '@/grocery/base/core/pub-sub'
import { useWayBack } from '@/grocery/base/core/use-leaving'
import { type ArgumentsOf, replacePage } from '@/grocery/base/grocery-pages'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useRoute } from '@/platform/navigation/use-route'

/** The way back. Who came by a link from outside goes on to the home, or back to where the app had found the product. */
export function useLeaving({
  sourcePageId = '',
  isFromDeeplink = false,
  isFromLivestream = false,
}: ArgumentsOf<'ogProductDetail'>): () => void {
  const route = useRoute()
  return useWayBack(() => {
    if (!isFromDeeplink) {
      if (sourcePageId === 'og_cart') pubSub.reloadCart.send()
      return false
    }
    const isFoundInApp = /search|cate/.test(sourcePageId) || isFromLivestream
    if (isFoundInApp) void actionCloseScreen()
    else void replacePage('ogHomeV2', {}, { old: route })
    return true
  })
}
