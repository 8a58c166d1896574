import { type ReactNode, useLayoutEffect, useRef } from 'react'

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

const fade = [{ opacity: 0 }, { opacity: 1 }]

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
