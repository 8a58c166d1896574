/*
 * Draws the products of a listing bloc side by side and connects them to the cart. The state of
 * the bloc decides between a failure message, pulsing shapes, an empty message and the row itself.
 * Changes made to quantities elsewhere come in through two signals and are passed to the bloc;
 * taps and steps on a card go out through openProduct and changeQuantity. The look decides on
 * spacing, on whether sightings are reported and on whether there is a scroll bar. The owner of
 * the bloc has to start the load.
 */
import { useRef } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { syncCart, syncQuantity } from '@/grocery/cart/cart-topics'
import { toProducts } from '@/grocery/product/list-feed-entity'
import { useOverLimitPromoDialog } from '@/grocery/shared/dialogs/use-over-limit-promo-dialog'
import { changeQuantity } from '@/grocery/shared/listing/change-quantity'
import { openProduct } from '@/grocery/shared/listing/open-product'
import type { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { useSeenRows } from '@/grocery/shared/listing/use-seen-rows'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { type DishProductLook, WidgetDishProductItem } from './widget-dish-product-item'
import { WidgetScrollBar } from './widget-scroll-bar'

interface WidgetDishProductListingProps {
  listing: ProductListingBloc
  look: DishProductLook
}

/** A few products beside each other. */
export function WidgetDishProductListing({ listing, look }: WidgetDishProductListingProps) {
  const state = useBloc(listing)
  // Shared by the list element, the watcher of seen rows and the scroll bar. It is empty as long
  // as a message or the loading shapes are shown.
  const row = useRef<HTMLUListElement>(null)
  // Sightings are reported for the 'dish' look alone; with 'similar' the callback stops at the
  // comparison. This and the hooks after it must run before the early returns, as React relies on
  // their order.
  const watch = useSeenRows(row, listing.feeds, {
    onSeen: (position) => look === 'dish' && listing.sightings.rowSeen(position),
  })
  const onOverLimit = useOverLimitPromoDialog()
  // This signal carries a single change, so it is wrapped in a list; the one for the whole cart
  // brings a list already. An empty value is skipped in both.
  useSignal(syncQuantity, (change) => change && listing.syncQuantities([change]))
  useSignal(syncCart, (changes) => changes && listing.syncQuantities(changes))

  if (state.kind === 'FeedListingLoadFailure')
    return <WidgetProductListingMessage message="Không tải được dữ liệu" />
  // Covers each kind other than failure and success, so the time before the load begins looks like
  // loading, too.
  if (state.kind !== 'FeedListingLoadSuccess') return <WidgetDishProductLoadingList />
  // The type of the state has been narrowed to success here, which is what makes its feeds
  // readable.
  if (state.feeds.length === 0)
    return <WidgetProductListingMessage message="Hiện tại không có sản phẩm nào" />

  // Goes along with both opening a product and changing its quantity, together with the position
  // in the row.
  const { place } = listing
  return (
    <div className={look === 'dish' ? 'bg-surface' : 'pb-24'}>
      <ul
        ref={row}
        className={`flex overflow-x-auto overscroll-x-contain px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${
          look === 'dish' ? 'gap-12 pt-12 pb-16' : 'gap-8 pt-16 pb-12'
        }`}
      >
        {toProducts(state.feeds).map((product, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
          <li key={position} className="flex shrink-0">
            <div ref={watch} data-position={position} className="flex">
              <WidgetDishProductItem
                product={product}
                look={look}
                onTap={() => void openProduct(product, position, place)}
                onStep={(isIncrease) =>
                  void changeQuantity({ product, position, isIncrease, place, onOverLimit })
                }
              />
            </div>
          </li>
        ))}
      </ul>
      {look === 'similar' && <WidgetScrollBar row={row} />}
    </div>
  )
}

/** Stands in the products' place, as high as they are. */
const WidgetProductListingMessage = ({ message }: { message: string }) => (
  <div className="flex h-273 flex-col items-center justify-center bg-white px-10 text-center">
    <ZVResourceImage image="img_chi1" width={160} height={160} />
    <h3 className="line-clamp-2 text-16 font-medium text-body">{message}</h3>
    <p className="mt-8 line-clamp-2 text-muted">Quay lại sau bạn nhé.</p>
  </div>
)

/**
 * The cards are 245 high and the padding adds 12 and 16, which makes the 273 of the message. The
 * row is clipped, so the last shapes may be cut off on a narrow screen.
 */
const WidgetDishProductLoadingList = () => (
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
