import { type ReactNode, useEffect, useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { launchUrl } from '@/platform/device/launch-url'
import { WebviewPlaceholder } from '@/platform/device/webview-placeholder'
import { WebviewPlugin } from '@/platform/device/webview-plugin'
import { useHasOverlays } from '@/platform/navigation/overlays'
import { useSignal } from '@/platform/state/use-bloc'
import { helpAddress, isForPhone } from './help-link'

interface HelpViewProps {
  link: string
  onTitle?: (title: string) => void
  /** Gets what the page leads to. Without it, that takes the page's place. */
  onFollow?: (link: string) => void
}

/**
 * A page of the help centre. The native web view can't ask whether it may go somewhere, so it refuses every other
 * address and tells of it, and what may be opened is loaded from here.
 */
export function HelpView({ link, ...props }: HelpViewProps) {
  const [shown, setShown] = useState({ link, tries: 0 })
  const address = helpAddress(shown.link)
  if (!address) return <Sorry>Địa chỉ trang web không hợp lệ</Sorry>
  return (
    <LoadedPage
      key={`${address} ${shown.tries}`}
      address={address}
      onMoved={(link) => setShown({ link, tries: 0 })}
      onRetry={() => setShown(({ link, tries }) => ({ link, tries: tries + 1 }))}
      {...props}
    />
  )
}

interface LoadedPageProps extends Omit<HelpViewProps, 'link'> {
  address: string
  onMoved: (link: string) => void
  onRetry: () => void
}

function LoadedPage({ address, onTitle, onFollow, onMoved, onRetry }: LoadedPageProps) {
  const [webView] = useState(() => new WebviewPlugin())
  useEffect(() => () => webView.dispose(), [webView])
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')
  // The native web view would lie over a spinner or a message.
  const hasOverlays = useHasOverlays()
  useSignal(webView.onTitleChanged, (title) => onTitle?.(title))
  useSignal(webView.onHttpError, () => setState('failed'))
  useSignal(webView.onStateChanged, ({ state: event, url }) => {
    if (event === 'finishLoad') setState((state) => (state === 'failed' ? state : 'loaded'))
    if (event !== 'abortLoad' || !url) return
    if (url === address) setState('failed')
    else if (isForPhone(url)) void launchUrl(url)
    // Before a page stands, its server has sent the web view on to another.
    else if (state !== 'loaded') onMoved(url)
    else if (onFollow) onFollow(url)
    // Links to other sites lead nowhere: the page may hold what the buyer has typed.
    else if (helpAddress(url)) onMoved(url)
  })

  return (
    <WebviewPlaceholder
      webView={webView}
      launch={{ url: address, invalidUrlRegex: `^(?!${escaped(address)}$)` }}
      isHidden={state === 'failed' || hasOverlays}
    >
      {state === 'failed' ? (
        <ErrorLoadingPage
          message={'Không tải được trang web\nHãy kiểm tra lại mạng internet và thử lại sau!'}
          onRetry={onRetry}
        />
      ) : (
        !hasOverlays && <CentredSpinner />
      )}
    </WebviewPlaceholder>
  )
}

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

const Sorry = ({ children }: { children: ReactNode }) => (
  <p role="alert" className="px-16 pt-[20vh] text-center text-14 text-body">
    {children}
  </p>
)
