/*
 * Shows a web page in a native web view, with a bar above it unless the address says
 * `hide_header=1`. One plugin serves the component for its whole life: its end leaves the page,
 * its titles fill the bar and its messages go to `answerMessage`. The back gesture, the bar's
 * button, the web view's end and the page's script all go through the same `leave`, so they end
 * alike.
 */
import { useEffect, useState } from 'react'
import { session } from '@/common/session/session'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { replacePage } from '@/grocery/base/grocery-pages'
import { addressOf } from '@/grocery/base/links/grocery-link'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { WebviewPlaceholder } from '@/platform/device/webview-placeholder'
import { type WebViewLaunch, WebviewPlugin } from '@/platform/device/webview-plugin'
import { useHasOverlays } from '@/platform/navigation/overlays'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { useSignal } from '@/platform/state/use-bloc'
import { answerMessage } from './answer-message'

/** One of the firm's own web pages, with the buyer signed in. Its script may ask the grocery for a few things. */
export default function WebViewPage({ url }: { url: string }) {
  const navigator = useNavigator()
  const route = useRoute()
  // Made in the initialiser so that renders share one plugin; a new one each time would lose the
  // running web view and its signals.
  const [webView] = useState(() => new WebviewPlugin())
  const [title, setTitle] = useState('')
  // Does nothing on mount; only the cleanup counts, which disposes of the plugin when the page
  // goes.
  useEffect(() => () => webView.dispose(), [webView])

  const leave = () => {
    // As the first page there is nothing to go back to, so the home takes this route's place.
    // Otherwise this very route is closed, whichever page is on top.
    if (navigator.state[0] === route) void replacePage('ogHomeV2', {}, { old: route })
    else navigator.close(route)
  }
  useBackHandler(() => {
    leave()
    return true
  })
  useSignal(webView.onDestroy, leave)
  useSignal(webView.onTitleChanged, setTitle)
  useSignal(webView.onHandlerCalled, ({ arguments: [message] }) => answerMessage(message, { webView, leave }))

  const hasMessage = useHasOverlays()
  const address = addressOf(url)
  // An address that can't be read gives undefined here, which isn't '1', so the bar and its back
  // button stay.
  const hasHeader = address?.searchParams.get('hide_header') !== '1'
  return (
    <main className="flex size-full flex-col bg-white pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
      {hasHeader && (
        <header className="shrink-0 border-b border-line">
          <Toolbar
            centerTitle
            className="h-44"
            leading={<PageBackButton onTap={leave} className="size-44 text-muted" />}
            title={<h1 className="truncate font-medium">{title}</h1>}
          />
        </header>
      )}
      {/* A snack bar would lie below the web view. */}
      <div className={`min-h-0 grow ${hasMessage ? 'pb-100' : ''}`}>
        <WebviewPlaceholder webView={webView} launch={signedIn(address?.href ?? '')} isShownEarly>
          <CentredSpinner />
        </WebviewPlaceholder>
      </div>
    </main>
  )
}

/** The page's own scripts read the cookie. Nobody else's site gets it, wherever the buyer goes on to. */
const signedIn = (url: string): WebViewLaunch => ({
  url,
  allRequestHeaders: { 'Is-From-App': '1' },
  clearCookies: true,
  cookies: [
    {
      name: 'access_token',
      value: encodeURIComponent(session.user.state?.accessToken ?? ''),
      domain: setting('webCookieDomain', '.zorvo.example'),
      path: '/',
      isSecure: true,
    },
  ],
  javascriptHandlers: ['messageHandler'],
})
