import { readList, readMap, readReal, readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'
import type { HostAnswers } from '../host-port'
import { changeWebView, webView } from '../web-view'

let count = 0

/** The web view over the module; `sandbox/web-view-frame.tsx` draws it and tells the module what happens in it. */
export default {
  [setting('channels.webView', '/webview')]: {
    launch: (argument: unknown) => {
      const { url, cookies, rect } = readMap(argument)
      webView.update({
        count: ++count,
        url: readText(url),
        cookies: Object.fromEntries(
          readList(cookies).map((cookie) => {
            const { name, value } = readMap(cookie)
            return [readText(name), readText(value)]
          }),
        ),
        place: placeOf(rect),
        isShown: false,
      })
    },
    show: () => changeWebView({ isShown: true }),
    hide: () => changeWebView({ isShown: false }),
    resize: (argument: unknown) => changeWebView({ place: placeOf(readMap(argument).rect) }),
    reload: () => changeWebView({ count: ++count }),
    back: null,
    eval: (argument: unknown) => runInPage(readText(readMap(argument).code)),
    close: () => webView.update(undefined),
  },
} satisfies HostAnswers

function placeOf(rect: unknown) {
  const { left, top, width, height } = readMap(rect)
  return { left: readReal(left), top: readReal(top), width: readReal(width), height: readReal(height) }
}

function runInPage(code: string): void {
  const page = document.querySelector<HTMLIFrameElement>('iframe[title="Web view"]')?.contentDocument
  const script = page?.createElement('script')
  if (!script) return
  script.textContent = code
  page?.head.append(script)
}
