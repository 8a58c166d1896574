import { type ReactNode, type RefObject, useRef } from 'react'
import { useSeenRows } from '@/common/ui/scroll/use-seen-rows'
import { useBloc } from '@/platform/state/use-bloc'
import { useOverLimitPromoDialog } from '../dialogs/use-over-limit-promo-dialog'
import { toProducts } from '../goods/list-feed'
import type { ProductEntity } from '../goods/product-entity'
import { changeQuantity } from './change-quantity'
import { openProduct } from './open-product'
import type { ProductListingBloc } from './product-listing-bloc'

interface ProductRowProps {
  listing: ProductListingBloc
  /** Its space, and that between the cards. */
  className: string
  /** Draws below the row what shows how far it was scrolled. */
  scrollBar?: (row: RefObject<HTMLElement | null>) => ReactNode
  children: (card: ProductCardProps) => ReactNode
}

export interface ProductCardProps {
  product: ProductEntity
  onTap: () => void
  onStep: (isIncrease: boolean) => void
}

/** A few products beside each other, in cards of any look: they are opened, bought and counted as in every list. */
export function ProductRow({ listing, className, scrollBar, children }: ProductRowProps) {
  const { feeds, place } = listing
  useBloc(listing)
  const row = useRef<HTMLUListElement>(null)
  const watch = useSeenRows(row, feeds, { onSeen: (position) => listing.sightings.rowSeen(position) })
  const onOverLimit = useOverLimitPromoDialog()
  return (
    <>
      <ul
        ref={row}
        className={`flex overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
      >
        {toProducts(feeds).map((product, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
          <li key={position} className="flex shrink-0">
            <div ref={watch} data-position={position} className="flex">
              {children({
                product,
                onTap: () => void openProduct(product, position, place),
                onStep: (isIncrease) =>
                  void changeQuantity({ product, position, isIncrease, place, onOverLimit }),
              })}
            </div>
          </li>
        ))}
      </ul>
      {scrollBar?.(row)}
    </>
  )
}
