import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of a strip of deals. */
export const FlashSaleLoading = () => (
  <div role="status" aria-label="Đang tải" className="mx-12 overflow-hidden rounded-4 bg-surface">
    <div className="grid h-36 grid-cols-[6fr_5fr_5fr] items-center bg-linear-to-r from-[#424242] to-[#e0e0e0]">
      <div className="col-start-2 flex justify-center gap-8">
        {[0, 1, 2].map((place) => (
          <ShimmerContainer key={place} className="size-20 rounded-6" />
        ))}
      </div>
      <ShimmerContainer className="mr-8 h-14 rounded-8" />
    </div>
    <div className="flex gap-6 overflow-hidden p-6">
      {[0, 1, 2, 3].map((place) => (
        <div key={place} className="shrink-0">
          <ShimmerContainer className="size-100 rounded-4" />
          <ShimmerContainer className="mt-6 h-12 w-60 rounded-8" />
          <ShimmerContainer className="mt-8 h-20 w-81 rounded-8" />
        </div>
      ))}
    </div>
  </div>
)
