import './swelling.css'
import type { ReactNode } from 'react'

interface PulseProps {
  children: ReactNode
  /** How large it gets. */
  largest?: number
  /** Milliseconds of the way there; the way back takes as long. */
  duration?: number
  easing?: string
  className?: string
}

/** Swells and shrinks without end, to be noticed. */
export const Pulse = ({
  children,
  largest = 1.2,
  duration = 800,
  easing = 'ease-in-out',
  className = '',
}: PulseProps) => (
  <div
    className={`animate-[swelling_var(--duration)_var(--easing)_infinite_alternate] motion-reduce:animate-none ${className}`}
    style={{ '--largest': largest, '--duration': `${duration}ms`, '--easing': easing }}
  >
    {children}
  </div>
)
