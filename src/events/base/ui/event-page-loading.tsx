/*
 * Draws grey shimmering shapes in the layout of an event page, with one status label for screen
 * readers in place of the separate shapes.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of a page of blocks: a banner, a title, tabs and products. */
export const EventPageLoading = () => (
  <div role="status" aria-label="Đang tải" className="size-full overflow-hidden bg-[#d2d2d2]">
    <Shape className="mt-40 h-220" />
    <Shape className="m-12 h-50 rounded-3" />
    <div className="flex h-45 px-6">
      {places(4).map((place) => (
        <div key={place} className="grow px-6 pt-12">
          <Shape className="h-11 rounded-10" />
        </div>
      ))}
    </div>
    <div className="mt-12 grid grid-cols-2 gap-x-6 bg-[#f1f1f1] px-6">
      {places(6).map((place) => (
        <div key={place} className="mt-4 overflow-hidden rounded-3 bg-white pb-40">
          <Shape className="aspect-square rounded-3" />
          <Shape className="mt-16 h-8 w-[87%] rounded-4" />
          <Shape className="mt-16 h-8 w-[87%] rounded-4" />
        </div>
      ))}
    </div>
  </div>
)

/**
 * Size, margin and corners come from the caller; the shared highlight keeps the shimmer alike
 * everywhere.
 */
const Shape = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} highlightColor="#eee" />
)

/**
 * Numbers from 0 to map over, which serve as keys too: places(4) is [0, 1, 2, 3].
 */
const places = (count: number) => Array.from({ length: count }, (_, place) => place)
