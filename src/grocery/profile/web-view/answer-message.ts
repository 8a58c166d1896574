/*
 * Turns a message from a web page into one of four actions: leaving, sharing, or passing a link to
 * `goToUrl` or `launchUrl`. What isn't JSON text of an object is dropped silently, as is an
 * unknown type. Sharing alone reports back, by running a script in the page once the link has been
 * dealt with.
 */
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { share } from '@/grocery/base/share/share'
import { SharingMethod } from '@/grocery/base/share/sharing-method'
import { showShareBottomSheet } from '@/grocery/base/share/show-share-bottom-sheet'
import { launchUrl } from '@/platform/device/launch-url'
import type { WebviewPlugin } from '@/platform/device/webview-plugin'
import { list, text } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { record } from '@/platform/json/record'

interface Asking {
  webView: WebviewPlugin
  /** Closes the page. */
  leave: () => void
}

/** Does what a web page asks for, in JSON: `{ "type": "onOpenDeepLink", "payload": { "deep_link": "…" } }`. */
export function answerMessage(message: unknown, { webView, leave }: Asking): void {
  const given = typeof message === 'string' ? tryParseJson(message) : undefined
  if (!isJsonObject(given)) return
  // A missing or null payload counts as an empty object, so `onCloseWebview` needs none. A payload
  // of another kind, such as a text, stops the whole message.
  const payload = given.payload ?? {}
  if (!isJsonObject(payload)) return
  const { type } = given
  if (type === 'onCloseWebview') leave()
  if (type === 'onShare') void shareFor(webView, payload)
  if (type === 'onOpenDeepLink') void goToUrl(readText(payload.deep_link))
  if (type === 'onOpenExternalApp') void launchUrl(readText(payload.deep_link))
}

const ShareRequest = record({
  methods: list(SharingMethod, 'sharing_methods'),
  image: text(),
  title: text(),
  link: text('share_link'),
})

async function shareFor(webView: WebviewPlugin, payload: JsonObject): Promise<void> {
  // The link is kept out of what the sheet gets; it is needed only once a method is chosen.
  const { link, ...content } = ShareRequest.read(payload)
  const method = await showShareBottomSheet(content)
  // Without a chosen method the page gets no callback at all.
  if (!method) return
  const result = await share(link, method.type)
  await webView.evalJavascript(getShareCallBackJavascript(method.type, result))
}

/** Tells the page what became of its link. */
const getShareCallBackJavascript = (type: number, result = '') => `window.onWebviewCallback({
   type: 'shareResult',
   data: {'type' : '${type}', 'result': '${escaped(result)}'}
})
`

/** A text as it stands between single quotes in a script. */
const escaped = (text: string) => JSON.stringify(text).slice(1, -1).replaceAll("'", "\\'")
