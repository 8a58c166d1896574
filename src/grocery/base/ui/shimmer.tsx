import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of something that is being loaded. Its size and corners are given as classes: `h-20 w-120 rounded-4`. */
export const Shimmer = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} color="var(--color-line)" highlightColor="var(--color-surface)" />
)
