/*
 * Answers two channels that drive one shared web view. `answersOn` builds the common answers for
 * each; the second channel has them under a `webview:` prefix, while reload, back and eval belong
 * to `/webview` alone. A launch replaces the whole state and notes its channel, and the other
 * calls change parts of it until `close` empties it.
 */
import type { WebViewLaunch } from '@/platform/device/webview-plugin'
import type { HostAnswers } from '@/platform/host/contract'
import { changeWebView, type WebView, webView } from '../web-view'

/**
 * Shared by launches and reloads, so each gets a new number even when the url stays the same.
 */
let count = 0

/** The web view over the module; `sandbox/web-view-frame.tsx` draws it and tells the module what happens in it. */
export default {
  '/webview': {
    ...answersOn('/webview'),
    reload: () => changeWebView({ count: ++count }),
    back: () => webView.update(earlierPage),
    eval: ({ code }) => runInPage(code),
  },
  '/channel/tirsel.plugin': Object.fromEntries(
    Object.entries(answersOn('/channel/tirsel.plugin')).map(([method, answer]) => [
      `webview:${method}`,
      answer,
    ]),
  ),
} satisfies HostAnswers

function answersOn(channel: WebView['channel']) {
  return {
    // A form's action found in `data` wins over `url`. The view starts hidden until `show`, and of
    // two cookies with one name the later stays.
    launch: ({
      url,
      data = '',
      cookies = [],
      invalidUrlRegex,
      rect,
    }: Omit<WebViewLaunch, 'switches'> & { rect: WebView['place']; data?: string }) =>
      webView.update({
        count: ++count,
        channel,
        // Pages that are handed over send their form on at once.
        url: /<form[^>]* action="([^"]+)"/.exec(data)?.[1] || url || 'about:blank',
        earlier: [],
        cookies: Object.fromEntries(cookies.map(({ name, value }) => [name, value])),
        place: rect,
        isShown: false,
        invalidUrl: invalidUrlRegex ? new RegExp(invalidUrlRegex) : undefined,
      }),
    show: () => changeWebView({ isShown: true }),
    hide: () => changeWebView({ isShown: false }),
    resize: ({ rect }: { rect: WebView['place'] }) => changeWebView({ place: rect }),
    askForQuit: (question: WebView['question']) => changeWebView({ question }),
    close: () => webView.update(undefined),
  }
}

/**
 * With `earlier` [a, b] behind c, this shows b and leaves [a]. With none left, the state comes
 * back unchanged.
 */
function earlierPage(shown: WebView | undefined): WebView | undefined {
  const url = shown?.earlier.at(-1)
  return shown && url !== undefined ? { ...shown, url, earlier: shown.earlier.slice(0, -1) } : shown
}

/**
 * Adding the script element runs the code in the page. The answer is null either way: what the
 * code yields isn't passed on, and without a reachable document nothing runs.
 */
function runInPage(code: string): null {
  const page = document.querySelector<HTMLIFrameElement>('iframe[title="Web view"]')?.contentDocument
  const script = page?.createElement('script')
  if (!script) return null
  script.textContent = code
  page?.head.append(script)
  return null
}
