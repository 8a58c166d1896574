import { type Channel, channel } from '../host/host'
import { isJsonObject, type JsonObject } from '../json/json-object'
import { setting } from '../settings/setting'
import { Signal } from '../state/signal'

export type WebViewState = 'shouldStart' | 'startLoad' | 'finishLoad' | 'abortLoad'

export interface WebViewStateChanged {
  /** Undefined for a state that this version doesn't know. */
  state: WebViewState | undefined
  url: string | undefined
}

/** A part of the module's screen, in its pixels. */
export interface Rect {
  left: number
  top: number
  width: number
  height: number
}

/** How a page is opened: its address, and what differs from the usual ways. */
export interface WebViewLaunch {
  url: string
  allRequestHeaders?: Readonly<Record<string, string>>
  clearCache?: boolean
  clearCookies?: boolean
  allowFileURLs?: boolean
  /** Addresses that match aren't loaded; they come as an aborted load. */
  invalidUrlRegex?: string
  /** More of the native side's switches, by its own names. */
  switches?: Readonly<Record<string, unknown>>
}

const own = channel(setting('channels.webView', '/webview'))

/**
 * The web view that the native app draws over the module: for pages that refuse to stand in a frame, such as those
 * of banks. There is one at a time; who opens it disposes it.
 */
export class WebviewPlugin {
  readonly onDestroy = new Signal()
  readonly onUrlChanged = new Signal<string | undefined>()
  readonly onStateChanged = new Signal<WebViewStateChanged>()
  readonly onScrollXChanged = new Signal<number | undefined>()
  readonly onScrollYChanged = new Signal<number | undefined>()
  readonly onHttpError = new Signal<{ code: string; url: string | undefined }>()
  readonly onUrlOverridden = new Signal<string | undefined>()
  readonly onSchemeMatched = new Signal<string | undefined>()
  readonly onTitleChanged = new Signal<string>()
  readonly #call: (method: string, argument?: unknown) => Promise<unknown>
  readonly #stops: readonly (() => void)[]
  #isOpen = false

  /** Other native web views speak the same way on a channel of their own, with a word before each method. */
  constructor({ native = own, prefix = '' }: { native?: Channel; prefix?: string } = {}) {
    this.#call = async (method, argument) => {
      const answer = await native.call(prefix + method, argument)
      return answer.ok ? answer.value : undefined
    }
    const events: Record<string, (event: JsonObject) => void> = {
      // What this side closes itself is no news.
      onDestroy: () => {
        if (this.#isOpen) this.onDestroy.send()
        this.#isOpen = false
      },
      onUrlChanged: ({ url }) => this.onUrlChanged.send(textOf(url)),
      onState: ({ type, url }) =>
        this.onStateChanged.send({ state: states.find((state) => state === type), url: textOf(url) }),
      onScrollXChanged: ({ xDirection }) => this.onScrollXChanged.send(numberOf(xDirection)),
      onScrollYChanged: ({ yDirection }) => this.onScrollYChanged.send(numberOf(yDirection)),
      onHttpError: ({ code, url }) => this.onHttpError.send({ code: String(code ?? ''), url: textOf(url) }),
      onUrlOverridden: ({ url }) => this.onUrlOverridden.send(textOf(url)),
      onSchemeMatched: ({ url }) => this.onSchemeMatched.send(textOf(url)),
      onTitleChanged: ({ title }) => {
        if (typeof title === 'string') this.onTitleChanged.send(title)
      },
    }
    this.#stops = Object.entries(events).map(([name, hear]) =>
      native.listen(prefix + name, (event) => hear(isJsonObject(event) ? event : {})),
    )
  }

  /** Opens a page in a part of the screen, hidden until `show`. */
  async launch({ switches, ...page }: WebViewLaunch, rect: Rect): Promise<void> {
    this.#isOpen = true
    await this.#call('launch', { ...usual, ...page, ...switches, rect })
  }

  async show(): Promise<void> {
    await this.#call('show')
  }

  async hide(): Promise<void> {
    await this.#call('hide')
  }

  async resize(rect: Rect): Promise<void> {
    await this.#call('resize', { rect })
  }

  async reload(): Promise<void> {
    await this.#call('reload')
  }

  async goBack(): Promise<void> {
    await this.#call('back')
  }

  /** Runs script in the page; answers its result as text. */
  async evalJavascript(code: string): Promise<string | undefined> {
    return textOf(await this.#call('eval', { code }))
  }

  /** Lets the native side ask whether to leave the page; it destroys the web view when the user agrees. */
  async askForQuit(message: string, title: string): Promise<void> {
    await this.#call('askForQuit', { title, message })
  }

  async close(): Promise<void> {
    this.#isOpen = false
    await this.#call('close')
  }

  /** Hears no more of the native side. */
  dispose(): void {
    for (const stop of this.#stops) stop()
  }
}

const usual = {
  url: '',
  withJavascript: true,
  clearCache: false,
  hidden: true,
  clearCookies: false,
  enableAppScheme: true,
  userAgent: null,
  withZoom: true,
  withLocalStorage: true,
  withLocalUrl: false,
  scrollBar: true,
  supportMultipleWindows: false,
  appCacheEnabled: true,
  allowFileURLs: false,
  useWideViewPort: true,
  invalidUrlRegex: null,
  geolocationEnabled: false,
  html: null,
  autoLoadImage: true,
  cacheMaxSize: null,
  allowFileAccess: true,
  defaultTextEncodingName: null,
}

const states: readonly WebViewState[] = ['shouldStart', 'startLoad', 'finishLoad', 'abortLoad']

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)
const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined)
