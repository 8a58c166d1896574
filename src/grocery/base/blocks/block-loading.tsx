import { Shimmer } from '../ui/shimmer'

interface BlockLoadingProps {
  /** Of the block without its heading: pixels, or a CSS length. */
  height: number | string
  /** With a bar for the heading above it. */
  hasHeader?: boolean
  /** The room around it. */
  className?: string
}

/** Holds the place of a block that is being loaded. */
export const BlockLoading = ({ height, hasHeader = false, className = 'px-8 pb-16' }: BlockLoadingProps) => (
  <div role="status" aria-label="Đang tải" className={className}>
    {hasHeader && <Shimmer className="mb-8 h-48 rounded-8" />}
    <div className="grid" style={{ height }}>
      <Shimmer className="rounded-8" />
    </div>
  </div>
)
