import type { ReactNode } from 'react'

interface WayStripProps {
  isReturn: boolean
  children: ReactNode
  /** Stands at the right end. */
  aside: ReactNode
}

/** Tells which way of a trip is meant: the train drives to the other side on the way back. */
export const WayStrip = ({ isReturn, children, aside }: WayStripProps) => (
  <div className="flex shrink-0 items-center gap-8 bg-[#4a90e2] px-12 py-4 font-medium text-14 text-white">
    <svg
      viewBox="0 0 28 28"
      className={`size-28 shrink-0 ${isReturn ? '-scale-x-100' : ''}`}
      fill="currentColor"
      aria-hidden="true"
    >
      <path
        fillRule="evenodd"
        d="M2 8h13c5 0 9 4 10.5 9 .4 1.5-.6 3-2.200 3H2zm2.5 3v3.5h4V11zm6 0v3.5h4V11zm6 .1v3.400h4.800a9 9 0 0 0-4.800-3.400z"
      />
      <path d="M2 22h24v1.5H2z" />
    </svg>
    <div className="min-w-0 grow">{children}</div>
    <div className="text-right">{aside}</div>
  </div>
)
