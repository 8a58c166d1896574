import { type ReactNode, use, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { rootNavigator } from '../navigation/navigator'
import { RouteContext } from '../navigation/route-context'
import { useBloc } from '../state/use-bloc'
import { debounced } from '../time/debounce'
import type { Rect, WebViewLaunch, WebviewPlugin } from './webview-plugin'

interface WebviewPlaceholderProps {
  /** The page's own; it is closed when the placeholder goes. */
  webView: WebviewPlugin
  /** Read once, when the place has its size. */
  launch: WebViewLaunch
  /** Shows the page while it still loads. */
  isShownEarly?: boolean
  /** Takes the web view away, so that something else can be seen in its place. */
  isHidden?: boolean
  /** Left free above the web view. */
  topPadding?: number
  /** To be seen until the page is shown. */
  children?: ReactNode
}

/**
 * Keeps a part of the page free and has the native web view lie over it. As that covers everything, it is hidden
 * while a dialog, a sheet or another page lies above this one.
 */
export function WebviewPlaceholder({
  webView,
  launch,
  isShownEarly = false,
  isHidden = false,
  topPadding = 0,
  children,
}: WebviewPlaceholderProps) {
  const place = useRef<HTMLDivElement>(null)
  const first = useRef({ launch, topPadding, shownFrom: isShownEarly ? 'startLoad' : 'finishLoad' })
  const rect = useRef<Rect>(undefined)
  const [isReady, setIsReady] = useState(false)
  const context = use(RouteContext)
  const isCovered = useBloc(context?.navigator ?? rootNavigator, {
    select: (stack) => context !== undefined && stack.at(-1) !== context.route,
  })

  useLayoutEffect(() => {
    const element = place.current
    if (!element) return
    const { launch, topPadding, shownFrom } = first.current
    const stopStates = webView.onStateChanged.listen(({ state }) => {
      if (state === shownFrom) setIsReady(true)
    })

    const resize = debounced((rect: Rect) => void webView.resize(rect), 250)
    const measure = () => {
      const last = rect.current
      const next = rectOf(element, topPadding)
      if (last && sides.every((side) => last[side] === next[side])) return
      rect.current = next
      if (last) resize(next)
      else void webView.launch(launch, next)
    }
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    addEventListener('resize', measure)
    return () => {
      observer.disconnect()
      removeEventListener('resize', measure)
      resize.cancel()
      stopStates()
      void webView.close()
    }
  }, [webView])

  const isShown = isReady && !isCovered && !isHidden
  useEffect(() => {
    if (!isReady) return
    void (isShown ? webView.show() : webView.hide())
  }, [webView, isReady, isShown])

  useEffect(() => {
    if (isCovered || !rect.current || webView.isOpen) return
    // A page that lay above this one had a web page of its own.
    setIsReady(false)
    void webView.launch(first.current.launch, rect.current)
  }, [webView, isCovered])

  return (
    <div ref={place} className="relative size-full overflow-hidden">
      {(!isReady || isHidden) && children}
    </div>
  )
}

const sides = ['left', 'top', 'width', 'height'] as const

/** Where an element lies once its page has come to rest: pages slide in. */
function rectOf(element: HTMLElement, topPadding: number): Rect {
  const { offsetWidth: width, offsetHeight: height } = element
  let [left, top] = [0, topPadding]
  for (let at: Element | null = element; at instanceof HTMLElement; at = at.offsetParent) {
    left += at.offsetLeft - (at.offsetParent?.scrollLeft ?? 0)
    top += at.offsetTop - (at.offsetParent?.scrollTop ?? 0)
  }
  return { left, top, width, height: height - topPadding }
}
