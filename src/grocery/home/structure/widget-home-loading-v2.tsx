import { OGShimmer } from '@/grocery/shared/kit/og-shimmer'
import { WidgetHomeItemLoading, WidgetSliderV2Loading } from './widget-home-item-loading'

/** Holds the place of the whole home: pills, categories, products and a banner. */
export const WidgetHomeLoadingV2 = () => (
  <div className="h-full overflow-hidden pt-[calc(env(safe-area-inset-top)+88px)]">
    <WidgetSliderV2Loading />
    <WidgetHomeItemLoading height={188} className="px-12 pt-4 pb-8" />
    <WidgetHomeItemLoading height={251} className="px-12 pb-8" />
    <div className="p-8">
      <OGShimmer className="h-[calc((100vw-16px)*9/32+8px)] rounded-8" />
    </div>
  </div>
)
