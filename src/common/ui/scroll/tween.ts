import { wantsLessMotion } from '@/platform/device/less-motion'

export interface TweenTiming {
  /** Milliseconds. */
  duration: number
  /** Any easing of style sheets. */
  easing?: string
}

/**
 * Calls with the eased progress on every frame, with 1 last. Answers how to stop it. Buyers who asked for less
 * motion get the end at once.
 */
export function tween(
  { duration, easing = 'linear' }: TweenTiming,
  onFrame: (progress: number) => void,
): () => void {
  if (duration <= 0 || wantsLessMotion()) {
    onFrame(1)
    return () => {}
  }
  // Nothing is animated here: the browser's own animation knows the curve and the time.
  const animation = new Animation(new KeyframeEffect(null, null, { duration, easing, fill: 'forwards' }))
  animation.play()
  let frame = requestAnimationFrame(run)
  function run() {
    const progress = animation.effect?.getComputedTiming().progress ?? 0
    const isOver = animation.playState === 'finished'
    if (!isOver) frame = requestAnimationFrame(run)
    onFrame(isOver ? 1 : progress)
  }
  return () => {
    cancelAnimationFrame(frame)
    animation.cancel()
  }
}

/** Fast first, then ever slower. */
export const decelerate = 'cubic-bezier(0.333, 0.667, 0.667, 1)'
