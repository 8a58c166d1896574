import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'

interface ExpandableContainerProps {
  isExpanded: boolean
  /** Opens before the buyer's eyes when it is first drawn, instead of standing open. */
  isAnimateOnInit?: boolean
  axis?: 'vertical' | 'horizontal'
  /** Milliseconds. */
  duration?: number
  easing?: string
  /** Which end of the content stays to be seen while it folds. */
  alignment?: 'start' | 'end'
  /** Stands before the content. `toggle` opens and closes it until `isExpanded` changes. */
  headerBuilder?: (isExpanded: boolean, toggle: () => void) => ReactNode
  children: ReactNode
}

/** Folds its content away and out again, from wherever it is on its way. */
export function ExpandableContainer({
  isExpanded,
  isAnimateOnInit = false,
  axis = 'vertical',
  duration = 300,
  easing = 'linear',
  alignment = 'start',
  headerBuilder,
  children,
}: ExpandableContainerProps) {
  const fold = useRef<HTMLDivElement>(null)
  const [isOpen, setIsOpen] = useState(isExpanded && !isAnimateOnInit)

  const follow = useEffectEvent((isWanted: boolean) => {
    if (isOpen === isWanted) return
    // Asked for its size, the browser takes note of where the movement begins.
    fold.current?.getBoundingClientRect()
    setIsOpen(isWanted)
  })
  useLayoutEffect(() => follow(isExpanded), [isExpanded])

  const isVertical = axis === 'vertical'
  const size = isOpen ? '1fr' : '0fr'
  return (
    <>
      {headerBuilder?.(isOpen, () => setIsOpen(!isOpen))}
      <div
        ref={fold}
        inert={!isOpen}
        className={`grid ${isVertical ? 'transition-[grid-template-rows]' : 'w-fit transition-[grid-template-columns]'}`}
        style={{
          [isVertical ? 'gridTemplateRows' : 'gridTemplateColumns']: size,
          transitionDuration: `${duration}ms`,
          transitionTimingFunction: easing,
        }}
      >
        <div
          className={`flex min-h-0 min-w-0 overflow-hidden ${isVertical ? 'flex-col *:shrink-0' : '*:shrink-0'} ${alignment === 'end' ? 'justify-end' : ''}`}
        >
          {children}
        </div>
      </div>
    </>
  )
}
