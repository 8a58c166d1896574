import { useEffect, useMemo, useRef } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { after } from '@/platform/time/timer'
import { GroceryPicture } from '../ui/grocery-picture'

interface FallAnimationProps {
  /** One falls for each, again and again. */
  images: readonly string[]
  /** Those on their way fall to the end; no other begins. */
  isStopped: boolean
}

/** Lets a season's small pictures drift down over a page that can be used as before. Its place is the layer around it. */
export function FallAnimation({ images, isStopped }: FallAnimationProps) {
  const shuffled = useMemo(() => (wantsLessMotion() ? [] : shuffle(images)), [images])
  return (
    <div aria-hidden="true" className="pointer-events-none absolute inset-0 overflow-hidden">
      {shuffled.map((image, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may fall twice
        <AnimationItem key={place} image={image} delay={place * 1000} isStopped={isStopped} />
      ))}
    </div>
  )
}

const shuffle = (images: readonly string[]) =>
  images
    .map((image) => ({ image, chance: Math.random() }))
    .sort((one, other) => one.chance - other.chance)
    .map(({ image }) => image)

interface AnimationItemProps {
  image: string
  /** Milliseconds until the first fall. */
  delay: number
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
    let falling: Animation | undefined
    const fall = () => {
      const layer = item.current?.parentElement
      if (!item.current || !layer || !mayFall.current) return
      const { frames, share } = randomFall(layer.clientWidth, layer.clientHeight)
      falling = item.current.animate(frames, duration * share)
      falling.onfinish = fall
    }
    const callOff = after(delay, fall)
    return () => {
      callOff()
      falling?.cancel()
    }
  }, [delay])

  return (
    <div ref={item} className="absolute top-0 left-0 opacity-0" style={{ width: largest }}>
      <GroceryPicture url={image} placeholder={null} className="w-full" />
    </div>
  )
}

const largest = 27

/** From above the layer to below it, turning and drifting to a side. One that leaves there has a shorter way. */
function randomFall(width: number, height: number) {
  const size = 16 + Math.random() * (largest - 16)
  const from = Math.random() * width
  const to = (Math.random() * 2 - 0.5) * width
  const turn = (Math.random() * 4 - 2) * 180
  const exit = to < from ? -largest : width
  const share = Math.min((exit - from) / (to - from), 1)
  const at = (part: number) => ({
    opacity: 1,
    transform: `translate(${from + (to - from) * part}px, ${(height + largest) * part - largest}px) rotate(${turn * part}deg) scale(${size / largest})`,
  })
  return { frames: [at(0), at(share)], share }
}
