import { Shimmer } from '@/grocery/base/ui/shimmer'

interface HomeItemLoadingProps {
  /** Of the block without its heading: pixels, or a CSS length. */
  height: number | string
  /** With a bar for the heading above it. */
  hasHeader?: boolean
  /** The room around it. */
  className?: string
}

/** Holds the place of a block that is being loaded. */
export const HomeItemLoading = ({
  height,
  hasHeader = false,
  className = 'px-8 pb-16',
}: HomeItemLoadingProps) => (
  <div role="status" aria-label="Đang tải" className={className}>
    {hasHeader && <Shimmer className="mb-8 h-48 rounded-8" />}
    <div className="grid" style={{ height }}>
      <Shimmer className="rounded-8" />
    </div>
  </div>
)

/** The pills above the first block. */
export const SliderLoading = () => (
  <div role="status" aria-label="Đang tải" className="flex gap-8 px-12 pt-4 pb-8">
    <Shimmer className="h-32 grow rounded-8" />
    <Shimmer className="h-32 grow rounded-8" />
  </div>
)
