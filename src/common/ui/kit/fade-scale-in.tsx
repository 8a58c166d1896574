import type { ReactNode } from 'react'
import './keyframes.css'

/** Fades its content in and lets it grow to its size, once. */
export const FadeScaleIn = ({ children, duration = 500 }: { children: ReactNode; duration?: number }) => (
  <div
    className="animate-[fade-scale-in_cubic-bezier(0,0,0.2,1)_backwards]"
    style={{ animationDuration: `${duration}ms` }}
  >
    {children}
  </div>
)
