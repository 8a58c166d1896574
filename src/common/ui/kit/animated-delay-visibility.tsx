import { type ReactNode, useEffect, useState } from 'react'
import { after } from '@/platform/time/timer'
import { DotLoadingIndicator } from './loading-indicators'

interface AnimatedDelayVisibilityProps {
  children: ReactNode
  visible: boolean
}

/** Fades its content in once it has been wanted for a moment, so that a quick answer shows no loading at all. */
export function AnimatedDelayVisibility({ children, visible }: AnimatedDelayVisibilityProps) {
  const [shown, setShown] = useState(visible)
  if (shown && !visible) setShown(false)
  useEffect(() => {
    if (visible) return after(200, () => setShown(true))
  }, [visible])

  return (
    <div
      aria-hidden={!shown}
      className={`transition-opacity duration-200 ${shown ? '' : 'pointer-events-none opacity-0'}`}
    >
      {children}
    </div>
  )
}

export const FeeLoadingIndicator = ({ loading }: { loading: boolean }) => (
  <AnimatedDelayVisibility visible={loading}>
    <DotLoadingIndicator />
  </AnimatedDelayVisibility>
)
