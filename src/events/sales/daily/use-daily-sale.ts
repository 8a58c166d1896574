import { useEffect, useRef } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { appInFront, useLifecycle } from '@/platform/navigation/use-route'
import type { SaleLanding } from '../sale-landing'
import { showSaleRules } from '../views/rules-sheet'
import { useReconnection } from '../views/use-reconnection'
import { trackDailySale } from './track-daily-sale'

/** Opens the daily sale with its page, and lets it rest while the buyer looks at something else. */
export function useDailySale(landing: SaleLanding) {
  const isReading = useRef(false)
  useEffect(() => {
    trackingScreen('DailySale')
    landing.open()
  }, [landing])
  useReconnection(() => landing.state.status === 'failed' && void landing.load())
  useLifecycle({
    // Below its own rules the sale goes on.
    onPause: () => (isReading.current && appInFront.state) || landing.sleep(),
    onResume: () => landing.wake(),
  })
  return {
    async showRules() {
      const rules = landing.state.info?.rules
      if (!rules) return
      trackDailySale('banner')
      isReading.current = true
      await showSaleRules(rules)
      isReading.current = false
    },
    /** From the module's first page. */
    leave() {
      trackDailySale('back')
      return actionCloseScreen()
    },
  }
}
