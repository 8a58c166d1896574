import { type RefObject, useEffect } from 'react'
import { visibleHeight } from '@/platform/device/visible-height'

/**
 * Keeps the style variable `--keyboard` of a view at the height of what the keyboard covers. On Android the page gets
 * smaller by itself, so that nothing is covered.
 */
export function useKeyboardInset(view: RefObject<HTMLElement | null>, isEnabled = true): void {
  useEffect(() => {
    const { visualViewport } = window
    if (!visualViewport || !isEnabled) return
    const measure = () => {
      const covered = innerHeight - visibleHeight(visualViewport) - visualViewport.offsetTop
      view.current?.style.setProperty('--keyboard', `${Math.max(Math.round(covered), 0)}px`)
    }
    measure()
    visualViewport.addEventListener('resize', measure)
    visualViewport.addEventListener('scroll', measure)
    return () => {
      visualViewport.removeEventListener('resize', measure)
      visualViewport.removeEventListener('scroll', measure)
    }
  }, [view, isEnabled])
}
