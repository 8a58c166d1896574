/*
 * Puts the spinners, dots, shimmers and loading boxes of the kit side by side in their sizes.
 * These need no state; only the last entry has a button, which shows and hides three pieces to
 * replay how they appear.
 */
import { useState } from 'react'
import { AnimatedDelayVisibility, FeeLoadingIndicator } from '@/common/ui/kit/animated-delay-visibility'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { FadeScaleInWidget } from '@/common/ui/kit/fade-scale-in-widget'
import {
  DefaultLoadingWidget,
  DotLoadingIndicator,
  LoadingIndicator,
  ShimmerContainer,
} from '@/common/ui/kit/loading-indicators'
import { ZvdsSmallBtnLabel } from '@/common/ui/kit/zvds-buttons'
import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'

/**
 * DotLoadingIndicator without a size shows its default next to 8 and 10. The shimmers take their
 * shape from the class name alone.
 */
export default {
  'ZvdsSpinner, CircularLoading': (
    <div className="flex items-center gap-24">
      <ZvdsSpinner size="Small" />
      <ZvdsSpinner size="Medium" />
      <ZvdsSpinner size="Big" />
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
  'ShimmerContainer, DefaultLoadingWidget': (
    <div className="flex flex-col gap-8">
      <ShimmerContainer className="h-12 w-120 rounded-10" />
      <ShimmerContainer className="h-14 w-220 rounded-20" />
      <ShimmerContainer className="size-44 rounded-4" />
      <DefaultLoadingWidget className="aspect-video rounded-8" />
    </div>
  ),
  'AnimatedDelayVisibility, FeeLoadingIndicator, FadeScaleInWidget': <Appearances />,
}

/**
 * One flag drives three pieces in two ways. The first two stay mounted and get the flag as a prop,
 * so they can react to both changes. FadeScaleInWidget is added and removed, so each 'Hiện' mounts
 * it anew and each 'Ẩn' takes it away at once.
 */
function Appearances() {
  // Starts as true, so the first tap hides the pieces and the second shows them appear.
  const [isShown, setIsShown] = useState(true)
  return (
    <div className="flex items-center gap-16">
      <ZvdsSmallBtnLabel label={isShown ? 'Ẩn' : 'Hiện'} onTap={() => setIsShown(!isShown)} />
      <AnimatedDelayVisibility visible={isShown}>Phí giao dịch</AnimatedDelayVisibility>
      <FeeLoadingIndicator loading={isShown} />
      {isShown && <FadeScaleInWidget>Vé xe</FadeScaleInWidget>}
    </div>
  )
}
