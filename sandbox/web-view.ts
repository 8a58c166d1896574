import { Cubit } from '@/platform/state/cubit'

/** The web view that the phone draws over the module. */
export interface WebView {
  /** Each launch has a page of its own. */
  count: number
  url: string
  /** By name, as the page's scripts read them. */
  cookies: Readonly<Record<string, string>>
  place: { left: number; top: number; width: number; height: number }
  isShown: boolean
}

export const webView = new Cubit<WebView | undefined>(undefined)

export const changeWebView = (change: Partial<WebView>): void =>
  webView.update((shown) => shown && { ...shown, ...change })
