import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { SliderLoading } from '../blocks/slide-info/slider-loading'

/** Holds the place of the whole home: pills, categories, products and a banner. */
export const HomeLoading = () => (
  <div className="h-full overflow-hidden pt-[calc(env(safe-area-inset-top)+88px)]">
    {/* The phone looks for its letters while the answer is on its way. */}
    <p aria-hidden="true" className="invisible absolute text-12">
      Tìm <b className="font-medium">sản</b> <b>phẩm</b> 9.000đ
    </p>
    <SliderLoading />
    <BlockLoading height={188} className="px-12 pt-4 pb-8" />
    <BlockLoading height={251} className="px-12 pb-8" />
    <div className="p-8">
      <Shimmer className="h-[calc((100vw-16px)*9/32+8px)] rounded-8" />
    </div>
  </div>
)
