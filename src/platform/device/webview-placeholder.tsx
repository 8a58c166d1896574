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
  /** Takes the web view away, so that something else can be seen in its place. */
  isHidden?: boolean
  /** Left free above the web view. */
  topPadding?: number
  /** To be seen until the page has loaded. */
  children?: ReactNode
}

/**
 * Keeps a part of the page free and has the native web view lie over it. As that covers everything, it is hidden
 * while a dialog, a sheet or another page lies above this one.
 */
export function WebviewPlaceholder({
  webView,
  launch,
  isHidden = false,
  topPadding = 0,
  children,
}: WebviewPlaceholderProps) {
  const place = useRef<HTMLDivElement>(null)
  const first = useRef({ launch, topPadding })
  const [hasLoaded, setHasLoaded] = useState(false)
  const context = use(RouteContext)
  const isCovered = useBloc(context?.navigator ?? rootNavigator, {
    select: (stack) => context !== undefined && stack.at(-1) !== context.route,
  })

  useLayoutEffect(() => {
    const element = place.current
    if (!element) return
    const { launch, topPadding } = first.current
    let isGone = false
    // One may have been left open.
    const isFree = webView.close()
    const stopStates = webView.onStateChanged.listen(({ state }) => {
      if (state === 'finishLoad') setHasLoaded(true)
    })

    let last: Rect | undefined
    const resize = debounced((rect: Rect) => void webView.resize(rect), 250)
    const measure = () => {
      const rect = rectOf(element, topPadding)
      if (last && sides.every((side) => last?.[side] === rect[side])) return
      if (last) resize(rect)
      else
        void isFree.then(() => {
          if (!isGone) void webView.launch(launch, rect)
        })
      last = rect
    }
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    addEventListener('resize', measure)
    return () => {
      isGone = true
      observer.disconnect()
      removeEventListener('resize', measure)
      resize.cancel()
      stopStates()
      void webView.close()
    }
  }, [webView])

  const isShown = hasLoaded && !isCovered && !isHidden
  useEffect(() => {
    if (!hasLoaded) return
    void (isShown ? webView.show() : webView.hide())
  }, [webView, hasLoaded, isShown])

  return (
    <div ref={place} className="relative size-full overflow-hidden">
      {children}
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
