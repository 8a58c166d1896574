import { type RefObject, useLayoutEffect } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import type { Motion } from './motion'

/**
 * Draws a motion on an element. The browser is given the whole way at once: neither React nor we do anything for each
 * frame, unless a finger leads.
 */
export function useMotion(
  element: RefObject<HTMLElement | null>,
  motion: Motion,
  draw: (place: number) => { transform: string } | { opacity: string },
): void {
  useLayoutEffect(() => {
    let running: Animation | undefined
    const follow = () => {
      running?.cancel()
      const { places, duration } = motion.way
      if (!element.current) return
      Object.assign(element.current.style, draw(places.at(-1) ?? 0))
      const isAnimated = duration > 0 && !wantsLessMotion()
      running = isAnimated ? element.current.animate(places.map(draw), duration) : undefined
    }
    follow()
    const leave = motion.changed.listen(follow)
    return () => {
      leave()
      running?.cancel()
    }
  })
}
