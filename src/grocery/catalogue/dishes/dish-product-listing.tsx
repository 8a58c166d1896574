/*
 * Shows a product listing as a row of cards or, when there is no row to show, as something of the
 * same height. The kind of the bloc's state picks the view: a message with a retry button after a
 * failed load, pulsing shapes until a load has succeeded, a message for an empty list, and
 * otherwise the cards. The first load is left to whoever owns the bloc; from here it is only
 * repeated through the retry button. The look sets the spacing, and any look but 'dish' also gets
 * a scroll bar.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { ProductRow } from '@/grocery/base/listing/product-row'
import { useSyncedQuantities } from '@/grocery/base/listing/use-synced-quantities'
import { useBloc } from '@/platform/state/use-bloc'
import { DishProductItem, type DishProductLook } from './dish-product-item'
import { ScrollBar } from './scroll-bar'

interface DishProductListingProps {
  listing: ProductListingBloc
  look: DishProductLook
}

/** The products of a sheet, or why there are none. */
export function DishProductListing({ listing, look }: DishProductListingProps) {
  const { kind } = useBloc(listing)
  // Has to stay above the returns below, since React needs the same hooks in the same order on
  // each render.
  useSyncedQuantities(listing)
  if (kind === 'FeedListingLoadFailure')
    return <ProductListingMessage message="Không tải được dữ liệu" onRetry={() => void listing.load()} />
  // Failure is ruled out above, so any other kind short of success, such as the one before the
  // first load, shows the shapes.
  if (kind !== 'FeedListingLoadSuccess') return <DishProductLoadingList />
  // Asked only after success: an empty list says nothing while the answer is still on its way.
  if (listing.feeds.length === 0) return <ProductListingMessage message="Hiện tại không có sản phẩm nào" />
  return look === 'dish' ? (
    <div className="bg-surface">
      <ProductRow listing={listing} className="gap-12 px-16 pt-12 pb-16">
        {(card) => <DishProductItem {...card} look={look} />}
      </ProductRow>
    </div>
  ) : (
    <div className="pb-24">
      <ProductRow
        listing={listing}
        className="gap-8 px-16 pt-16 pb-12"
        scrollBar={(row) => <ScrollBar row={row} />}
      >
        {(card) => <DishProductItem {...card} look={look} />}
      </ProductRow>
    </div>
  )
}

/** Stands in the products' place, as high as they are. */
const ProductListingMessage = ({ message, onRetry }: { message: string; onRetry?: () => void }) => (
  <div className="flex h-273 flex-col items-center justify-center bg-white px-10 text-center">
    <ZVResourceImage image="img_chi1" width={160} height={160} />
    <h3 className="line-clamp-2 text-16 font-medium text-body">{message}</h3>
    <p className="mt-8 line-clamp-2 text-muted">Quay lại sau bạn nhé.</p>
    {onRetry && <SmallButton label="Thử lại" onTap={onRetry} className="mt-12" />}
  </div>
)

/**
 * Four cards of height 245 with 12 above and 16 below make 273, the height of the message, so
 * changing from one to the other doesn't move the sheet.
 */
const DishProductLoadingList = () => (
  <div role="status" aria-label="Đang tải sản phẩm" className="bg-surface">
    <div className="flex animate-pulse gap-12 overflow-hidden px-16 pt-12 pb-16">
      {[0, 1, 2, 3].map((place) => (
        <div
          key={place}
          className="flex h-245 w-108 shrink-0 flex-col gap-8 rounded-4 bg-white p-8 *:rounded-4 *:bg-line"
        >
          <div className="-mx-8 -mt-8 h-108" />
          <div className="h-32" />
          <div className="h-12 w-[56%]" />
          <div className="mt-auto h-32" />
        </div>
      ))}
    </div>
  </div>
)
