import { Shimmer } from '@/grocery/base/ui/shimmer'

/** The pills above the first block. */
export const SliderLoading = () => (
  <div role="status" aria-label="Đang tải" className="flex gap-8 px-12 pt-4 pb-8">
    <Shimmer className="h-32 grow rounded-8" />
    <Shimmer className="h-32 grow rounded-8" />
  </div>
)
