import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { tween } from '@/common/ui/scroll/tween'

/**
 * Scrolls until an element begins a little below the top, and keeps it there while pictures and lists above it still
 * come in: until the buyer touches the screen, or the answer is called.
 */
export function scrollToElement(scroller: ScrollController, element: HTMLElement): () => void {
  const from = scroller.offset
  const target = () => {
    const { current } = scroller
    if (!current) return from
    const distance = element.getBoundingClientRect().top - current.getBoundingClientRect().top
    return scroller.offset + distance - current.clientHeight * 0.15
  }
  const grown = new ResizeObserver(() => scroller.jumpTo(target()))
  const stopTween = tween({ duration: 1000, easing: 'ease' }, (progress) => {
    scroller.jumpTo(from + (target() - from) * progress)
    if (progress === 1 && element.parentElement) grown.observe(element.parentElement)
  })
  const stop = () => {
    stopTween()
    grown.disconnect()
    touched.abort()
  }
  const touched = new AbortController()
  for (const event of ['pointerdown', 'wheel', 'keydown'])
    addEventListener(event, stop, { passive: true, signal: touched.signal })
  return stop
}
