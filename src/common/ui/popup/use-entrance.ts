import { type RefObject, useLayoutEffect, useRef } from 'react'

export interface Entrance {
  /** Milliseconds; 0 shows the popup at once. */
  duration?: number
  easing?: string
  /** Where it comes from. */
  from?: Keyframe
}

/** Gives the route around a view its own way in. On the way out it moves as all routes of its kind. */
export function useEntrance(view: RefObject<HTMLElement | null>, entrance: Entrance): void {
  const first = useRef(entrance)
  useLayoutEffect(() => {
    const { from, ...timing } = first.current
    // The route starts to move right after its content has been put in.
    queueMicrotask(() => {
      const popup = view.current?.closest('[role=dialog], [data-page]')
      const barrier = popup?.parentElement?.querySelector(':scope > [data-barrier]')
      for (const animation of [popup, barrier].flatMap((element) => element?.getAnimations() ?? [])) {
        const { effect } = animation
        if (!(effect instanceof KeyframeEffect)) continue
        effect.updateTiming(timing)
        if (from && effect.target === popup) effect.setKeyframes([from, { transform: 'none', opacity: 1 }])
      }
    })
  }, [view])
}
