/*
 * Shows a web page under an app bar. The screen's bloc works out the address while a loading
 * indicator stands in; then the scaffold gets the address with headers made from the same state.
 * One WebviewPlugin, held by the screen, links the scaffold, the bar's buttons, the title and the
 * viewport script.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { WebviewPlugin } from '@/platform/device/webview-plugin'
import { WebviewScaffold } from '@/platform/device/webview-scaffold'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { writeJson } from '@/platform/json/json'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { WebViewBloc, type WebViewScreenState, type WebViewSource } from './web-view-bloc'

interface WebViewScreenProps extends WebViewSource {
  /** Until the page tells its own. */
  initialTitle?: string | undefined
}

/** Opens a web page inside the module. */
export const showWebViewScreen = (props: WebViewScreenProps): Promise<unknown> =>
  rootNavigator.push(<WebViewScreen {...props} />, { name: 'WebViewScreen' })

export function WebViewScreen({ initialTitle = '', ...source }: WebViewScreenProps) {
  const bloc = useOwnBloc(() => new WebViewBloc(source))
  // The void matters: React would take a returned promise for a cleanup function.
  useEffect(() => void bloc.init(), [bloc])
  const state = useBloc(bloc)
  // Made once and kept over renders, so that the buttons and the title listener stay with the web
  // view that the scaffold shows.
  const [webView] = useState(() => new WebviewPlugin())
  // Empty until the page tells a title, and the bar falls back to initialTitle for as long as it
  // is empty.
  const [title, setTitle] = useState('')
  useSignal(webView.onTitleChanged, setTitle)
  // The web view is closed first; only when that is done is the app asked to close the screen.
  const goBack = useBackOrExit(async () => {
    await webView.close()
    await actionCloseScreen()
  })

  const bar = (
    <AppBar
      decoration="#e5101d"
      centerTitle={false}
      title={title || initialTitle}
      leading={
        <BarButton label="Đóng" onTap={goBack}>
          <Icon name="close" />
        </BarButton>
      }
      actions={[
        <BackButton key="back" className="size-40" onClick={() => void webView.goBack()} />,
        <BarButton key="reload" label="Tải lại" onTap={() => void webView.reload()}>
          <ReloadIcon />
        </BarButton>,
      ]}
    />
  )

  // Address and headers exist only in DoneLoading, so the scaffold can't be built earlier. The bar
  // is there already, which lets the buyer leave while waiting.
  if (state.id === 'Loading') {
    return (
      <div className="flex size-full flex-col bg-white">
        {bar}
        <LoadingIndicator />
      </div>
    )
  }
  return (
    <WebviewScaffold
      webView={webView}
      url={state.url}
      allRequestHeaders={headersOf(state)}
      clearCache
      clearCookies
      initialChild={<LoadingIndicator />}
      onStateChanged={({ state }) => {
        // This state is the web view's own and hides the bloc's. The script needs the loaded
        // document's head, and each newly loaded document needs the tag again.
        if (state === 'finishLoad') void applyMobileViewPort(webView)
      }}
      appBar={bar}
    />
  )
}

interface BarButtonProps {
  label: string
  onTap: () => void
  children: ReactNode
}

const BarButton = ({ label, onTap, children }: BarButtonProps) => (
  <button
    type="button"
    aria-label={label}
    className="flex size-40 items-center justify-center"
    onClick={onTap}
  >
    {children}
  </button>
)

/**
 * Without a token, be it undefined or empty, the spread adds nothing and no Authorization header
 * is sent. A missing udid goes out as the text "null", not as an absent member.
 */
function headersOf({ authorization, udid }: Extract<WebViewScreenState, { id: 'DoneLoading' }>) {
  return {
    'X-IS-WEBVIEW': '1',
    x_zorvo_data: writeJson({ is_webview: '1', udid: String(udid ?? null) }),
    ...(authorization && { Authorization: authorization }),
  }
}

/** Pages made for larger screens would else be drawn tiny. */
async function applyMobileViewPort(webView: WebviewPlugin): Promise<void> {
  // The tag gets whole pixels: 411.4 becomes 411. Without a positive width the page is left as it
  // is.
  const width = Math.trunc(innerWidth)
  if (width <= 0) return
  await webView.evalJavascript(`javascript:
var meta = document.createElement('meta');
meta.setAttribute('name', 'viewport');
meta.setAttribute('content', 'width=${width}, user-scalable=yes');
document.getElementsByTagName('head')[0].appendChild(meta);`)
}

const ReloadIcon = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M19.5 12a7.5 7.5 0 1 1-2.2-5.3L20 9.5M20 4v5.5h-5.5" />
  </svg>
)
