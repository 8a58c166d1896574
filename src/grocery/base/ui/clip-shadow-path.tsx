import type { ReactNode } from 'react'

interface ClipShadowPathProps {
  /** As in CSS: `0 4px 8px rgb(0 0 0 / 12%)`. */
  shadow: string
  /** A CSS shape: `path(…)`, `polygon(…)`. */
  clipPath: string
  children: ReactNode
}

/** Cuts its content to a shape that throws a shadow. */
export const ClipShadowPath = ({ shadow, clipPath, children }: ClipShadowPathProps) => (
  <div style={{ filter: `drop-shadow(${shadow})` }}>
    <div style={{ clipPath }}>{children}</div>
  </div>
)
