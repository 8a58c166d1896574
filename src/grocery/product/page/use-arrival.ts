import { useRef } from 'react'
import { autoRedeemCode } from '@/grocery/base/core/referral-program'
import { checkOver18 } from '@/grocery/base/dialogs/check-over-18'
import { replacePage } from '@/grocery/base/grocery-pages'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useSignal } from '@/platform/state/use-bloc'
import type { PDBloc } from './pd-bloc'
import { trackView } from './pd-tracking'

/** What else happens when the product has been loaded: it is counted, a friend's code is redeemed, the age is asked for. */
export function useArrival(page: PDBloc): void {
  const navigator = useNavigator()
  const route = useRoute()
  const isTracked = useRef(false)
  const { isFromDeeplink, isFromBanner } = page.source

  useSignal(page.loaded, async (detail) => {
    if (!isTracked.current) trackView(page, detail)
    isTracked.current = true
    if (navigator.isTop(route)) autoRedeemCode()
    const isUnasked = isFromDeeplink || isFromBanner
    if (isUnasked && !(await checkOver18(detail))) void replacePage('ogHomeV2', {}, { old: route })
  })
}
