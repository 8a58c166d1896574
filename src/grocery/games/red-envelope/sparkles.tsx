import type { CSSProperties } from 'react'

interface SparklesProps {
  /** What they are in the scene. */
  part: string
  places: readonly CSSProperties[]
  size: number
}

/** Small stars around what stands in the same place. */
export const Sparkles = ({ part, places, size }: SparklesProps) => (
  <div data-part={part} aria-hidden="true" className="pointer-events-none absolute inset-0">
    {places.map((place, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing else that tells them apart
      <span key={index} className="absolute" style={{ width: size, height: size, ...place }}>
        <Star />
      </span>
    ))}
  </div>
)

const Star = () => (
  <svg viewBox="0 0 36 36" aria-hidden="true">
    <path d={star} fill="#ffe08a" />
    <path d={star} fill="#fff7d6" transform="translate(24 2) scale(0.3)" />
  </svg>
)

const star = 'M18 4c1 8 5 13 14 14c-9 1-13 6-14 14c-1-8-5-13-14-14c9-1 13-6 14-14z'
