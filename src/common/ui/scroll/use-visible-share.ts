import { type RefObject, use, useEffect, useEffectEvent } from 'react'
import { isOpaque } from '@/platform/navigation/route'
import { RouteContext } from '@/platform/navigation/route-context'

/**
 * Tells how much of an element the buyer can see, from 0 to 1, in quarters. A page that covers the element's own one
 * hides it; dialogs and sheets don't.
 */
export function useVisibleShare(
  element: RefObject<Element | null>,
  onChange: (share: number) => void,
  { isEnabled = true }: { isEnabled?: boolean } = {},
): void {
  const place = use(RouteContext)
  const report = useEffectEvent(onChange)

  useEffect(() => {
    if (!element.current || !isEnabled) return
    let inView = 0
    let last = 0
    const look = () => {
      const share = place && isCovered(place) ? 0 : inView
      if (share !== last) report(share)
      last = share
    }
    const observer = new IntersectionObserver(
      (entries) => {
        // Rounding of the layout keeps some elements from ever being seen wholly.
        const ratio = entries.at(-1)?.intersectionRatio ?? 0
        inView = ratio > 0.99 ? 1 : ratio
        look()
      },
      { threshold: [0, 0.25, 0.5, 0.75, 0.991, 1] },
    )
    observer.observe(element.current)
    const stop = place?.navigator.subscribe(look)
    return () => {
      observer.disconnect()
      stop?.()
    }
  }, [element, place, isEnabled])
}

type Place = NonNullable<React.ContextType<typeof RouteContext>>

const isCovered = ({ navigator: { state }, route }: Place) =>
  state.slice(state.indexOf(route) + 1).some(isOpaque)
