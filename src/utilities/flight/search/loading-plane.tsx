/*
 * Shows progress while flights are searched for, although the real progress isn't known: the line
 * runs by time alone, for 15 seconds, and then rests 15% short of the end.
 */
import { useEffect, useRef } from 'react'

/** A line behind a plane, which gets slower and never quite arrives. */
export function LoadingPlane() {
  const line = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // The element's own class already holds it at the first keyframe, so the line doesn't flash at
    // full width before the effect runs.
    const animation = line.current?.animate(
      [{ transform: 'translateX(-100%)' }, { transform: 'translateX(-15%)' }],
      { duration: 15_000, easing: 'cubic-bezier(0.1, 0.7, 0.3, 1)', fill: 'forwards' },
    )
    // Also ends the resting position that the animation would otherwise keep.
    return () => animation?.cancel()
  }, [])
  return (
    <div
      role="progressbar"
      aria-label="Đang tìm chuyến bay"
      className="absolute inset-x-0 -bottom-8 h-16 overflow-x-clip"
    >
      <div ref={line} className="flex size-full items-center [transform:translateX(-100%)]">
        <div className="h-3 grow rounded-2 bg-linear-to-r from-[#ffa04f] to-utility-red" />
        <svg viewBox="0 0 24 24" className="ml-2 size-16 rotate-90 text-utility-red" aria-hidden="true">
          <path
            fill="currentColor"
            d="M21 16v-2l-8-5V3.500a1.500 1.500 0 0 0-3 0V9l-8 5v2l8-2.500V19l-2 1.500V22l3.500-1 3.500 1v-1.500L13 19v-5.500z"
          />
        </svg>
      </div>
    </div>
  )
}
