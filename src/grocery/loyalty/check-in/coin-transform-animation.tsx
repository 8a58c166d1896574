import { useEffect, useEffectEvent, useRef } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { after } from '@/platform/time/timer'

export interface CoinFlight {
  /** In the coordinates of the card that the coins lie on. */
  from: Point
  to: Point
}

interface Point {
  x: number
  y: number
}

/** Four coins that follow each other from one point to another with every new flight. They are unseen in between. */
export function CoinTransformAnimation({
  flight,
  onFinished,
}: {
  flight: CoinFlight | undefined
  onFinished: () => void
}) {
  const layer = useRef<HTMLDivElement>(null)
  const finish = useEffectEvent(onFinished)
  useEffect(() => {
    if (!flight) return
    const frames = framesOf(flight)
    const coins = [...(layer.current?.children ?? [])].map((coin, index) => {
      const delay = (index + 1) * 150
      return coin.animate(frames, { delay, duration: 463 + delay, easing: 'ease-in-out' })
    })
    const stop = after(2000, () => finish())
    return () => {
      stop()
      for (const coin of coins) coin.cancel()
    }
  }, [flight])
  return (
    <div ref={layer} aria-hidden="true" className="pointer-events-none absolute inset-0 z-1">
      {[1, 2, 3, 4].map((coin) => (
        <div key={coin} className="absolute -top-24 -left-24 opacity-0">
          <ZVResourceImage image="img_coin" width={48} height={48} />
        </div>
      ))}
    </div>
  )
}

const steps = 20

/** Up a bow to the aim. On the way a coin fades, and shrinks to half its size. */
function framesOf({ from, to }: CoinFlight): Keyframe[] {
  return Array.from({ length: steps + 1 }, (_, step) => {
    const time = step / steps
    const scale = 1 - time / 2
    // The shrinking also draws the way together: what it takes at the end is added before.
    const x = scale * (from.x + (2 * to.x - from.x) * time)
    const y = scale * (from.y + (2 * to.y + 150 - from.y) * time - 150 * time * time)
    return { opacity: 1 - time, transform: `translate(${x}px, ${y}px) scale(${scale})` }
  })
}
