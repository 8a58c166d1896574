import type { ReactNode } from 'react'
import { toGradient } from '../goods/to-color'
import { GroceryPicture } from '../ui/grocery-picture'

interface BlockSurfaceProps {
  /** The server's colours from top to bottom. */
  colors?: readonly string[]
  /** A picture that fills the block. */
  image?: string
  label?: string
  testId?: string
  /** Margins, corners, and the ground where neither of them is there. */
  className?: string
  children: ReactNode
}

/** A block with what lies behind its content. */
export const BlockSurface = ({
  colors = [],
  image,
  label,
  testId,
  className = '',
  children,
}: BlockSurfaceProps) => (
  <section
    aria-label={label}
    data-testid={testId}
    className={`relative isolate overflow-hidden ${className}`}
    style={{ background: toGradient(colors) }}
  >
    {image && (
      <GroceryPicture
        url={image}
        fit="cover"
        placeholder={null}
        className="absolute inset-0 -z-1 size-full"
      />
    )}
    {children}
  </section>
)
