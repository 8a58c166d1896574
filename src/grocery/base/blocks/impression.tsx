import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { VisibilityDetector } from '../core/visibility-detector'

interface ImpressionProps {
  /** Of the block's content: each answer counts anew, also while the block stays in view. */
  load: number
  isFromCache: boolean
  onSeen: () => void
  children: ReactNode
}

/** Tells once for each fresh answer that the buyer has seen the block. */
export function Impression({ load, isFromCache, onSeen, children }: ImpressionProps) {
  const [isInView, setIsInView] = useState(false)
  const counted = useRef<number>(undefined)
  const report = useEffectEvent(onSeen)
  useEffect(() => {
    if (!isInView || isFromCache || counted.current === load) return
    counted.current = load
    report()
  }, [isInView, isFromCache, load])
  return (
    <VisibilityDetector onVisibilityChanged={(share) => setIsInView(share > 0)}>
      {children}
    </VisibilityDetector>
  )
}
