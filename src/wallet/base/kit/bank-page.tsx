import { type ReactNode, useEffect, useRef, useState } from 'react'
import { WebviewPlaceholder } from '@/platform/device/webview-placeholder'
import {
  type Rect,
  type WebViewLaunch,
  type WebViewState,
  type WebViewStateChanged,
  WebviewPlugin,
} from '@/platform/device/webview-plugin'
import { channel } from '@/platform/host/host'
import { parseAddress } from '@/platform/navigation/address'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useHasOverlays } from '@/platform/navigation/overlays'
import { useClose } from '@/platform/navigation/use-route'
import { baseAddress } from '@/platform/settings/environment'
import { setting } from '@/platform/settings/setting'
import { useSignal } from '@/platform/state/use-bloc'
import { WaitingDots } from './loading-marks'
import { PageFrame } from './page-frame'
import { askUser } from './show-alert'
import './loading-marks.css'

declare module '@/platform/host/contract' {
  /** The wallet's own web view speaks as the common one does, with a word before each method. */
  interface HostCalls {
    /** As "/webview launch"; `data` is a page to show at the address, `headers` go with the first request only. */
    '/channel/tirsel.plugin webview:launch'(
      argument: Omit<WebViewLaunch, 'switches'> & {
        rect: Rect
        data?: string
        headers?: Readonly<Record<string, string>>
      },
    ): void
    '/channel/tirsel.plugin webview:show'(): void
    '/channel/tirsel.plugin webview:hide'(): void
    '/channel/tirsel.plugin webview:resize'(argument: { rect: Rect }): void
    '/channel/tirsel.plugin webview:askForQuit'(argument: { title: string; message: string }): void
    '/channel/tirsel.plugin webview:close'(): void
  }
  interface ModuleCalls {
    '/channel/tirsel.plugin webview:onDestroy'(): void
    '/channel/tirsel.plugin webview:onUrlChanged'(argument: { url: string }): void
    '/channel/tirsel.plugin webview:onState'(argument: { type: WebViewState; url: string }): void
    '/channel/tirsel.plugin webview:onHttpError'(argument: { code: string; url: string }): void
  }
}

export interface BankPageProps {
  title?: string
  url?: string
  /** A page's HTML, as a service handed it over; `url` is then its base. */
  html?: string
  /** Sent with the first request. */
  headers?: Readonly<Record<string, string>>
  /** Addresses that match this regular expression are told, not loaded. */
  stopAt?: string
  /** Asked by the phone before the page is left. */
  quit?: { title?: string; message: string }
  /** Whether an address that was loaded, or stopped at, ends it. By default those of `stopAt` do. */
  isEnd?: (url: string) => boolean
}

/** How a bank's page has ended. */
export interface BankPageEnd {
  /** The address that ended it; nothing when the buyer left. */
  url?: string | undefined
  /** They left while the page was loading its next step, and may have confirmed. */
  isAtWork: boolean
}

/**
 * Opens a page of a bank's, which the phone draws over ours, and completes with the address that ended it; with nothing
 * when the buyer left. Neither proves how the bank has decided: ask the service.
 */
export const openBankPage = async (props: BankPageProps): Promise<string | undefined> =>
  (await payOnBankPage(props)).url

/** The same where money moves. */
export const payOnBankPage = async (props: BankPageProps): Promise<BankPageEnd> =>
  (await rootNavigator.push<BankPageEnd>(<BankRoute {...props} />)) ?? { isAtWork: false }

/** For an international card's bank, which sends the buyer back to the wallet by an address of the app's. */
export const payOnCardPage = (props: Pick<BankPageProps, 'url' | 'html' | 'headers' | 'isEnd'>) =>
  payOnBankPage({
    title: 'Thanh toán thẻ quốc tế',
    stopAt: wayBack,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
    ...props,
  })

/** Addresses by which a page leads back into the app. */
export const wayBack = setting('wallet.wayBack', '^(tirsel|tirsel\\.example):')

