import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { GroceryPicture } from '../ui/grocery-picture'

/** The addresses of the envelope's pictures, as the game brings them. */
interface LuckyMoneyImages {
  readonly buttonOpen: string
  readonly boxTop: string
  readonly boxBottom: string
  readonly boxBack: string
  readonly iconCoin: string
}

interface LuckyMoneyProps {
  images: LuckyMoneyImages
  greeting: string
  /** The card in the envelope. */
  children: ReactNode
  /** Once it is, the lid opens, the card comes out, and the envelope leaves it alone. */
  isOpened: boolean
  /** An envelope that opens by itself has none. */
  hasButton?: boolean
  /** The button was tapped. The owner decides whether the envelope opens. */
  onOpen: () => void
  /** The envelope has gone. */
  onFinished?: () => void
  /** Told the card's height once. */
  onMeasured?: (height: number) => void
  /** The envelope can be seen; told again when its picture is loaded anew. */
  onShown?: () => void
}

/** A red envelope with lucky money, as wide as its place. */
export function LuckyMoney({
  images,
  greeting,
  children,
  isOpened,
  hasButton = true,
  onOpen,
  onFinished,
  onMeasured,
  onShown,
}: LuckyMoneyProps) {
  const scene = useRef<HTMLDivElement>(null)
  const card = useRef<HTMLDivElement>(null)
  const [size, setSize] = useState({ width: 0, height: 0 })

  const measure = useEffectEvent(() => {
    const width = scene.current?.clientWidth ?? 0
    const height = Math.max(card.current?.offsetHeight ?? 0, (width * 300) / 230)
    setSize({ width, height })
    onMeasured?.(height)
  })
  useLayoutEffect(() => measure(), [])

  const finish = useEffectEvent(() => onFinished?.())
  useLayoutEffect(() => {
    if (!isOpened || !scene.current) return
    return play(scene.current, () => finish())
  }, [isOpened])

  const { width, height } = size
  const lid = { height: (height * 79) / 300 }
  const front = { height: (height * 521) / 600 }
  const coin = (width * 64) / 230
  const text = height > 0 && (
    <p className="absolute inset-x-16 text-center font-bold text-white" style={{ top: front.height * 0.3 }}>
      {greeting}
    </p>
  )
  return (
    <div ref={scene} className="relative w-full" style={{ minHeight: height + 4 }}>
      <div data-part="back" className="absolute inset-x-0 top-0">
        <Picture url={images.boxBack} style={lid} />
        <Picture part="lid" url={images.boxTop} style={lid} className="absolute inset-0 origin-top" />
      </div>
      <div data-part="front" className="absolute inset-x-0 bottom-0">
        <Picture url={images.boxBottom} style={front} onLoad={onShown} />
        {text}
        <Coin url={images.iconCoin} size={coin} className="top-0" />
      </div>
      <div data-part="card" ref={card} className={`relative px-4 pb-4 ${isOpened ? '' : 'invisible'}`}>
        <div style={{ minHeight: height || undefined }}>{children}</div>
      </div>
      <div data-part="cover" className="pointer-events-none absolute inset-x-0 top-0">
        <Picture part="lid" url={images.boxTop} style={lid} className="origin-top" />
      </div>
      <div data-part="envelope" className="pointer-events-none absolute inset-x-0 bottom-0">
        <Picture url={images.boxBottom} style={front} />
        {text}
        <Coin url={images.iconCoin} size={coin} className="top-4" />
      </div>
      {hasButton && !isOpened && (
        <button
          type="button"
          aria-label="Mở lì xì"
          onClick={onOpen}
          className="absolute bottom-24 left-3/20 min-h-44 w-7/10"
        >
          <GroceryPicture url={images.buttonOpen} placeholder={null} className="w-full" />
        </button>
      )}
    </div>
  )
}

interface PictureProps {
  url: string
  /** What it is in the scene. */
  part?: string
  style: { height: number }
  className?: string
  onLoad?: (() => void) | undefined
}

const Picture = ({ url, part, style, className = '', onLoad }: PictureProps) => (
  <div data-part={part} className={className} style={style}>
    <GroceryPicture url={url} fit="fill" placeholder={null} className="size-full" onLoad={onLoad} />
  </div>
)

const Coin = ({ url, size, className }: { url: string; size: number; className: string }) => (
  <div className={`absolute inset-x-0 flex justify-center ${className}`}>
    <GroceryPicture url={url} placeholder={null} width={size} height={size} />
  </div>
)

/** Two seconds, told in milliseconds from the start. Answers how to end them early. */
function play(scene: HTMLElement, onFinished: () => void): () => void {
  const running: Animation[] = []
  const run = (parts: readonly string[], frames: Keyframe[], { delay = 0, ...timing }: Timing) => {
    for (const element of scene.querySelectorAll(parts.map((part) => `[data-part=${part}]`).join()))
      running.push(element.animate(frames, { delay, fill: 'forwards', ...timing }))
  }
  const moveDown = (distance: string) => [{ transform: 'none' }, { transform: `translateY(${distance})` }]
  const vanish = [{ opacity: 1 }, { opacity: 0 }]

  run(['lid'], [{ transform: 'none' }, { transform: 'rotateX(180deg)' }], { duration: 600 })
  run(['cover'], vanish, { delay: 600, duration: 0 })
  // The card jumps, rises, and sinks back once the envelope has left.
  const heights = [0, -5, 0, -45, 0, -5, 0]
  const offsets = [0, 0.125, 0.25, 0.5, 0.75, 0.875, 1]
  const frames = heights.map((height, place) => ({
    transform: `translateY(${height}%)`,
    offset: offsets[place] ?? null,
  }))
  run(['card'], frames, { delay: 600, duration: 1600 })
  run(['front', 'envelope'], moveDown('45%'), { delay: 1000, duration: 400 })
  run(['back'], moveDown('145%'), { delay: 1000, duration: 400 })
  run(['envelope'], vanish, { delay: 1400, duration: 0 })
  run(['back', 'front'], vanish, { delay: 1400, duration: 600, easing: 'ease-in' })

  const last = running.at(-1)
  if (last) last.onfinish = onFinished
  return () => {
    for (const animation of running) animation.cancel()
  }
}

interface Timing {
  delay?: number
  duration: number
  easing?: string
}
