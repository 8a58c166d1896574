import type { ReactNode } from 'react'

/** A time on a dark ground. */
export const Pill = ({ children }: { children: ReactNode }) => (
  <span className="flex h-22 min-w-120 items-center justify-center rounded-4 bg-body px-8 font-bold text-12 text-white">
    {children}
  </span>
)
