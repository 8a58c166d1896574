/*
 * Draws the frame as an SVG rectangle over the content, because a CSS border offers no control of
 * dash length. The overlay ignores the pointer, so the content beneath still gets its taps.
 */
import type { ReactNode } from 'react'

interface DashedBorderContainerProps {
  children: ReactNode
  color: string
  strokeWidth?: number
  /** The length of every dash and of every gap. */
  dashLength?: number
  radius?: number
  width?: number | string
  height?: number | string
}

/** Centres its content in a dashed frame, which follows round corners. */
export function DashedBorderContainer({
  children,
  color,
  strokeWidth = 1,
  dashLength = 2,
  radius = 0,
  width,
  height,
}: DashedBorderContainerProps) {
  // A stroke lies half on each side of its path, so the rectangle is inset by half the stroke: at
  // a stroke of 2 in a box 100 wide it starts at 1 and is 98 wide. The corner radius shrinks by
  // the same half, from 8 to 7.
  const size = `calc(100% - ${strokeWidth}px)`
  return (
    <div
      className="relative flex items-center justify-center overflow-clip"
      style={{ width: width ?? 'fit-content', height, borderRadius: radius }}
    >
      {children}
      <svg
        className="pointer-events-none absolute overflow-visible"
        style={{ inset: strokeWidth / 2, width: size, height: size }}
        aria-hidden="true"
      >
        <rect
          width="100%"
          height="100%"
          rx={Math.max(0, radius - strokeWidth / 2)}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth}
          strokeDasharray={dashLength}
        />
      </svg>
    </div>
  )
}
