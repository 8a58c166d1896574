import { useCallback, useEffect, useRef, useState } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { isOwnWebPage } from '@/grocery/base/links/grocery-link'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { launchUrl } from '@/platform/device/launch-url'
import { WebviewPlaceholder } from '@/platform/device/webview-placeholder'
import { WebviewPlugin } from '@/platform/device/webview-plugin'
import { channel } from '@/platform/host/host'
import { object, text } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useSignal } from '@/platform/state/use-bloc'

/** A partner's game on the whole screen, which ends when the game says so. */
export default function QeltWebViewPage({ deeplink }: { deeplink: string }) {
  const close = useClose()
  const [game, setGame] = useState<QeltWebViewData | 'loading' | 'failed'>('loading')
  const load = useCallback(async () => {
    setGame('loading')
    setGame((await fetchGame(deeplink)) ?? 'failed')
  }, [deeplink])
  useEffect(() => void load(), [load])
  const [isRunning, setIsRunning] = useState(false)
  useBackHandler(() => isRunning)

  return (
    <main className="flex size-full flex-col bg-white">
      {!isRunning && <PageBar title="" showBottomBorder />}
      <div className="min-h-0 grow">
        {game === 'loading' && <CentredSpinner />}
        {game === 'failed' && <LoadingFailed image="img_chi1" onRetry={() => void load()} />}
        {typeof game === 'object' && <Game game={game} leave={close} onRunning={() => setIsRunning(true)} />}
      </div>
    </main>
  )
}

const QeltWebViewData = record({
  deeplink: text(),
  /** What the game's server wants to be told with the first request. */
  headers: object(),
})
type QeltWebViewData = Of<typeof QeltWebViewData>

/** The question carries the buyer's token: only the firm's own servers get it. */
async function fetchGame(link: string): Promise<QeltWebViewData | undefined> {
  if (!isOwnWebPage(link)) return undefined
  const answer = await groceryClient.get('', { base: link, as: QeltWebViewData })
  return answer.ok && parseAddress(answer.value.deeplink)?.protocol.startsWith('http')
    ? answer.value
    : undefined
}

interface GameProps {
  game: QeltWebViewData
  leave: () => void
  /** The game has loaded, and offers a way out itself. */
  onRunning: () => void
}

function Game({ game, leave, onRunning }: GameProps) {
  const [webView] = useState(() => new WebviewPlugin())
  useEffect(() => () => webView.dispose(), [webView])
  const loading = useRef<{ url: string | undefined; hasFailed: boolean }>(undefined)
  useSignal(webView.onStateChanged, ({ state, url }) => {
    if (state === 'startLoad') loading.current = { url, hasFailed: false }
    // What couldn't be loaded ends with a page of the web view's own.
    if (state === 'finishLoad' && !loading.current?.hasFailed) onRunning()
  })
  useSignal(webView.onHttpError, ({ url }) => {
    // Pictures and scripts may be missing.
    if (loading.current && (!url || url === loading.current.url)) loading.current.hasFailed = true
  })
  useEffect(() => {
    const { origin } = new URL(game.deeplink)
    // The web view itself hears the firm's own pages only. This one may end itself and open links, no more.
    return channel('/webview').listen('onHandlerCalled', (call) => {
      if (!webView.isOpen || !isJsonObject(call) || call.handler !== handler || call.origin !== origin) return
      answerGame(Array.isArray(call.arguments) ? call.arguments[0] : undefined, leave)
    })
  }, [webView, game, leave])

  const headers = Object.entries(game.headers).filter(
    (header): header is [string, string] => typeof header[1] === 'string',
  )
  return (
    <WebviewPlaceholder
      webView={webView}
      launch={{
        url: game.deeplink,
        allRequestHeaders: Object.fromEntries(headers),
        javascriptHandlers: [handler],
      }}
      isShownEarly
    >
      <CentredSpinner />
    </WebviewPlaceholder>
  )
}

const handler = 'ReactNativeWebView'

/** Does what the game asks for, in JSON: `{ "name": "openUrl", "body": "…" }`. */
function answerGame(message: unknown, leave: () => void): void {
  const asked = typeof message === 'string' ? tryParseJson(message) : undefined
  if (!isJsonObject(asked)) return
  const link = readText(asked.body)
  if (asked.name === 'goBack') leave()
  if (asked.name !== 'openUrl' || link === '') return
  if (isOwnWebPage(link)) openPageAlone('ogHomeV2')
  else void launchUrl(link)
}
