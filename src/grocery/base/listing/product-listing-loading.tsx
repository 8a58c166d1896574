import { currentListingType } from '../core/grocery-shared'

/** The shapes of the products that are to come. They stand still: a page that is loading has better things to draw. */
export const ProductListingLoading = () => (
  <div role="status" aria-label="Đang tải sản phẩm" className="@container bg-white">
    {Array.from({ length: currentListingType() === 'grid' ? 4 : 5 }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <div key={row} className="flex gap-8 border-b border-line p-12 @min-[415px]:gap-12">
        <div className="size-120 shrink-0 rounded-8 bg-line @min-[375px]:size-145 @min-[415px]:size-160" />
        <div className="flex grow flex-col items-start gap-8 *:rounded-4 *:bg-line">
          <div className="h-16 w-1/2" />
          <div className="h-16 w-full" />
          <div className="h-16 w-3/4" />
          <div className="h-20 w-2/5" />
          <div className="mt-auto size-28 self-end" />
        </div>
      </div>
    ))}
  </div>
)
