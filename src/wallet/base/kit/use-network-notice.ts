import { useEffect } from 'react'
import { onConnectivityChanged } from '@/platform/device/connectivity'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { showAlert } from './show-alert'

/** For pages that can do nothing offline: tells the buyer when the connection is lost, until it is there again. */
export function useNetworkNotice(): void {
  const navigator = useNavigator()
  const route = useRoute()
  useEffect(() => {
    let isBack = () => {}
    const stop = onConnectivityChanged((network) => {
      isBack()
      if (network !== 'none' || !navigator.isTop(route)) return
      const until = new Promise<void>((resolve) => {
        isBack = resolve
      })
      void showAlert({ message: 'Kiểm tra kết nối mạng và thử lại bạn nhé.', until })
    })
    return () => {
      stop()
      isBack()
    }
  }, [navigator, route])
}
