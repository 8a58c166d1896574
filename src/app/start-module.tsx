/*
 * Sets up error reports and tracking before it listens to the host, then draws nothing until the
 * navigator first changes. The React root is made beforehand, so a page without its element fails
 * at once.
 */
import { createRoot } from 'react-dom/client'
import { trackViewErrors } from '@/common/tracking/track-view-errors'
import { awaitHost } from '@/platform/host/host'
import { followBrowserBack } from '@/platform/navigation/browser-back'
import { rootNavigator } from '@/platform/navigation/navigator'
import { reportError, reportUncaughtErrors } from '@/platform/report/report-error'
import { Application } from './application'
import { serveHostRoutes } from './open-route'
import './module.css'

/** Waits for the host's route, and draws the module with its first page. */
export function startModule(): void {
  reportUncaughtErrors()
  trackViewErrors()
  awaitHost()
  serveHostRoutes()
  followBrowserBack(rootNavigator)

  const root = document.getElementById('root')
  if (!root) throw new Error('The page has no place for the module')
  const view = createRoot(root, { onUncaughtError: reportError, onCaughtError: reportError })
  const stop = rootNavigator.subscribe(() => {
    // One render is enough. This needs `subscribe` to return before it calls back, or `stop`
    // wouldn't be set yet.
    stop()
    view.render(<Application />)
  })
}
