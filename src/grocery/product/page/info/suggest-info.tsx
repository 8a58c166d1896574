/*
 * Shows the suggested products in a row that scrolls sideways, with a stepper on each card. The
 * entries come from the page's suggestions listing and the heading from the page's own state,
 * which the same request fills. A card reports taps and steps upward with its position, and
 * SuggestInfo turns them into tracking, opening or a cart change. The cart's answer returns
 * through the listing as a new quantityInCart, so the cards hold no count of their own.
 */
import { useRef } from 'react'
import { useSeenRows } from '@/common/ui/scroll/use-seen-rows'
import { quantityInCart } from '@/grocery/base/cart/saved-cart-totals'
import { useOverLimitPromoDialog } from '@/grocery/base/dialogs/use-over-limit-promo-dialog'
import {
  displayedFinalPrice,
  finalPriceToDisplay,
  getImageWithResolution,
  promotionPercentIntValue,
  promotionPercentToDisplay,
} from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { changeQuantity } from '@/grocery/base/listing/change-quantity'
import { ListingStepper } from '@/grocery/base/listing/listing-stepper'
import { openProduct } from '@/grocery/base/listing/open-product'
import { trackIngredientsAdjust, trackIngredientsClick } from '@/grocery/base/tracking/ingredient-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import type { PDBloc } from '../pd-bloc'
import { suggestionValues } from '../pd-tracking'

/** Products that go with this one, to be taken along at once. */
export function SuggestInfo({ page }: { page: PDBloc }) {
  const { suggestions } = page
  // Any state other than a successful load counts as an empty list, so nothing is drawn while
  // there are no products to show.
  const feeds = useBloc(suggestions, {
    select: (state) => (state.kind === 'FeedListingLoadSuccess' ? state.feeds : []),
  })
  // Holds empty strings until the request succeeds. The bloc sets it before it hands the answer to
  // the listing, so the heading is ready when the products appear.
  const { title, iconImage } = useBloc(page, { select: (state) => state.suggestTitle })
  const onOverLimit = useOverLimitPromoDialog()
  // Sits on the section, which is drawn even without products, so the ref has its element from the
  // first drawing on. Only the border and the padding go away then.
  const row = useRef<HTMLElement>(null)
  // Positions are places in feeds, with entries of other kinds counted. With a product, something
  // else and a product, the cards carry 0 and 2, and the same numbers go to tracking and to the
  // cart change. Numbering the drawn cards instead would point at the wrong entries.
  const watch = useSeenRows(row, feeds, { onSeen: (position) => suggestions.sightings.rowSeen(position) })
  // A list may have entries and still no product, so its length wouldn't do: the heading would
  // stand above an empty row.
  const hasProducts = feeds.some(({ kind }) => kind === 'product')

  const open = (product: ProductEntity, position: number) => {
    trackIngredientsClick(suggestionValues(page, product, position))
    void openProduct(product, position, suggestions.place)
  }
  // Tracks what came of the tap, not the tap itself.
  const step = async (product: ProductEntity, position: number, isIncrease: boolean) => {
    await changeQuantity({ product, position, isIncrease, place: suggestions.place, onOverLimit })
    // Read from the cart after the change has been awaited, while product is still the one from
    // before the tap. With 1 before and 2 now, an adjustment to 2 is tracked. If the cart still
    // says 1, the change didn't go through and no event is sent.
    const quantity = quantityInCart(product.id)
    if (quantity === product.quantityInCart) return
    trackIngredientsAdjust({
      ...suggestionValues(page, product, position),
      isIncrease,
      quantity,
      tag: product.tagName,
      productUrl: product.shareLink,
      productCate: product.productCate,
      productName: product.name,
      productWeight: product.notificationInfo.weight,
      promoPercent: promotionPercentIntValue(product),
      productImgSrc: product.image,
    })
  }
  return (
    <section ref={row} className={hasProducts ? 'border-t-8 border-line pt-12 pb-16' : ''}>
      {hasProducts && (
        <>
          <h2 className="flex items-center gap-8 px-16 text-16 font-medium">
            <GroceryPicture url={iconImage} placeholder={null} width={24} height={24} />
            {title}
          </h2>
          <ul className="mt-12 flex gap-8 overflow-x-auto px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
            {feeds.map(
              (feed, position) =>
                feed.kind === 'product' && (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
                  <li key={position} className="w-132 shrink-0">
                    <div ref={watch} data-position={position} className="h-full">
                      <SuggestedProduct
                        product={feed.product}
                        onTap={() => open(feed.product, position)}
                        onStep={(isIncrease) => void step(feed.product, position, isIncrease)}
                      />
                    </div>
                  </li>
                ),
            )}
          </ul>
        </>
      )}
    </section>
  )
}

interface SuggestedProductProps {
  product: ProductEntity
  onTap: () => void
  /**
   * True adds and false takes away.
   */
  onStep: (isIncrease: boolean) => void
}

/**
 * The name's button spreads an invisible layer over the whole card, so a tap on the picture or the
 * price opens the product too. Whatever should take its own taps has to be positioned above that
 * layer.
 */
function SuggestedProduct({ product, onTap, onStep }: SuggestedProductProps) {
  // The number is needed for the comparison with the listed price, while the line above the old
  // price shows the ready text. That small line keeps its height when empty, so cards with and
  // without a discount line up.
  const price = finalPriceToDisplay(product)
  const percent = promotionPercentToDisplay(product)
  return (
    <article
      aria-label={product.name}
      className="relative flex h-full flex-col overflow-hidden rounded-8 border border-line"
    >
      <GroceryPicture url={getImageWithResolution(product)} fit="cover" className="aspect-square w-full" />
      <div className="flex grow flex-col px-8 pt-8">
        <h3 className="leading-18 text-body">
          <button type="button" onClick={onTap} className="w-full text-left after:absolute after:inset-0">
            <span className="line-clamp-2 h-36">{product.name}</span>
          </button>
        </h3>
        <p className="mt-4 truncate text-16 font-bold text-[#1c8717]">{displayedFinalPrice(product)}</p>
        <p className="h-16 truncate text-11 leading-16 text-brand">
          {price !== product.price && (
            <>
              <del className="mr-4 text-faint">{formatCurrencyD(product.price)}</del>
              {percent > 0 && `-${percent}%`}
            </>
          )}
        </p>
      </div>
      <div className="-mr-4 flex justify-end">
        <ListingStepper
          quantity={product.quantityInCart}
          isDisabled={product.disableAddCart}
          onStep={onStep}
        />
      </div>
    </article>
  )
}
