import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'

interface FoldAwayProps {
  /** Milliseconds. */
  duration: number
  children: ReactNode
}

/** Lets a skeleton tip away as it is drawn, and leaves nothing: what follows on the page moves up with it. */
export function FoldAway({ duration, children }: FoldAwayProps) {
  const view = useRef<HTMLDivElement>(null)
  const [isGone, setIsGone] = useState(false)
  useLayoutEffect(() => {
    if (!view.current) return
    const folding = view.current.animate(
      [
        { height: `${view.current.offsetHeight}px`, opacity: 1, transform: 'rotateX(0)' },
        { height: '0', opacity: 0, transform: 'rotateX(90deg)' },
      ],
      { duration, easing: 'ease-in-out' },
    )
    folding.onfinish = () => setIsGone(true)
    return () => folding.cancel()
  }, [duration])
  if (isGone) return null
  return (
    <div ref={view} inert className="origin-top-left overflow-clip">
      {children}
    </div>
  )
}
