import './swinging.css'
import type { ReactNode } from 'react'

interface SwingingProps {
  /** How far to each side, in degrees. */
  angle: number
  /** Milliseconds from one side to the other. */
  duration: number
  children: ReactNode
}

/** Swings its content back and forth about its middle. */
export const Swinging = ({ angle, duration, children }: SwingingProps) => (
  <div
    className="w-fit animate-[swinging_var(--duration)_linear_infinite_alternate] motion-reduce:animate-none"
    style={{ '--angle': `${angle}deg`, '--duration': `${duration}ms` }}
  >
    {children}
  </div>
)
