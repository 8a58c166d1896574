import './wheel-kit.css'
import type { ReactNode } from 'react'

interface BobbingProps {
  children: ReactNode
  /** How far it goes, in parts of its own height; up when negative. */
  way: number
  easing?: string
}

/** Goes up and down without end. */
export const Bobbing = ({ children, way, easing = bounceIn }: BobbingProps) => (
  <div
    className="animate-[wheel-bobbing_1000ms_infinite_alternate] motion-reduce:animate-none"
    style={{ '--way': `${way * 100}%`, animationTimingFunction: easing }}
  >
    {children}
  </div>
)

/** Falls back three times, ever less, before it goes. */
const bounceIn =
  'linear(0, 0.0156 4.5%, 0 9%, 0.0625 18.2%, 0 27.3%, 0.14, 0.25 45.5%, 0.19, 0 63.6%, 0.2, 0.53 75%, 0.77 82.5%, 0.94 91%, 1)'
