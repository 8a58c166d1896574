/*
 * Draws shimmering shapes in roughly the layout of the content to come, so the page shifts less
 * once it arrives. All three views are built from `Shape`, repeated by `places`.
 * `DailyMissionsLoading` has no status role of its own; on the missions page it stands below
 * `TicketCardLoading`, which announces the loading.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/** Holds the place of the counters and the board of letters. */
export const TicketCardLoading = () => (
  <div role="status" aria-label="Đang tải" className="flex flex-col gap-16 px-16">
    <div className="flex justify-around rounded-16 bg-white py-12">
      {places(3).map((place) => (
        <div key={place} className="flex flex-col items-center gap-7">
          <Shape className="h-20 w-80 rounded-6" />
          <Shape className="h-8 w-60 rounded-4" />
        </div>
      ))}
    </div>
    <div className="rounded-16 bg-white px-16 pt-20 pb-20">
      <Shape className="h-20 w-150 rounded-6" />
      <Shape className="mt-20 mb-16 h-8 rounded-4" />
      <div className="grid grid-cols-4 gap-x-4 gap-y-12">
        {places(8).map((place) => (
          <Shape key={place} className="h-42 rounded-12" />
        ))}
      </div>
    </div>
  </div>
)

/** Holds the place of the missions of the day. */
export const DailyMissionsLoading = () => (
  <div className="mx-16 flex flex-col gap-24 rounded-16 bg-white px-16 py-20">
    <Shape className="h-16 w-200 rounded-6" />
    {places(5).map((place) => (
      <div key={place} className="flex items-center gap-10">
        <Shape className="size-30 rounded-4" />
        <div className="grow">
          <Shape className="h-8 w-4/5 rounded-4" />
          <Shape className="mt-8 h-8 w-1/2 rounded-4" />
        </div>
        <Shape className="h-24 w-79 rounded-8" />
      </div>
    ))}
  </div>
)

/** Holds the place of the letters and numbers that the buyer has. */
export const LettersLoading = () => (
  <div role="status" aria-label="Đang tải" className="flex flex-col gap-8 px-16 pt-20">
    <Shape className="mb-12 h-20 w-150 rounded-6" />
    {places(14).map((place) => (
      <Shape key={place} className="h-40 shrink-0 rounded-12" />
    ))}
  </div>
)

/**
 * Has no size of its own, so each use must give one by its classes. It is defined below its users,
 * which works because they reach for it on rendering, after the module has run.
 */
const Shape = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} highlightColor="#eee" />
)

/**
 * Counts from zero: `places(3)` gives 0, 1 and 2. The lists have a fixed length and order, so
 * these numbers serve as keys.
 */
const places = (count: number) => Array.from({ length: count }, (_, place) => place)
