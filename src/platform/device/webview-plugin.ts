import { type AnyChannel, channel } from '../host/host'
import { isJsonObject, type JsonObject } from '../json/json-object'
import { isOwnPage, mayOpen, parseAddress } from '../navigation/address'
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
  /** Set once the others are cleared, before the first request. */
  cookies?: readonly WebViewCookie[]
  /** Names under which the page's script can call the module; `onHandlerCalled` tells of it. */
  javascriptHandlers?: readonly string[]
  allowFileURLs?: boolean
  /** Addresses that match aren't loaded; they come as an aborted load. */
  invalidUrlRegex?: string
  /** More of the native side's switches, by its own names. */
  switches?: Readonly<Record<string, unknown>>
}

export interface WebViewCookie {
  name: string
  value: string
  /** With a point before it, for all hosts below it. */
  domain: string
  path: string
  /** Sent over encrypted connections only. */
  isSecure: boolean
}

export interface HandlerCall {
  handler: string
  arguments: readonly unknown[]
}

declare module '../host/contract' {
  interface HostCalls {
    /**
     * Draws a page over a part of the module's, hidden until "show"; when the module is closed, the page goes with it.
     * Other keys are the web view's own switches.
     */
    '/webview launch'(argument: Omit<WebViewLaunch, 'switches'> & { rect: Rect }): void
    '/webview show'(): void
    '/webview hide'(): void
    '/webview resize'(argument: { rect: Rect }): void
    '/webview reload'(): void
    '/webview back'(): void
    /** Runs script in the page; answers its result as text. */
    '/webview eval'(argument: { code: string }): string | null
    /** Asks whether to leave the page, and takes the web view away when the buyer agrees. */
    '/webview askForQuit'(argument: { title: string; message: string }): void
    '/webview close'(): void
  }
  interface ModuleCalls {
    '/webview onDestroy'(): void
    '/webview onUrlChanged'(argument: { url: string }): void
    '/webview onState'(argument: { type: WebViewState; url: string }): void
    '/webview onScrollXChanged'(argument: { xDirection: number }): void
    '/webview onScrollYChanged'(argument: { yDirection: number }): void
    '/webview onHttpError'(argument: { code: string; url: string }): void
    '/webview onUrlOverridden'(argument: { url: string }): void
    '/webview onSchemeMatched'(argument: { url: string }): void
    '/webview onTitleChanged'(argument: { title: string }): void
    /** A page's script has called a handler; the origin is that of the frame that called. */
    '/webview onHandlerCalled'(argument: { handler: string; arguments: unknown[]; origin: string }): void
  }
}

const own = channel('/webview')

/** Who has opened the web view of a channel last: it is theirs alone. */
const holders = new WeakMap<AnyChannel, WebviewPlugin>()

/**
 * The web view that the native app draws over the module: for pages that refuse to stand in a frame, such as those
 * of banks. There is one at a time, and whoever launches it takes it from the one before; who opens it disposes it.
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
  /** A page's script has called a handler. Only the firm's own pages are heard, whatever the web view has come to. */
  readonly onHandlerCalled = new Signal<HandlerCall>()
  readonly #native: AnyChannel
  readonly #prefix: string
  readonly #call: (method: string, argument?: unknown) => Promise<unknown>
  readonly #stops: readonly (() => void)[]
  #isLaunched = false

  /** Other native web views speak the same way on a channel of their own, with a word before each method. */
  constructor({ native = own, prefix = '' }: { native?: AnyChannel; prefix?: string } = {}) {
    this.#native = native
    this.#prefix = prefix
    this.#call = async (method, argument) => {
      if (!this.isOpen) return undefined
      const answer = await native.call(prefix + method, argument)
      return answer.ok ? answer.value : undefined
    }
    const events: Record<string, (event: JsonObject) => void> = {
      // What this side closes itself is no news.
      onDestroy: () => {
        if (!this.#isLaunched) return
        this.#release()
        this.onDestroy.send()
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
      // The native side tells the origin of the frame that called: the page itself could claim any.
      onHandlerCalled: ({ handler, arguments: given, origin }) => {
        const caller = parseAddress(String(origin))
        if (typeof handler !== 'string' || !caller || !isOwnPage(caller)) return
        this.onHandlerCalled.send({ handler, arguments: Array.isArray(given) ? given : [] })
      },
    }
    this.#stops = Object.entries(events).map(([name, hear]) =>
      native.listen(prefix + name, (event) => {
        if (this.isOpen) hear(isJsonObject(event) ? event : {})
      }),
    )
  }

  /** False once another one has been launched. */
  get isOpen(): boolean {
    return holders.get(this.#native) === this
  }

  /** Opens a page in a part of the screen, hidden until `show`. */
  async launch({ switches, ...page }: WebViewLaunch, rect: Rect): Promise<void> {
    holders.set(this.#native, this)
    this.#isLaunched = false
    // Another page, or the module before it was loaded anew, may have left one open.
    await this.#call('close')
    if (!this.isOpen) return
    this.#isLaunched = true
    const url = mayOpen(page.url) ? page.url : 'about:blank'
    await this.#call('launch', { ...usual, ...page, url, ...switches, rect })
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

  /**
   * Lets the native side ask whether to leave the page; it destroys the web view when the user agrees. False when there
   * is nobody to ask.
   */
  async askForQuit(message: string, title: string): Promise<boolean> {
    return this.isOpen && (await this.#native.call(`${this.#prefix}askForQuit`, { title, message })).ok
  }

  async close(): Promise<void> {
    const isClosed = this.#call('close')
    this.#release()
    await isClosed
  }

  /** Hears no more of the native side. */
  dispose(): void {
    for (const stop of this.#stops) stop()
  }

  #release(): void {
    this.#isLaunched = false
    if (this.isOpen) holders.delete(this.#native)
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
