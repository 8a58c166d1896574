import { type ReactNode, type TouchEvent, useRef } from 'react'
import { MediumWideButton } from '@/common/ui/kit/buttons'
import { PageDots, PagedRow, pagePosition } from '@/common/ui/scroll/paged-row'

interface ScreenPagerProps {
  children: readonly ReactNode[]
  /** Told of each screen but the first as soon as most of it can be seen, once. */
  onFirstShown: (place: number) => void
  /** The buyer wants to go on from the last screen. */
  onEnd: () => void
}

/** Screens side by side, with dots that follow the finger and a button to the next one. */
export function ScreenPager({ children, onFirstShown, onEnd }: ScreenPagerProps) {
  const row = useRef<HTMLUListElement>(null)
  const shown = useRef(new Set([0]))
  /** Where a finger began to push against the end. */
  const push = useRef<{ x: number; y: number }>(undefined)
  const last = children.length - 1

  const position = () => (row.current ? pagePosition(row.current) : 0)

  const follow = (position: number) => {
    const place = Math.round(position)
    if (shown.current.has(place)) return
    shown.current.add(place)
    onFirstShown(place)
  }
  const showNext = () => {
    const place = Math.round(position())
    if (place >= last) onEnd()
    else row.current?.scrollTo({ left: (place + 1) * row.current.clientWidth, behavior: 'smooth' })
  }
  const startPush = ({ touches }: TouchEvent) => {
    const touch = touches.length === 1 ? touches[0] : undefined
    const isAtEnd = position() > last - 0.01
    push.current = isAtEnd && touch ? { x: touch.clientX, y: touch.clientY } : undefined
  }
  const followPush = ({ touches }: TouchEvent) => {
    const touch = touches[0]
    if (!push.current || !touch) return
    const across = push.current.x - touch.clientX
    if (across <= 40 || across < Math.abs(push.current.y - touch.clientY)) return
    push.current = undefined
    onEnd()
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PagedRow ref={row} onMoved={follow} onTouchStart={startPush} onTouchMove={followPush}>
        {children}
      </PagedRow>
      <footer className="flex shrink-0 items-center px-16 pt-8 pb-[max(16px,env(safe-area-inset-bottom))]">
        <div className="grow pl-68">
          <PageDots count={children.length} />
        </div>
        <MediumWideButton label="Tiếp tục" onTap={showNext} className="max-w-68 shrink-0" />
      </footer>
    </main>
  )
}
