import { trackViewErrors } from '@/common/tracking/track-view-errors'
import { awaitHost } from '@/platform/host/host'
import { followBrowserBack } from '@/platform/navigation/browser-back'
import { rootNavigator } from '@/platform/navigation/navigator'
import { reportUncaughtErrors } from '@/platform/report/report-error'
import { serveHostRoutes } from './open-route'

/** Waits for the host's route, and draws the module with its first page. */
export function startModule(): void {
  reportUncaughtErrors()
  trackViewErrors()
  awaitHost()
  serveHostRoutes()
  followBrowserBack(rootNavigator)

  const stop = rootNavigator.subscribe(async () => {
    stop()
    const { drawModule } = await import('./draw-module')
    drawModule()
  })
}
