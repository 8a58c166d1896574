import type { HostAnswers } from '@/platform/host/contract'
import { changeWebView, webView } from '../web-view'

let count = 0

/** The web view over the module; `sandbox/web-view-frame.tsx` draws it and tells the module what happens in it. */
export default {
  '/webview': {
    launch: ({ url, cookies = [], rect }) =>
      webView.update({
        count: ++count,
        url,
        cookies: Object.fromEntries(cookies.map(({ name, value }) => [name, value])),
        place: rect,
        isShown: false,
      }),
    show: () => changeWebView({ isShown: true }),
    hide: () => changeWebView({ isShown: false }),
    resize: ({ rect }) => changeWebView({ place: rect }),
    reload: () => changeWebView({ count: ++count }),
    back: null,
    eval: ({ code }) => runInPage(code),
    close: () => webView.update(undefined),
  },
} satisfies HostAnswers

function runInPage(code: string): null {
  const page = document.querySelector<HTMLIFrameElement>('iframe[title="Web view"]')?.contentDocument
  const script = page?.createElement('script')
  if (!script) return null
  script.textContent = code
  page?.head.append(script)
  return null
}
