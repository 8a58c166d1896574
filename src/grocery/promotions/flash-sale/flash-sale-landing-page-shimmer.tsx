import { ProductListingLoading } from '@/grocery/base/listing/product-listing-loading'
import { SelectedTabShape } from '@/grocery/base/ui/selected-tab-shape'
import { Shimmer } from '@/grocery/base/ui/shimmer'

/** The shapes of the sale that is to come. */
export const FlashSaleLandingPageShimmer = () => (
  <div className="flex size-full flex-col overflow-hidden">
    <div className="relative h-44 w-1/2 shrink-0 px-32 py-12">
      <SelectedTabShape isFirst className="absolute inset-0" />
      <Shimmer className="relative h-20 rounded-4" />
    </div>
    <div className="grow bg-white">
      <Shimmer className="m-8 h-100 rounded-4" />
      <div className="flex overflow-hidden *:shrink-0">
        {['w-84', 'w-85', 'w-88', 'w-93'].map((width) => (
          <Shimmer key={width} className={`m-8 h-32 rounded-4 ${width}`} />
        ))}
      </div>
      <div className="mt-8 border-t border-line pt-12">
        <ProductListingLoading />
      </div>
    </div>
  </div>
)
