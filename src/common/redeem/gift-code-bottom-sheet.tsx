import { type ReactNode, useEffect, useRef } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ImageEx } from '@/common/ui/media/image-ex'

interface GiftCodeBottomSheetProps {
  children: ReactNode
  /** The part of the screen's height that stays empty above the sheet. */
  heightFactor: number
  /** Until then the first drag asks for it, and the content stands still. */
  isExpanded: boolean
  onExpand: () => void
  /** Lies across the sheet's upper edge. */
  image?: string
}

/** The frame of the sheets that offer gifts and codes, for `showActionSheet` as an overlay. */
export function GiftCodeBottomSheet({
  children,
  heightFactor,
  isExpanded,
  onExpand,
  image = 'assets/cashback/ic_gift_code.png',
}: GiftCodeBottomSheetProps) {
  const frame = useRef<HTMLDivElement>(null)
  const start = useRef(0)

  useEffect(() => {
    if (isExpanded) return
    const element = frame.current
    const begin = (event: TouchEvent) => {
      // Else the same drag would pull the sheet away.
      event.stopPropagation()
      start.current = event.touches[0]?.clientY ?? 0
    }
    element?.addEventListener('touchstart', begin, { passive: true })
    return () => element?.removeEventListener('touchstart', begin)
  }, [isExpanded])

  return (
    <div
      ref={frame}
      className={`relative h-[calc(100dvh-env(safe-area-inset-top)-env(safe-area-inset-bottom))] shrink-0 overflow-clip ${isExpanded ? '' : 'touch-pinch-zoom'}`}
      onTouchMove={({ touches }) => {
        const way = (touches[0]?.clientY ?? 0) - start.current
        if (!isExpanded && touches.length === 1 && Math.abs(way) > slop) onExpand()
      }}
    >
      <div
        className="absolute inset-0 transition-transform duration-200 ease-out"
        style={{ transform: `translateY(${heightFactor * 100}%)` }}
      >
        <section
          className={`relative rounded-t-8 bg-white pt-77 ${isExpanded ? 'overflow-y-auto overscroll-contain' : 'overflow-clip'}`}
          style={{ height: `${(1 - heightFactor) * 100}%` }}
        >
          {children}
          <CloseButton className="absolute top-14 left-12 text-muted" />
        </section>
        <ImageEx
          url={image}
          fit="cover"
          className="pointer-events-none absolute inset-x-0 -top-93 mx-auto h-162 w-255"
        />
      </div>
    </div>
  )
}

/** How far a finger moves before it drags. */
const slop = 18
