import { type ReactNode, useRef } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'

interface StationSheetProps {
  children: ReactNode
  /** Its height and ground. */
  className?: string
}

/** A sheet with round corners that a finger pulls down and away. */
export function StationSheet({ children, className = '' }: StationSheetProps) {
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, true)
  return (
    <section
      ref={sheet}
      className={`relative flex min-h-0 flex-col overflow-hidden rounded-t-16 bg-white pb-[env(safe-area-inset-bottom)] ${className}`}
    >
      {children}
    </section>
  )
}
