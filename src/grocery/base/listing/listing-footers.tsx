import { useRef, useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'

interface LoadMoreProps {
  /** For lists that don't tell when the buyer nears their end: called once for each `rows`. */
  onNear?: () => void
  rows?: string
}

/** Stands below the last row while there are further pages. */
export function LoadingMore({ onNear, rows }: LoadMoreProps) {
  const element = useRef<HTMLDivElement>(null)
  // Out of sight it must not turn: that would keep the whole list busy.
  const [isNear, setNear] = useState(false)
  const near = () => {
    setNear(true)
    onNear?.()
  }
  useNearViewport(element, near, { ...(rows && { key: rows }), onFar: () => setNear(false) })
  return (
    <div ref={element} role="status" aria-label="Đang tải" className="flex h-56 items-center justify-center">
      {isNear && <BrandSpinner />}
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

export const ListingEnd = ({ text = 'Không còn sản phẩm nào' }: { text?: string }) => (
  <p className="p-16 text-center text-muted">{text}</p>
)
