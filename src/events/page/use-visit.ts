import { useEffect, useRef } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { showToast } from '@/common/ui/toast/show-toast'
import { actionCloseScreen, actionOpenWebView } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { EventPage } from '../base/page/event-page'
import { forgetAnswers } from '../base/services/kept-answers'
import { askForStation } from './ask-for-station'

/** Loads the page, asks for the pickup station that some need, and hands over to the app what is only a web page. */
export function useVisit(page: EventPage): void {
  const { isWebPage, needsStation } = useBloc(page)
  const route = useRoute()

  useEffect(() => {
    trackingScreen('EventDetail')
    void page.start()
    return forgetAnswers
  }, [page])
  useSignal(page.reloadFailed, () =>
    showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' }),
  )

  // An answer may come while the page that the buyer has left is still on its way out.
  const isLeaving = useRef(false)
  useEffect(() => {
    if (!isWebPage || isLeaving.current || !rootNavigator.isOpen(route)) return
    isLeaving.current = true
    // The app may take the module away with the first of the two.
    void leavePage(route, false)
    void actionOpenWebView(page.url)
  })
  useEffect(() => {
    if (needsStation && rootNavigator.isOpen(route)) void askForStation(page, () => void leavePage(route))
  }, [page, route, needsStation])
}

/** Leaves the page and all that lies above it. The first one leaves the module. */
async function leavePage(route: Route, isAnimated = true): Promise<void> {
  if (rootNavigator.state[0] === route) return actionCloseScreen(isAnimated)
  rootNavigator.popUntil((other) => other === route)
  rootNavigator.close(route)
}
