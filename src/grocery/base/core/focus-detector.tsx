import { type ReactNode, useRef } from 'react'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { appInFront } from '@/platform/navigation/use-route'
import { useBlocListener } from '@/platform/state/use-bloc'

interface FocusDetectorProps {
  /** All of the content has come to be seen, or the module is back in front with it. */
  onFocusGained?: () => void
  /** Nothing of it is seen any more: it was covered or left, or the module is in the background. */
  onFocusLost?: () => void
  children?: ReactNode
}

/** Tells a page when the buyer sees it. A part of it that comes or goes changes nothing. */
export function FocusDetector({ onFocusGained, onFocusLost, children }: FocusDetectorProps) {
  const element = useRef<HTMLDivElement>(null)
  const share = useRef(0)
  const isSeen = useRef(false)

  const look = () => {
    if (!appInFront.state) return
    if (!isSeen.current && share.current === 1) {
      isSeen.current = true
      onFocusGained?.()
    } else if (isSeen.current && share.current === 0) {
      isSeen.current = false
      onFocusLost?.()
    }
  }
  useVisibleShare(element, (next) => {
    share.current = next
    look()
  })
  useBlocListener(appInFront, (isInFront) => {
    if (!isSeen.current) look()
    else if (isInFront) onFocusGained?.()
    else onFocusLost?.()
  })

  return (
    <div ref={element} className="size-full">
      {children}
    </div>
  )
}
