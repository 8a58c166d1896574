import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { reportError } from '@/platform/report/report-error'
import { useScroller } from './scroller'

/**
 * Lets the buyer pull the page down to load it anew. It stands before the content of a scroller, or of a page of
 * tabs. As on the phone's other screens, the sign comes down over the content on Android, and above it on iOS.
 */
export function RefreshIndicator({ onRefresh }: { onRefresh: () => Promise<unknown> }) {
  const scroller = useScroller()
  const sign = useRef<HTMLDivElement>(null)
  const [isRefreshing, setIsRefreshing] = useState(false)

  const show = useEffectEvent((pulled: number) => {
    sign.current?.style.setProperty('--pulled', `${Math.min(pulled / enough, 1)}`)
    sign.current?.toggleAttribute('data-pulled', pulled > 0)
  })
  const refresh = useEffectEvent(async () => {
    setIsRefreshing(true)
    try {
      await onRefresh()
    } catch (error) {
      reportError(error)
    }
    setIsRefreshing(false)
    show(0)
  })
  const canPull = useEffectEvent(
    // The pages of other tabs share the scroller.
    () => !isRefreshing && scroller.offset <= 0 && !sign.current?.closest('[inert]'),
  )

  useEffect(() => {
    const element = scroller.current
    if (!element) return
    const listening = new AbortController()
    const options = { passive: true, signal: listening.signal }
    let start: number | undefined
    let pulled = 0

    element.addEventListener(
      'touchmove',
      ({ touches }) => {
        const touch = touches[0]
        // A drag that reaches the top goes on as a pull; two fingers enlarge the page.
        if (!touch || touches.length > 1 || !canPull()) start = undefined
        else start ??= touch.clientY
        pulled = touch && start !== undefined ? Math.max(touch.clientY - start, 0) : 0
        if (canPull()) show(pulled)
      },
      options,
    )
    const lift = () => {
      if (pulled >= enough) void refresh()
      else if (pulled > 0) show(0)
      start = undefined
      pulled = 0
    }
    element.addEventListener('touchend', lift, options)
    element.addEventListener('touchcancel', lift, options)
    return () => listening.abort()
  }, [scroller])

  return (
    <div
      className={`pointer-events-none sticky top-[var(--pinned,0px)] z-2 h-0 shrink-0 transition-[height] ${
        isRefreshing ? 'supports-[-webkit-touch-callout:none]:h-60' : ''
      }`}
    >
      <div
        ref={sign}
        className="absolute top-0 left-1/2 flex size-40 -translate-x-1/2 translate-y-[calc(var(--pulled,0)*56px-44px)] items-center justify-center rounded-full bg-white text-primary opacity-[var(--pulled,0)] shadow-md transition duration-200 data-pulled:transition-none"
      >
        {isRefreshing ? (
          <CircularLoading size={24} lineWidth={2.5} />
        ) : (
          <svg
            viewBox="0 0 24 24"
            className="size-24 rotate-[calc(var(--pulled,0)*270deg)]"
            aria-hidden="true"
          >
            <path d="M12 3a9 9 0 1 1-9 9M12 0v6l4-3z" fill="none" stroke="currentColor" strokeWidth="2.5" />
          </svg>
        )}
      </div>
    </div>
  )
}

/** How far to pull, in pixels. */
const enough = 100
