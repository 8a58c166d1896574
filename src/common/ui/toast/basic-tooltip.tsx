import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'

interface BubbleProps {
  content: ReactNode
  /** The bubble stands above or below the view, else beside it: where there is more room. */
  isVertical: boolean
  /** It stands above the view in any case. */
  isUp?: boolean
  /** From the tip of the arrow to the view. */
  offset?: number
  /** A tap hides the bubble as well. */
  onTap?: () => void
  /** A CSS colour. */
  backgroundColor?: string
  /** A CSS shadow. */
  shadows?: string
}

interface BasicTooltipProps extends BubbleProps {
  /** What the bubble points at. */
  children: ReactNode
  show: boolean
}

/** A view with a hint that points at it. */
export const BasicTooltip = ({ children, show, ...bubble }: BasicTooltipProps) => (
  <div className="relative w-fit">
    {children}
    {show && <Bubble {...bubble} />}
  </div>
)

function Bubble({
  content,
  isVertical,
  isUp = false,
  offset = isVertical ? -10 : 0,
  onTap,
  backgroundColor = 'var(--color-ink)',
  shadows,
}: BubbleProps) {
  const bubble = useRef<HTMLButtonElement>(null)
  const [place, setPlace] = useState<Place>()
  const [isHidden, setIsHidden] = useState(false)

  useEffect(() => {
    const target = bubble.current?.parentElement
    if (!bubble.current || !target) return
    const measure = () => {
      if (bubble.current) setPlace(placeAt(target, bubble.current, { isVertical, isUp, offset }))
    }
    const observer = new ResizeObserver(measure)
    observer.observe(bubble.current)
    observer.observe(target)
    addEventListener('resize', measure)
    return () => {
      observer.disconnect()
      removeEventListener('resize', measure)
    }
  }, [isVertical, isUp, offset])

  if (isHidden) return
  return (
    <button
      ref={bubble}
      type="button"
      className={`absolute z-10 w-max max-w-[calc(100vw-12px)] rounded-8 text-left text-white transition-opacity duration-150 ${place ? '' : 'opacity-0'}`}
      style={{ left: place?.left ?? 0, top: place?.top ?? 0, backgroundColor, boxShadow: shadows }}
      onClick={() => {
        setIsHidden(true)
        onTap?.()
      }}
    >
      {content}
      {place && <span className="absolute" style={{ ...place.arrow, backgroundColor }} />}
    </button>
  )
}

interface Place {
  left: number
  top: number
  arrow: CSSProperties
}

const arrowWidth = 12
const arrowHeight = 6
const edge = 4

type Rules = Required<Pick<BubbleProps, 'isVertical' | 'isUp' | 'offset'>>

/** Where the bubble stands, seen from the upper left corner of the view. */
function placeAt(target: HTMLElement, bubble: HTMLElement, { isVertical, isUp, offset }: Rules): Place {
  const view = target.getBoundingClientRect()
  const { width, height } = view
  // The page may still be moving in.
  const page = target.closest('[data-page]')?.getBoundingClientRect()
  const left = view.left - (page?.left ?? 0)
  const top = view.top - (page?.top ?? 0)
  const { offsetWidth, offsetHeight } = bubble
  const gap = offset + arrowHeight
  if (isVertical || isUp) {
    const isAbove = isUp || top + height / 2 > innerHeight / 2
    const x = within(left + width / 2 - offsetWidth / 2, innerWidth - offsetWidth) - left
    return {
      left: x,
      top: isAbove ? -gap - offsetHeight : height + gap,
      arrow: {
        left: width / 2 - x - arrowWidth / 2,
        width: arrowWidth,
        height: arrowHeight,
        ...(isAbove
          ? { top: '100%', clipPath: 'polygon(0 0, 100% 0, 50% 100%)' }
          : { bottom: '100%', clipPath: 'polygon(50% 0, 100% 100%, 0 100%)' }),
      },
    }
  }
  const isBefore = left + width / 2 > innerWidth / 2
  const y = within(top + height / 2 - offsetHeight / 2, innerHeight - offsetHeight) - top
  return {
    left: isBefore ? -gap - offsetWidth : width + gap,
    top: y,
    arrow: {
      top: height / 2 - y - arrowWidth / 2,
      width: arrowHeight,
      height: arrowWidth,
      ...(isBefore
        ? { left: '100%', clipPath: 'polygon(0 0, 100% 50%, 0 100%)' }
        : { right: '100%', clipPath: 'polygon(0 50%, 100% 0, 100% 100%)' }),
    },
  }
}

/** Keeps clear of the edges of the screen. */
const within = (start: number, room: number) => Math.max(edge, Math.min(start, room - edge))
