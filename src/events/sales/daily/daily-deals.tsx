import { useBloc } from '@/platform/state/use-bloc'
import type { SaleCategory, SaleSlot } from '../../base/products/sale-records'
import { remindOfProduct } from '../remind-of-product'
import type { SaleLanding } from '../sale-landing'
import { isSelling, type SaleLayout } from '../sale-state'
import { DealListFrame } from '../views/deal-list-frame'
import { LoadingCards } from '../views/sale-loading'
import { DailyDealCard } from './daily-deal-card'
import { openDeal } from './open-deal'

interface DailyDealsProps {
  landing: SaleLanding
  slot: SaleSlot
  category: SaleCategory
  layout: SaleLayout
  /** Whether this is the list on show. */
  isChosen: boolean
  /**
   * Another card can be given here if it takes the same props as `DailyDealCard`.
   */
  Card?: typeof DailyDealCard
}

/** The deals of one category in one slot, two in a row or one. */
export function DailyDeals({
  landing,
  slot,
  category,
  layout,
  isChosen,
  Card = DailyDealCard,
}: DailyDealsProps) {
  // Looked up again at each render, so that `useBloc` follows the list that belongs to the present
  // slot and category.
  const products = landing.productsOf(slot, category)
  const { items } = useBloc(products)
  // The session is read as it stands at this render. The hook above follows `products`, so a
  // change of session shows here once the parent redraws.
  const sells = isSelling(landing.state.session, slot)
  // Without `as const` the type of `sale` would widen from 'daily' to any string.
  const placeholder = { sale: 'daily', layout, isSelling: sells } as const
  // Keys come from the list's own `keyOf`. While more deals are to come, two loading cards follow
  // the list, as many as one row of the grid holds.
  return (
    <div className="pb-80">
      <DealListFrame products={products} isChosen={isChosen} placeholder={placeholder}>
        {(hasMore) => (
          <>
            <ul
              aria-label={category.name}
              className={`grid gap-8 px-16 ${layout === 'grid' ? 'grid-cols-2' : ''}`}
            >
              {items.map((product, position) => (
                <li key={products.keyOf(product, position)} className="min-w-0">
                  <Card
                    product={product}
                    slot={slot}
                    isSelling={sells}
                    layout={layout}
                    onOpen={(place) => openDeal(product, position, place)}
                    onRemind={() => void remindOfProduct({ landing, slot, products, product, position })}
                  />
                </li>
              ))}
            </ul>
            {hasMore && (
              <div className="mt-8">
                <LoadingCards {...placeholder} count={2} />
              </div>
            )}
          </>
        )}
      </DealListFrame>
    </div>
  )
}
