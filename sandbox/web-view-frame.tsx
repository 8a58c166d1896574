import type { ModuleCalls } from '@/platform/host/contract'
import { useBloc } from '@/platform/state/use-bloc'
import { callModule } from './module-frame'
import { webPage } from './web-page'
import { changeWebView, pageEnds, type WebView, webView } from './web-view'

/** The web view, with a page of the sandbox's own in place of the one on the net. */
export function WebViewFrame() {
  const shown = useBloc(webView)
  if (!shown) return null
  const { count, url, place, isShown, question } = shown
  return (
    <>
      <iframe
        key={`${count} ${url}`}
        title="Web view"
        srcDoc={webPage(shown)}
        className={`absolute bg-white ${isShown ? '' : 'invisible'}`}
        style={place}
        onLoad={({ currentTarget }) => connect(currentTarget, shown)}
      />
      {question && <Question {...question} onQuit={() => quit(shown)} />}
    </>
  )
}

interface QuestionProps {
  title: string
  message: string
  onQuit: () => void
}

/** The phone's own question stands above everything, the web view included. */
const Question = ({ title, message, onQuit }: QuestionProps) => (
  <div role="alertdialog" className="absolute inset-0 grid place-items-center bg-black/54">
    <div className="w-280 rounded-12 bg-white p-16 text-center">
      <p className="font-bold text-16">{title}</p>
      <p className="my-12 text-14">{message}</p>
      <div className="flex justify-around font-medium text-info">
        <button type="button" className="p-8" onClick={() => changeWebView({ question: undefined })}>
          Ở lại
        </button>
        <button type="button" className="p-8" onClick={onQuit}>
          Thoát
        </button>
      </div>
    </div>
  </div>
)

function quit(shown: WebView): void {
  webView.update(undefined)
  tell(shown, 'onDestroy')
}

/** Does for a loaded page what the native app does for it. */
function connect({ contentWindow, contentDocument }: HTMLIFrameElement, shown: WebView): void {
  if (!contentWindow || !contentDocument) return
  const { url } = shown
  const { origin } = new URL(url)
  Object.assign(contentWindow, {
    callHandler: (handler: string, ...given: unknown[]) =>
      callModule('/webview onHandlerCalled', { handler, arguments: given, origin }),
    goTo: (next: string) => goTo(shown, next),
  })
  tell(shown, 'onState', { type: 'startLoad', url })
  tell(shown, 'onTitleChanged', { title: contentDocument.title })
  tell(shown, 'onState', { type: 'finishLoad', url })
}

function goTo(shown: WebView, url: string): void {
  tell(shown, 'onUrlChanged', { url })
  if (shown.invalidUrl?.test(url)) {
    pageEnds.add(url)
    tell(shown, 'onState', { type: 'abortLoad', url })
  } else changeWebView({ url, earlier: [...shown.earlier, shown.url] })
}

/** Tells the module what happens in its web view, on the channel that it came by. */
function tell({ channel }: WebView, event: string, argument?: object): void {
  const method = channel === '/webview' ? event : `webview:${event}`
  callModule(`${channel} ${method}` as keyof ModuleCalls, argument as never)
}
