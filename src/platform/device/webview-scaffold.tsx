import { type ReactNode, useEffect, useState } from 'react'
import { Spinner } from '../media/spinner'
import { useClose } from '../navigation/use-route'
import { useSignal } from '../state/use-bloc'
import { WebviewPlaceholder } from './webview-placeholder'
import { type WebViewLaunch, type WebViewStateChanged, WebviewPlugin } from './webview-plugin'

interface WebviewScaffoldProps extends WebViewLaunch {
  appBar?: ReactNode
  initialChild?: ReactNode
  /** For an app bar that reloads or goes back; without it the page has its own. */
  webView?: WebviewPlugin
  onStateChanged?: (event: WebViewStateChanged) => void
  onSchemeMatched?: (url: string | undefined) => void
}

/** A page whose body is a web page. It closes when the native side ends the web view. */
export function WebviewScaffold({
  appBar,
  initialChild = <Spinner />,
  webView: given,
  onStateChanged,
  onSchemeMatched,
  ...launch
}: WebviewScaffoldProps) {
  const [webView] = useState(() => given ?? new WebviewPlugin())
  useEffect(() => () => webView.dispose(), [webView])
  const close = useClose()
  useSignal(webView.onDestroy, () => close())
  useSignal(webView.onStateChanged, (event) => onStateChanged?.(event))
  useSignal(webView.onSchemeMatched, (url) => onSchemeMatched?.(url))

  return (
    <div className="flex size-full flex-col bg-white">
      {appBar}
      <div className="min-h-0 grow">
        <WebviewPlaceholder webView={webView} launch={launch}>
          {initialChild}
        </WebviewPlaceholder>
      </div>
    </div>
  )
}
