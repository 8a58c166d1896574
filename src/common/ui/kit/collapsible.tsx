import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { BouncingButton } from '../motion/bouncing-button'

interface CollapsibleProps {
  children: ReactNode
  /** What opens the content and closes it again, over its bottom left corner. */
  seeMore: ReactNode
  seeLess: ReactNode
  /** The room around the content. */
  className?: string
  limitCollapseHeight?: number
}

/** Cuts a long content, which can be opened. What fits stays as it is. */
export function Collapsible({
  children,
  seeMore,
  seeLess,
  className = '',
  limitCollapseHeight = 360,
}: CollapsibleProps) {
  const box = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const [isOverflowing, setIsOverflowing] = useState(false)
  const [isCollapsed, setIsCollapsed] = useState(true)

  // Measured once: what is loaded later neither cuts a text that is being read nor takes the cut away.
  const limit = useRef(limitCollapseHeight)
  useLayoutEffect(() => {
    setIsOverflowing((content.current?.offsetHeight ?? 0) > limit.current)
  }, [])

  function toggle() {
    if (!box.current || !content.current) return
    const from = box.current.offsetHeight
    flushSync(() => setIsCollapsed(!isCollapsed))
    const to = box.current.offsetHeight
    box.current.animate([{ height: `${from}px` }, { height: `${to}px` }], {
      duration: (limitCollapseHeight / content.current.offsetHeight) * 1500,
      easing: 'cubic-bezier(0.55, 0.055, 0.675, 0.19)',
    })
  }

  return (
    <div className="relative">
      <div
        ref={box}
        className={isOverflowing ? 'overflow-hidden' : ''}
        style={{ height: isOverflowing && isCollapsed ? limitCollapseHeight : undefined }}
      >
        <div className={className}>
          <div ref={content}>{children}</div>
        </div>
      </div>
      {isOverflowing && (
        <div className="absolute bottom-0 left-0">
          <BouncingButton scaleFactor={0.9} onPressed={toggle}>
            {isCollapsed ? seeMore : seeLess}
          </BouncingButton>
        </div>
      )}
    </div>
  )
}
