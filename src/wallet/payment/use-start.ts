import { useEffect, useEffectEvent, useRef } from 'react'

/** Does something once, when the view is first shown, though React may put it in twice. */
export function useStart(action: () => void): void {
  const isBegun = useRef(false)
  const begin = useEffectEvent(action)
  useEffect(() => {
    if (!isBegun.current) begin()
    isBegun.current = true
  }, [])
}
