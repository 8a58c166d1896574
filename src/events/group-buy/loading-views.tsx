/*
 * Draws shimmering placeholder shapes that stand in for lists while these load: one heading bar
 * with nine card blocks, or ten rows of a round picture and a text bar. Both layouts are built
 * from the same bar, sized by the class they pass.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

export const LoadingBar = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} color="var(--color-line)" highlightColor="var(--color-surface)" />
)

/** Holds the place of a list of groups. */
export const LoadingCards = () => (
  <div className="flex flex-col gap-16 px-16 py-8">
    <LoadingBar className="h-23 w-2/5" />
    {places(9).map((place) => (
      <LoadingBar key={place} className="h-100 rounded-8" />
    ))}
  </div>
)

/** Holds the place of a list of members. */
export const LoadingRows = () => (
  <div className="flex flex-col gap-16 px-16 py-8">
    {places(10).map((place) => (
      <div key={place} className="flex items-center gap-12">
        <LoadingBar className="size-40 rounded-full" />
        <LoadingBar className="h-21 w-2/5" />
      </div>
    ))}
  </div>
)

/**
 * Gives the numbers from 0 up to count - 1 as stable React keys: places(3) is [0, 1, 2].
 */
const places = (count: number) => Array.from({ length: count }, (_, place) => place)
