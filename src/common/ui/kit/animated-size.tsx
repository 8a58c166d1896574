/*
 * Animates a height that the browser has already changed. An observer watches the inner box, which
 * keeps its natural height, while the animation runs on the outer one and so doesn't set off the
 * observer again.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react'

interface AnimatedSizeProps {
  children: ReactNode
  duration?: number
  easing?: string
}

/** Lets its height follow that of its content, when that has changed at once. */
export function AnimatedSize({ children, duration = 300, easing = decelerate }: AnimatedSizeProps) {
  const frame = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    if (!frame.current || !content.current) return
    return followHeight(frame.current, content.current, { duration, easing })
  }, [duration, easing])

  return (
    <div ref={frame}>
      <div ref={content} className="flow-root">
        {children}
      </div>
    </div>
  )
}

export const decelerate = 'cubic-bezier(0.5, 1, 0.89, 1)'

function followHeight(frame: HTMLElement, content: HTMLElement, timing: KeyframeAnimationOptions) {
  let height = 0
  let animation: Animation | undefined
  // What changes from frame to frame is animated by itself: a card inside this one, for example.
  let isMoving = false
  let rest = 0

  const observer = new ResizeObserver(([entry]) => {
    const next = entry?.borderBoxSize[0]?.blockSize ?? 0
    if (next === height) return
    // Read before the cancel, which would drop the animated height: a change halfway starts from
    // what is on screen.
    const from = animation?.playState === 'running' ? frame.offsetHeight : height
    animation?.cancel()
    // From 0, as at the first measurement, the height is taken over without an animation.
    if (height > 0 && !isMoving) {
      const frames = [from, next].map((size) => ({ height: `${size}px`, overflow: 'clip' }))
      animation = frame.animate(frames, timing)
    }
    // Another change before two frames have passed counts as the content's own movement and is
    // followed at once. Each change starts that wait anew.
    isMoving = height > 0
    height = next
    cancelAnimationFrame(rest)
    rest = requestAnimationFrame(() => {
      rest = requestAnimationFrame(() => {
        isMoving = false
      })
    })
  })
  observer.observe(content)
  return () => {
    observer.disconnect()
    cancelAnimationFrame(rest)
    animation?.cancel()
  }
}
