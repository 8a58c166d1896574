import { useEffect, useRef, useState } from 'react'
import { pubSub } from '@/grocery/core/pub-sub'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import type { HomeScroll } from './home-scroll'

interface FallAnimationProps {
  /** One falls for each. */
  images: readonly string[]
  scroll: HomeScroll
}

/** The season's small pictures fall over the page, until the buyer has come to the feed or leaves. */
export function FallAnimation({ images, scroll }: FallAnimationProps) {
  const [hasLeft, setHasLeft] = useState(false)
  useSignal(pubSub.homeFocusLost, () => setHasLeft(true))
  const hasReachedFeed = useBloc(scroll.hasReachedFeed)
  return (
    <div aria-hidden="true" className="pointer-events-none absolute inset-0 z-4 overflow-hidden">
      {images.map((image, place) => (
        <AnimationItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may fall twice
          key={`${place} ${image}`}
          image={image}
          delay={place * 1000}
          isStopped={hasLeft || hasReachedFeed}
        />
      ))}
    </div>
  )
}

interface AnimationItemProps {
  image: string
  /** Milliseconds until the first fall. */
  delay: number
  /** A fall under way ends; no other begins. */
  isStopped: boolean
}

function AnimationItem({ image, delay, isStopped }: AnimationItemProps) {
  const item = useRef<HTMLDivElement>(null)
  const mayFall = useRef(true)
  useEffect(() => {
    mayFall.current = !isStopped
  }, [isStopped])

  useEffect(() => {
    const duration = 8000 + Math.random() * 8000
    let animation: Animation | undefined
    const fall = () => {
      if (!item.current || !mayFall.current) return
      const { frames, share } = randomFall()
      animation = item.current.animate(frames, duration * share)
      animation.onfinish = fall
    }
    const calledOff = after(delay, fall)
    return () => {
      calledOff()
      animation?.cancel()
    }
  }, [delay])

  return (
    <div ref={item} className="absolute -top-28 left-0 w-28 opacity-0">
      <OGImage url={image} placeholder={null} className="w-full" />
    </div>
  )
}

/** From above the screen to below it, turning and drifting to a side. One that leaves there has a shorter way. */
function randomFall() {
  const size = 16 + Math.random() * 12
  const from = Math.random() * innerWidth
  const to = (Math.random() * 2 - 0.5) * innerWidth
  const turn = (Math.random() * 4 - 2) * 180
  const exit = to < from ? -size : innerWidth
  const share = Math.min((exit - from) / (to - from), 1)
  const at = (part: number) => ({
    opacity: 1,
    transform: `translate(${from + (to - from) * part}px, ${part * 100}vh) rotate(${turn * part}deg) scale(${size / largest})`,
  })
  return { frames: [at(0), at(share)], share }
}

const largest = 28
