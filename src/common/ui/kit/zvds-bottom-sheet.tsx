import { type ReactNode, useRef } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { useDragDown } from './use-drag-down'

/** The white surface of a sheet. */
export const ZvdsBottomSheet = ({ children }: { children: ReactNode }) => (
  <div className="min-h-0 overflow-y-auto overscroll-contain rounded-t-8 bg-white">{children}</div>
)

/** Opens a sheet as high as its content, up to the whole screen. */
export function showBottomSheet(content: ReactNode, navigator = rootNavigator): void {
  void navigator.push(<Sheet>{content}</Sheet>, { kind: 'sheet' })
}

function Sheet({ children }: { children: ReactNode }) {
  const sheet = useRef<HTMLDivElement>(null)
  const close = useClose()
  useDragDown(sheet, close)
  return (
    <div ref={sheet} className="flex min-h-0 flex-col">
      <ZvdsBottomSheet>{children}</ZvdsBottomSheet>
    </div>
  )
}
