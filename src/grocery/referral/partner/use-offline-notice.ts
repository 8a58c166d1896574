import { useEffect } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { onConnectivityChanged } from '@/platform/device/connectivity'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { offlineText } from './partner-client'

/** Tells when the connection is lost while the page is open. One that opens offline says so in place of its content. */
export function useOfflineNotice(): void {
  const navigator = useNavigator()
  const route = useRoute()
  useEffect(
    () =>
      onConnectivityChanged((network) => {
        if (network === 'none' && navigator.isTop(route))
          showToast(offlineText, { status: 'warning', duration: 3000 })
      }),
    [navigator, route],
  )
}
