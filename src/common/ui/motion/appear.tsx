import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { elasticOut } from './elastic-out'

/** Fades its content in once, a moment after it was put in. */
export function FadeIn({ children, duration }: { children: ReactNode; duration: number }) {
  return (
    <Appear frames={fade} timing={{ duration, delay: 50, easing: 'ease-in-out' }}>
      {children}
    </Appear>
  )
}

interface SlideProps {
  children: ReactNode
  duration: number
  /** Where it comes from, in parts of its own size. */
  offset: { x: number; y: number }
  easing?: string
}

/** Moves its content to its place once. */
export function SlideIn({ children, duration, offset, easing = 'ease' }: SlideProps) {
  const from = { transform: `translate(${offset.x * 100}%, ${offset.y * 100}%)` }
  return (
    <Appear frames={[from, { transform: 'none' }]} timing={{ duration, easing }}>
      {children}
    </Appear>
  )
}

/** Lets its content spring up from nothing once. */
export const PopIn = ({ children }: { children: ReactNode }) => (
  <Appear frames={growth} timing={{ duration: 1000, easing: elasticOut }}>
    {children}
  </Appear>
)

const fade = [{ opacity: 0 }, { opacity: 1 }]
const growth = [{ transform: 'scale(0)' }, { transform: 'none' }]

function Appear(props: { children: ReactNode; frames: Keyframe[]; timing: KeyframeAnimationOptions }) {
  const element = useRef<HTMLDivElement>(null)
  const first = useRef(props)
  useLayoutEffect(() => {
    const { frames, timing } = first.current
    const animation = element.current?.animate(frames, { ...timing, fill: 'backwards' })
    return () => animation?.cancel()
  }, [])
  return <div ref={element}>{props.children}</div>
}
