import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of the first brands and of the line that counts them. */
export const BrandsLoading = () => (
  <div role="status" aria-label="Đang tải">
    <Shape className="mt-13 mb-10 h-12 w-1/2 rounded-6" />
    <div className="grid grid-cols-3 gap-x-8 gap-y-16">
      {Array.from({ length: 24 }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <div key={place}>
          <Shape className="aspect-218/138 rounded-6" />
          <Shape className="mx-auto mt-8 h-12 w-1/2 rounded-6" />
        </div>
      ))}
    </div>
  </div>
)

const Shape = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} highlightColor="#f5f5f5" />
)
