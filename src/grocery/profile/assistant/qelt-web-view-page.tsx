/*
 * Fetches a game's address and headers from the link, then runs the game in a web view that fills
 * the page. Until the answer is there a spinner stands in its place, and a failure offers another
 * try. The running game sends messages through a named handler; they arrive on the host's webview
 * channel, are matched against the game's origin, and can close the page or open a link.
 */
import { useCallback, useEffect, useState } from 'react'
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

/** A partner's game on the whole screen, which ends when the game says so. */
export default function QeltWebViewPage({ deeplink }: { deeplink: string }) {
  const close = useClose()
  // One value holds all three stages: an object is the game itself, the two words are what to show
  // without one.
  const [game, setGame] = useState<QeltWebViewDataEntity | 'loading' | 'failed'>('loading')
  const load = useCallback(async () => {
    // A retry goes back to the spinner before it asks again.
    setGame('loading')
    setGame((await fetchGame(deeplink)) ?? 'failed')
  }, [deeplink])
  // load changes with the deeplink, so another link fetches another game.
  useEffect(() => void load(), [load])
  // Answers true without closing anything. The page closes through the bar's button before the
  // game is there, and through the game's `goBack` message afterwards.
  useBackHandler(() => true)

  if (typeof game === 'object') return <Game game={game} leave={close} />
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="" onBack={() => close()} showBottomBorder />
      {game === 'failed' ? (
        <LoadingFailed image="img_chi1" onRetry={() => void load()} />
      ) : (
        <div className="flex grow items-center justify-center">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

const QeltWebViewDataEntity = record({
  deeplink: text(),
  /** What the game's server wants to be told with the first request. */
  headers: object(),
})
type QeltWebViewDataEntity = Of<typeof QeltWebViewDataEntity>

/** The question carries the buyer's token: only the firm's own servers get it. */
async function fetchGame(link: string): Promise<QeltWebViewDataEntity | undefined> {
  if (!isOwnWebPage(link)) return undefined
  const answer = await groceryClient.get('', { base: link, as: QeltWebViewDataEntity })
  // A failed request, an address that can't be parsed and one such as `intent:…` all end as
  // undefined, which the page shows as failed. Both `http:` and `https:` pass.
  return answer.ok && parseAddress(answer.value.deeplink)?.protocol.startsWith('http')
    ? answer.value
    : undefined
}

function Game({ game, leave }: { game: QeltWebViewDataEntity; leave: () => void }) {
  // Made in the state's initialiser, so every render works with the same web view, which the
  // effect below disposes of on unmounting.
  const [webView] = useState(() => new WebviewPlugin())
  useEffect(() => () => webView.dispose(), [webView])
  useEffect(() => {
    const { origin } = new URL(game.deeplink)
    // The web view itself hears the firm's own pages only. This one may end itself and open links, no more.
    return channel('/webview').listen('onHandlerCalled', (call) => {
      // The origin must be exactly that of the game's address: if the web view has moved on to
      // another site, that site's calls go unanswered.
      if (!webView.isOpen || !isJsonObject(call) || call.handler !== handler || call.origin !== origin) return
      answerGame(Array.isArray(call.arguments) ? call.arguments[0] : undefined, leave)
    })
  }, [webView, game, leave])

  // Values that aren't strings are left out: of `{ "a": "x", "b": 1 }` only `a` is sent.
  const headers = Object.entries(game.headers).filter(
    (header): header is [string, string] => typeof header[1] === 'string',
  )
  return (
    <main className="flex size-full flex-col bg-white">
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
    </main>
  )
}

/**
 * The launch registers this name and the listener compares calls with it, so both must use the
 * same one.
 */
const handler = 'ReactNativeWebView'

/** Does what the game asks for, in JSON: `{ "name": "openUrl", "body": "…" }`. */
function answerGame(message: unknown, leave: () => void): void {
  // Anything but a string holding a JSON object is ignored.
  const asked = typeof message === 'string' ? tryParseJson(message) : undefined
  if (!isJsonObject(asked)) return
  const link = readText(asked.body)
  if (asked.name === 'goBack') leave()
  if (asked.name !== 'openUrl' || link === '') return
  // A link to one of the firm's own pages leads to the home, not to the link itself; other links
  // are launched outside.
  if (isOwnWebPage(link)) openPageAlone('ogHomeV2')
  else void launchUrl(link)
}
