/*
 * Draws a shimmering card with the same margins and rounding as a shop card, so little moves when
 * the real one arrives.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of a shop, or of the flash deals. */
export const ShopCardLoading = () => (
  <div
    role="status"
    aria-label="Đang tải"
    className="mx-16 mb-8 flex flex-col gap-12 rounded-8 bg-white p-12"
  >
    <div className="flex gap-8">
      <Bar className="size-40 shrink-0 rounded-full" />
      <Bar className="h-40 grow rounded-8" />
    </div>
    <Bar className="h-10 rounded-8" />
    <Bar className="aspect-4/1 rounded-8" />
    <Bar className="h-35 rounded-8" />
  </div>
)

/**
 * Size and shape come from the caller's classes; only the two shimmer colours are fixed here.
 */
const Bar = ({ className }: { className: string }) => (
  <ShimmerContainer
    className={className}
    color="var(--color-line-strong)"
    highlightColor="var(--color-line)"
  />
)
