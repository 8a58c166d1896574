/*
 * Covers the product page while its bloc is loading. Where nothing can be seen yet it draws white
 * with shimmering shapes; where something is already on the page it lays only a spinner on top.
 */
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { useBloc } from '@/platform/state/use-bloc'
import type { PDBloc } from './pd-bloc'

/** Holds the product's place until it is there. What is loaded anew stays, below a spinner. */
export function PDLoading({ page }: { page: PDBloc }) {
  const { isLoading, hasContent } = useBloc(page, {
    // A failed load counts as content too, so a retry spins over the error message instead of
    // hiding it under shapes.
    select: ({ isLoading, isFailed, detail }) => ({ isLoading, hasContent: isFailed || !!detail }),
  })
  if (!isLoading) return null
  if (hasContent) {
    // Without pointer-events-none this layer would swallow taps and scrolling meant for the
    // content below.
    return (
      <div className="pointer-events-none absolute inset-0 z-2">
        <CentredSpinner />
      </div>
    )
  }
  return (
    <div role="status" aria-label="Đang tải" className="absolute inset-0 z-2 overflow-hidden bg-white">
      <Shimmer className="aspect-square w-full" />
      <div className="flex flex-col gap-12 p-16">
        <Shimmer className="h-22 w-4/5 rounded-4" />
        <Shimmer className="h-34 w-2/5 rounded-4" />
        <Shimmer className="mt-8 h-16 w-full rounded-4" />
        <Shimmer className="h-16 w-3/5 rounded-4" />
      </div>
    </div>
  )
}