function BankRoute(props: BankPageProps) {
  const close = useClose<BankPageEnd>()
  return <BankPage {...props} onEnd={close} />
}

interface BankPageViewProps extends BankPageProps {
  /** Told once. */
  onEnd: (end: BankPageEnd) => void
  /** Stands above the bank's page, 60 pixels high. */
  header?: ReactNode
  /** To be seen until the bank's page is. */
  children?: ReactNode
}

/** A bank's page as a part of one of ours. */
export function BankPage({
  title = 'Web',
  url = '',
  html,
  headers,
  stopAt,
  quit,
  isEnd = (address) => stopAt !== undefined && new RegExp(stopAt).test(address),
  onEnd,
  header,
  children,
}: BankPageViewProps) {
  const [webView] = useState(() => new WebviewPlugin({ native: plugin, prefix: 'webview:' }))
  useEffect(() => () => webView.dispose(), [webView])
  const [isLoading, setIsLoading] = useState(true)
  /** Since when there is a page that the buyer can confirm on. */
  const openedAt = useRef(Infinity)
  const isAtWork = useRef(false)
  /** The address at which the bank was out of order. */
  const broken = useRef<string>(null)
  const hasOverlays = useHasOverlays()

  const isOver = useRef(false)
  const end = (url?: string) => {
    if (!isOver.current) onEnd({ url, isAtWork: url === undefined && isAtWork.current })
    isOver.current = true
  }
  useSignal(webView.onDestroy, () => end())
  useSignal(webView.onStateChanged, ({ state, url }: WebViewStateChanged) => {
    setIsLoading(state === 'startLoad')
    // Nobody confirms within a moment: what loads then is a form that sends itself, for one. And only an answer of the
    // bank's ends its work: not that a load was broken off, as when the app closes the page.
    if (state === 'startLoad') isAtWork.current ||= Date.now() - openedAt.current > 3000
    else if (state === 'finishLoad' && url === broken.current) broken.current = null
    else if (state === 'finishLoad') {
      openedAt.current = Date.now()
      isAtWork.current = false
    }
    const hasArrived = state === 'finishLoad' || state === 'abortLoad'
    if (hasArrived && url !== undefined && isEnd(url)) end(url)
  })
  useSignal(webView.onHttpError, ({ code, url = '' }) => {
    if (Number(code) >= 500) broken.current = url
    // The rest of a bank's address may hold tokens.
    console.warn(`A bank's page answered ${code}: ${parseAddress(url)?.host}`)
  })

  const leave = async () => {
    if (!quit) return end()
    const { title = 'Thông báo', message } = quit
    // Nothing of ours can be seen above the bank's page, so the phone asks, and ends it.
    if (await webView.askForQuit(message, title)) return
    if (await askUser({ title, message })) end()
  }
  return (
    <PageFrame title={title} onBack={() => void leave()} isStill>
      {isLoading && (
        <div className="absolute h-4 w-full origin-left animate-[page-loading_8s_ease-out_forwards] bg-primary" />
      )}
      {header && <div className="absolute inset-x-0 top-0 z-1">{header}</div>}
      <WebviewPlaceholder
        webView={webView}
        launch={{
          url: url || (html === undefined ? '' : walletWeb()),
          ...(stopAt !== undefined && { invalidUrlRegex: stopAt }),
          switches: { ...(html !== undefined && { data: html }), ...(headers && { headers }) },
        }}
        topPadding={header ? 60 : 4}
        isShownEarly
        isHidden={hasOverlays}
      >
        <div className="flex size-full flex-col items-center justify-center gap-16 text-14">
          {children ?? <WaitingDots />}
        </div>
      </WebviewPlaceholder>
    </PageFrame>
  )
}

const plugin = channel('/channel/tirsel.plugin')

/** The wallet's own site. Pages that come as HTML belong to it, unless their address was told. */
export const walletWeb = baseAddress('addresses.walletWeb', 'https://web.{env}tirsel.example')
