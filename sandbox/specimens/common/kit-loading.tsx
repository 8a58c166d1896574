/*
 * Shows spinners, dots and shimmer blocks in several sizes, side by side and without any state or
 * real loading behind them.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import {
  DefaultLoading,
  DotLoadingIndicator,
  LoadingIndicator,
  ShimmerContainer,
} from '@/common/ui/kit/loading-indicators'

/**
 * Where a size is left out, as on the last DotLoadingIndicator, the component's own default shows.
 * The shimmer blocks are sized by classes alone, and aspect-video makes the height of
 * DefaultLoading follow its width.
 */
export default {
  'BrandSpinner, CircularLoading': (
    <div className="flex items-center gap-24">
      <BrandSpinner size="Small" />
      <BrandSpinner size="Medium" />
      <BrandSpinner size="Big" />
      <CircularLoading size={18} />
      <CircularLoading size={16} />
    </div>
  ),
  DotLoadingIndicator: (
    <div className="flex items-center gap-24">
      <DotLoadingIndicator size={8} />
      <DotLoadingIndicator size={10} />
      <DotLoadingIndicator />
    </div>
  ),
  LoadingIndicator: <LoadingIndicator height={120} className="bg-surface" />,
  'ShimmerContainer, DefaultLoading': (
    <div className="flex flex-col gap-8">
      <ShimmerContainer className="h-12 w-120 rounded-10" />
      <ShimmerContainer className="h-14 w-220 rounded-20" />
      <ShimmerContainer className="size-44 rounded-4" />
      <DefaultLoading className="aspect-video rounded-8" />
    </div>
  ),
}
