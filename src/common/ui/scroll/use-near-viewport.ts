import { type RefObject, useEffect, useEffectEvent } from 'react'
import { useScroller } from './scroller'

interface NearViewport {
  /** How many pixels before it can be seen. */
  margin?: number
  isEnabled?: boolean
  /** Observes anew when it changes: an element that has stayed near is then reported again. */
  key?: string | number
  /** Called when the element has been scrolled away; one on a tab that was left counts as near. */
  onFar?: () => void
}

/** Calls when the element comes near the visible part of its scroller. */
export function useNearViewport(
  element: RefObject<Element | null>,
  onNear: () => void,
  { margin = 600, isEnabled = true, key, onFar }: NearViewport = {},
): void {
  const scroller = useScroller()
  const report = useEffectEvent((entry: IntersectionObserverEntry) => {
    const { boundingClientRect: place, rootBounds: view } = entry
    if (entry.isIntersecting) return onNear()
    const isBeside = !view || place.right <= view.left || place.left >= view.right
    if (!isBeside) onFar?.()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key asks for a new look
  useEffect(() => {
    if (!element.current || !isEnabled) return
    const observer = new IntersectionObserver((entries) => entries.slice(-1).forEach(report), {
      root: scroller.current,
      rootMargin: `${margin}px 0px`,
    })
    observer.observe(element.current)
    return () => observer.disconnect()
  }, [element, scroller, margin, isEnabled, key])
}
