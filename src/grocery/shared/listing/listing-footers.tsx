import { useRef } from 'react'
import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'

interface WidgetLoadMoreProps {
  /** Called when the buyer nears the end, once for each `rows`. */
  onNear: () => void
  /** Tells one state of the list from another. */
  rows: string
}

/** Stands below the last row while there are further pages, and asks for the next one. */
export function WidgetLoadMore({ onNear, rows }: WidgetLoadMoreProps) {
  const element = useRef<HTMLDivElement>(null)
  useNearViewport(element, onNear, { key: rows })
  return (
    <div ref={element} role="status" aria-label="Đang tải" className="flex justify-center py-12">
      <ZvdsSpinner />
    </div>
  )
}

/** Stands there when the next page couldn't be loaded. */
export const MissingPage = ({ onRetry }: { onRetry: () => void }) => (
  <div role="alert" className="flex items-center justify-center gap-8 p-16 text-muted">
    Không tải được dữ liệu.
    <button type="button" className="-my-12 py-12 font-medium text-info" onClick={onRetry}>
      Thử lại
    </button>
  </div>
)

export const WidgetListingEnd = ({ text = 'Không còn sản phẩm nào' }: { text?: string }) => (
  <p className="p-16 text-center text-muted">{text}</p>
)
