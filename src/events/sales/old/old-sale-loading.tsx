/*
 * Draws shimmering boxes in the layout of the loaded sale, with a category row 53 high as in the
 * real one, while the status role and its label announce the loading.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { saleGround } from '../views/sale-ground'
import { LoadingCards } from '../views/sale-loading'

/** Holds the place of the slots, the banner, the categories and the first deals. */
export const OldSaleLoading = () => (
  <div role="status" aria-label="Đang tải" className="min-h-0 grow overflow-hidden">
    <div className={`pb-12 ${saleGround}`}>
      <div className="mb-10 flex h-60 pt-10">
        {places.map((place) => (
          <div key={place} className="flex flex-1 flex-col items-center justify-center gap-12">
            <ShimmerContainer className="h-8 w-38 rounded-4" />
            <ShimmerContainer className="h-8 w-58 rounded-4" />
          </div>
        ))}
      </div>
      <ShimmerContainer className="mx-16 aspect-[750/190] rounded-6" />
    </div>
    <div className="mb-10 flex h-53 gap-8 bg-white px-8 py-10">
      {places.map((place) => (
        <ShimmerContainer key={place} className="h-33 flex-1 rounded-20" />
      ))}
    </div>
    <LoadingCards sale="daily" layout="grid" count={4} />
  </div>
)

/**
 * Both rows of four boxes use these numbers, merely as React keys. The component reads them when
 * it renders, after the module has run, so they can stand below it.
 */
const places = [0, 1, 2, 3]
