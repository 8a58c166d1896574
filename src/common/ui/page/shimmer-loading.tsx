import { type ReactNode, useId } from 'react'
import './shimmer-loading.css'

interface ShimmerLoadingProps {
  children: ReactNode
  /** A CSS colour. */
  color: string
  /**
   * `transparent` lets the light pass over the view itself, `colours` over its shape alone; `gradient` fades the shape
   * out towards its lower left corner.
   */
  type?: 'transparent' | 'gradient' | 'colours'
}

/** Draws the shape of a view in one colour, with a light that passes through it. */
export function ShimmerLoading({ children, color, type = 'transparent' }: ShimmerLoadingProps) {
  const filter = useId()
  const mask = type === 'gradient' ? fading : gap
  return (
    <div className="grid *:col-start-1 *:row-start-1">
      {type === 'transparent' && children}
      <div
        aria-hidden={type === 'transparent'}
        inert={type === 'transparent'}
        className="animate-[shimmer-gap_1500ms_linear_infinite]"
        style={{ maskImage: mask, WebkitMaskImage: mask, maskSize: '300% 100%', WebkitMaskSize: '300% 100%' }}
      >
        <div style={{ filter: `url("#${filter}")` }}>{children}</div>
      </div>
      <svg className="size-0" aria-hidden="true">
        <filter id={filter} colorInterpolationFilters="sRGB">
          <feFlood floodColor={color} />
          <feComposite in2="SourceAlpha" operator="in" />
        </filter>
      </svg>
    </div>
  )
}

// Three times as wide as the view: the middle third is the light, which comes in and leaves wholly.
const gap = 'linear-gradient(to right, black 45%, transparent 50%, black 55%)'
const fading = 'linear-gradient(to bottom left, black 33%, transparent 67%)'
