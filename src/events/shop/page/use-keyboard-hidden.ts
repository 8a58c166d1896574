import { useEffect, useEffectEvent } from 'react'
import { visibleHeight } from '@/platform/device/visible-height'

/** Hears that the phone's keyboard has gone, which leaves the cursor in its field. */
export function useKeyboardHidden(isTyping: boolean, onHidden: () => void): void {
  const tell = useEffectEvent(onHidden)
  useEffect(() => {
    const { visualViewport } = window
    if (!visualViewport || !isTyping) return
    let least = visibleHeight(visualViewport)
    const measure = () => {
      // Bars of the browser come and go, too, but no keyboard is as low as they are.
      const height = visibleHeight(visualViewport)
      if (height > least + 100) tell()
      least = Math.min(least, height)
    }
    visualViewport.addEventListener('resize', measure)
    return () => visualViewport.removeEventListener('resize', measure)
  }, [isTyping])
}
