/*
 * Shows the deals of one category in one slot, as a masonry or a plain list, with placeholders
 * after the deals while more can be loaded. The deals come from the landing's list for that slot
 * and category, and dealLayout settles the rows, and so the height, of each card. All lists of the
 * page share one DealImpressions, so a list asks it to report only while it is the chosen one. A
 * tap reports the click and takes all cards out of view before the product's page opens.
 */
import { useEffect } from 'react'
import { router } from '@/platform/navigation/router'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { getHeight } from '../../base/product-card/layout-product-card-gallery'
import { countDealClick } from '../../base/products/sale-api'
import type { SaleCategory, SaleSlot } from '../../base/products/sale-records'
import { remindOfProduct } from '../remind-of-product'
import type { SaleLanding } from '../sale-landing'
import type { SaleProduct } from '../sale-products'
import { isSelling, type SaleLayout, slotKey } from '../sale-state'
import { DealListFrame } from '../views/deal-list-frame'
import { Masonry } from '../views/masonry'
import { RefreshDeals } from '../views/refresh-deals'
import { LoadingCard, LoadingCards } from '../views/sale-loading'
import { DealCard } from './deal-card'
import { type DealImpressions, type SeenCard, trackDealClick } from './deal-impressions'
import { dealLayout } from './deal-layout'

interface DealListProps {
  landing: SaleLanding
  slot: SaleSlot
  category: SaleCategory
  form: SaleLayout
  /** Whether this is the list on show. */
  isChosen: boolean
  impressions: DealImpressions
}

/** The deals of one category in one slot, in two columns or one below another. */
export function DealList({ landing, slot, category, form, isChosen, impressions }: DealListProps) {
  const products = landing.productsOf(slot, category)
  const { status, items } = useBloc(products)
  // The cards, the heights given to Masonry and the placeholders all have to use this one value,
  // since the rows of a card change with it.
  const sells = isSelling(landing.state.session, slot)
  const hasItems = items.length > 0

  useEffect(() => {
    // A list that is chosen but empty has nothing to tell, so the second starts with its first
    // deals. The dependency is a yes or no and not a count: deals loaded later don't start the
    // wait again. What after returns serves as the effect's cleanup, so turning to another list in
    // time drops the report.
    if (isChosen && hasItems) return after(1000, () => impressions.tell())
  }, [isChosen, hasItems, impressions])

  const open = (card: SeenCard) => {
    trackDealClick(card)
    // Must come before the page changes. It also forgets what was told, so the next tell reports
    // the cards still in view as entered again.
    impressions.tellAllOut()
    void countDealClick(card.product.id)
    setTimeout(() => router.showDelay(card.product.urlKey), 200)
  }
  const cardOf = (product: SaleProduct, position: number, width: number) => {
    const isGrid = form === 'grid'
    // The room for the name is what the card's width leaves: 16 less in the grid, 144 less in a
    // row. On a screen 360 wide a row is 328, which leaves the name 184.
    const layout = dealLayout(product, sells, isGrid ? width - 16 : width - 144)
    const card = { product, position, width, height: getHeight(layout, isGrid ? width : 0) }
    return (
      <DealCard
        card={card}
        id={`${slotKey(slot)}/${category.id}/${products.keyOf(product, position)}`}
        slot={slot}
        form={form}
        layout={layout}
        onTap={() => open(card)}
        onRemind={() => void remindOfProduct({ landing, slot, products, product, position })}
        impressions={impressions}
      />
    )
  }

  const placeholder = { sale: 'flash', layout: form, isSelling: sells } as const
  return (
    <div className="flex grow flex-col pb-80">
      {status !== 'loading' && <RefreshDeals landing={landing} />}
      <DealListFrame products={products} isChosen={isChosen} placeholder={placeholder}>
        {(hasMore) =>
          form === 'grid' ? (
            <div className="px-16">
              <Masonry
                label={category.name}
                items={[
                  ...items.map((product, position) => ({
                    key: products.keyOf(product, position),
                    // Has to match what cardOf reckons for the grid, or cards would overlap or
                    // leave gaps.
                    heightAt: (width: number) => getHeight(dealLayout(product, sells, width - 16), width),
                    contentAt: (width: number) => cardOf(product, position, width),
                  })),
                  ...(hasMore ? [0, 1, 2, 3] : []).map((place) => ({
                    key: `loading ${place}`,
                    // In a column 160 wide a placeholder is 302 high while the slot sells, and 330
                    // otherwise.
                    heightAt: (width: number) => width + (sells ? 142 : 170),
                    contentAt: () => <LoadingCard {...placeholder} />,
                  })),
                ]}
              />
            </div>
          ) : (
            <>
              <ul aria-label={category.name} className="flex flex-col gap-8 px-16">
                {items.map((product, position) => (
                  <li key={products.keyOf(product, position)}>
                    {cardOf(product, position, innerWidth - 32)}
                  </li>
                ))}
              </ul>
              {hasMore && (
                <div className="mt-8">
                  <LoadingCards {...placeholder} count={2} />
                </div>
              )}
            </>
          )
        }
      </DealListFrame>
    </div>
  )
}
