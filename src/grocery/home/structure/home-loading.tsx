import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { SliderLoading } from '../blocks/slide-info/slider-loading'

/** Holds the place of the whole home: pills, categories, products and a banner. */
export const HomeLoading = () => (
  <div className="h-full overflow-hidden pt-[calc(env(safe-area-inset-top)+88px)]">
    <SliderLoading />
    <BlockLoading height={188} className="px-12 pt-4 pb-8" />
    <BlockLoading height={251} className="px-12 pb-8" />
    <div className="p-8">
      <Shimmer className="h-[calc((100vw-16px)*9/32+8px)] rounded-8" />
    </div>
  </div>
)
