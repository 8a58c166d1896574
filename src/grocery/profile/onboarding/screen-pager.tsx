import { type CSSProperties, type ReactNode, type TouchEvent, useRef } from 'react'
import { MediumWideButton } from '@/common/ui/kit/buttons'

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
  const dots = useRef<HTMLDivElement>(null)
  const shown = useRef(new Set([0]))
  /** Where a finger began to push against the end. */
  const push = useRef<{ x: number; y: number }>(undefined)
  const last = children.length - 1

  const position = () => (row.current?.clientWidth ? row.current.scrollLeft / row.current.clientWidth : 0)

  const follow = () => {
    dots.current?.style.setProperty('--position', `${position()}`)
    const place = Math.round(position())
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
    const touch = touches[0]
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
      <ul
        ref={row}
        onScroll={follow}
        onTouchStart={startPush}
        onTouchMove={followPush}
        className="flex min-h-0 grow snap-x snap-mandatory overflow-x-auto overflow-y-hidden overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {children.map((screen, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a screen is its place
          <li key={place} className="relative size-full shrink-0 snap-center snap-always">
            {screen}
          </li>
        ))}
      </ul>
      <footer className="flex shrink-0 items-center px-16 pt-8 pb-[max(16px,env(safe-area-inset-bottom))]">
        <div ref={dots} aria-hidden="true" className="flex grow justify-center gap-8 pl-68">
          {children.map((_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            <Dot key={place} place={place} />
          ))}
        </div>
        <MediumWideButton label="Tiếp tục" onTap={showNext} className="max-w-68 shrink-0" />
      </footer>
    </main>
  )
}

/** The nearer its screen, the wider and redder. */
const Dot = ({ place }: { place: number }) => (
  <span
    className="h-4 w-[calc(4px+12px*var(--near))] overflow-hidden rounded-4 bg-faint"
    style={nearness(place)}
  >
    <span className="block size-full bg-brand opacity-(--near)" />
  </span>
)

const nearness = (place: number) => {
  const position = 'var(--position, 0)'
  return { '--near': `max(0, 1 - max(${position} - ${place}, ${place} - ${position}))` } as CSSProperties
}
