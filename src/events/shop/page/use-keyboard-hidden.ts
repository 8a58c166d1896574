import { useEffect, useEffectEvent } from 'react'

/** Hears that the phone's keyboard has gone, which leaves the cursor in its field. */
export function useKeyboardHidden(isTyping: boolean, onHidden: () => void): void {
  const tell = useEffectEvent(onHidden)
  useEffect(() => {
    const { visualViewport } = window
    if (!visualViewport || !isTyping) return
    let least = visualViewport.height
    const measure = () => {
      // Bars of the browser come and go, too, but no keyboard is as low as they are.
      if (visualViewport.height > least + 100) tell()
      least = Math.min(least, visualViewport.height)
    }
    visualViewport.addEventListener('resize', measure)
    return () => visualViewport.removeEventListener('resize', measure)
  }, [isTyping])
}
