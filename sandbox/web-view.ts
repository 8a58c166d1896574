import { Cubit } from '@/platform/state/cubit'

/** The web view that the phone draws over the module. */
export interface WebView {
  /** Each launch has a page of its own. */
  count: number
  /** Who launched it hears of it: the wallet has a channel of its own for that. */
  channel: '/webview' | '/channel/tirsel.plugin'
  url: string
  /** The pages to go back to, the last one at the end. */
  earlier: readonly string[]
  /** By name, as the page's scripts read them. */
  cookies: Readonly<Record<string, string>>
  place: { left: number; top: number; width: number; height: number }
  isShown: boolean
  /** Addresses that it tells of, but doesn't load. */
  invalidUrl?: RegExp | undefined
  /** The phone asks whether to leave the page. */
  question?: { title: string; message: string } | undefined
}

/** The addresses that its pages have ended with. */
export const pageEnds = new Set<string>()

export const webView = new Cubit<WebView | undefined>(undefined)

export const changeWebView = (change: Partial<WebView>): void =>
  webView.update((shown) => shown && { ...shown, ...change })
