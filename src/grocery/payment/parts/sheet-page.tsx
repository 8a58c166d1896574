import { type ReactNode, useRef } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'

/** The white ground of a sheet that is opened as a page. */
export function SheetPage({ children }: { children: ReactNode }) {
  const sheet = useRef<HTMLDivElement>(null)
  useDragShut(sheet, true)
  return (
    <div ref={sheet} className="flex min-h-0 flex-col rounded-t-8 bg-white pb-[env(safe-area-inset-bottom)]">
      {children}
    </div>
  )
}
