import type { ReactNode } from 'react'
import './referral-game.css'

/** Swings its content to and fro. */
export const Shaking = ({ children }: { children: ReactNode }) => (
  <div className="animate-[referral-game-swinging_800ms_linear_infinite_alternate] motion-reduce:animate-none">
    {children}
  </div>
)
