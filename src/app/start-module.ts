import { trackViewErrors } from '@/common/tracking/track-view-errors'
import { awaitHost, channel } from '@/platform/host/host'
import { followBrowserBack } from '@/platform/navigation/browser-back'
import { rootNavigator } from '@/platform/navigation/navigator'
import { reportUncaughtErrors } from '@/platform/report/report-error'
import { letFingersMoveEnlarged } from './let-fingers-move-enlarged'
import { serveHostRoutes } from './open-route'

/** Waits for the host's route, and draws the module with its first page. */
export function startModule(): void {
  reportUncaughtErrors()
  trackViewErrors()
  keepFieldsFromEnlarging()
  letFingersMoveEnlarged()
  awaitHost()
  closeLeftPages()
  serveHostRoutes()
  followBrowserBack(rootNavigator)

  let isDrawn = false
  const stop = rootNavigator.subscribe(async () => {
    // While the file can't be had, the next route tries again.
    const { drawModule } = await import('./draw-module')
    stop()
    if (!isDrawn) drawModule()
    isDrawn = true
  })
}

/**
 * The app draws pages of banks and others over the module, and leaves them there when that is loaded anew: nobody would
 * hear how they end, and the buyer would see nothing else.
 */
function closeLeftPages(): void {
  void channel('/webview').call('close')
  void channel('/channel/tirsel.plugin').call('webview:close')
}

/** iOS enlarges the page around each field whose text is small, unless it is told not to. Fingers still can there. */
function keepFieldsFromEnlarging(): void {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]')
  if (viewport && CSS.supports('-webkit-touch-callout', 'none')) viewport.content += ', maximum-scale=1'
}
