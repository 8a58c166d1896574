import { useBloc } from '@/platform/state/use-bloc'
import { callModule } from './module-frame'
import { webPage } from './web-page'
import { webView } from './web-view'

/** The web view, with a page of the sandbox's own in place of the one on the net. */
export function WebViewFrame() {
  const shown = useBloc(webView)
  if (!shown) return null
  const { count, url, place, isShown } = shown
  return (
    <iframe
      key={count}
      title="Web view"
      srcDoc={webPage(shown)}
      className={`absolute bg-white ${isShown ? '' : 'invisible'}`}
      style={place}
      onLoad={({ currentTarget }) => connect(currentTarget, url)}
    />
  )
}

/** Does for a loaded page what the native app does for it. */
function connect({ contentWindow, contentDocument }: HTMLIFrameElement, url: string): void {
  if (!contentWindow || !contentDocument) return
  const { origin } = new URL(url)
  Object.assign(contentWindow, {
    callHandler: (handler: string, ...given: unknown[]) =>
      callModule('/webview onHandlerCalled', { handler, arguments: given, origin }),
  })
  callModule('/webview onState', { type: 'startLoad', url })
  callModule('/webview onTitleChanged', { title: contentDocument.title })
  callModule('/webview onState', { type: 'finishLoad', url })
}
