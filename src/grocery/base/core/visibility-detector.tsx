import { type ReactNode, useRef } from 'react'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'

interface VisibilityDetectorProps {
  isEnable?: boolean
  /** Gets the part that can be seen, from 0 to 1. */
  onVisibilityChanged: (share: number) => void
  children: ReactNode
}

/** Tells analytics when the buyer has seen a block. */
export function VisibilityDetector({
  isEnable = true,
  onVisibilityChanged,
  children,
}: VisibilityDetectorProps) {
  const element = useRef<HTMLDivElement>(null)
  useVisibleShare(element, onVisibilityChanged, { isEnabled: isEnable })
  return <div ref={element}>{children}</div>
}
