/*
 * Composes the parts of a product card into two layouts, upright and lying, around one shared
 * frame. The upright card keeps its height whatever the product lacks: the name has a fixed 36,
 * two lines of 18, and a missing old price or promotion leaves an empty 20. The lying card stands
 * alone in its row, so it leaves those lines out. The upright card also switches the Deva Rore
 * mark off, while the lying one passes it on from the product. Both hand the frame the tap and
 * give the cart button its own callback.
 */
import type { ReactNode } from 'react'
import { ProductCardBottomButton } from './product-card-bottom-button'
import { ProductCardName } from './product-card-name'
import { EventBadgeItemsRow, ProductCardBrandBadge, ProductCardImageSquare } from './product-card-picture'
import {
  ProductCardFinalPrice,
  ProductCardOldPrice,
  ProductCardPromotionItem,
  showsOldPrice,
} from './product-card-prices'
import { ProductCardRatingAndWarehouse, ProductCardSold } from './product-card-sold'
import type { ProductUI } from './product-ui'

interface ProductCardProps {
  product: ProductUI
  /**
   * Runs for a tap anywhere on the card except on the cart button.
   */
  onTap: () => void
  /**
   * Passes through the button's throttle, so it may run less often than the buyer taps.
   */
  onAddToCart: () => void
}

/** A product of a shop's page, with its picture on top. Cards beside each other are equally high. */
export const GoodsCard = ({ product, onTap, onAddToCart }: ProductCardProps) => (
  <Card product={product} onTap={onTap} className="flex flex-col pt-1">
    <div className="relative">
      <ProductCardImageSquare {...product} />
      <ProductCardBrandBadge image={product.brandImage} />
      <div className="absolute -bottom-8 left-0">
        <EventBadgeItemsRow banners={product.eventBanners} />
      </div>
    </div>
    <div className="mt-8 p-8">
      <ProductCardName {...product} isDevaRore={false} className="h-36" />
      {showsOldPrice(product) ? <ProductCardOldPrice {...product} /> : <div className="h-20" />}
      <ProductCardFinalPrice {...product} />
      {product.bottomBadge?.text ? (
        <ProductCardPromotionItem {...product.bottomBadge} />
      ) : (
        <div className="h-20" />
      )}
      <ProductCardSold {...product} />
      <ProductCardRatingAndWarehouse {...product} />
      <ProductCardBottomButton onAddToCart={onAddToCart} />
    </div>
  </Card>
)

/** The same product in a list, with its picture on the left. */
export const LProductCard = ({ product, onTap, onAddToCart }: ProductCardProps) => (
  <Card product={product} onTap={onTap} className="flex w-full">
    <div className="w-[calc(136/343*100%)] shrink-0 p-8">
      <div className="relative">
        <ProductCardImageSquare {...product} />
        <ProductCardBrandBadge image={product.brandImage} />
      </div>
    </div>
    <div className="min-w-0 grow py-8 pr-8">
      {product.eventBanners?.length ? (
        <div className="mb-8">
          <EventBadgeItemsRow banners={product.eventBanners} />
        </div>
      ) : undefined}
      <ProductCardName {...product} />
      {showsOldPrice(product) && <ProductCardOldPrice {...product} />}
      <ProductCardFinalPrice {...product} />
      {product.bottomBadge?.text && <ProductCardPromotionItem {...product.bottomBadge} />}
      <ProductCardSold {...product} />
      <ProductCardRatingAndWarehouse {...product} />
      <ProductCardBottomButton onAddToCart={onAddToCart} />
    </div>
  </Card>
)

interface CardProps {
  product: ProductUI
  onTap: () => void
  /**
   * Sets how the children are laid out: a column for the upright card, a row for the lying one.
   */
  className: string
  children: ReactNode
}

/**
 * The button that opens the product is a sibling laid over the content, not a wrapper, because a
 * button can't contain the cart button. The article has to stay `relative`, or the overlay would
 * stretch over some outer box. The cart button rises above the overlay with its own `z-1`, and as
 * it isn't inside the overlay, its clicks never run `onTap`.
 */
const Card = ({ product, onTap, className, children }: CardProps) => (
  <article
    className={`relative rounded-8 bg-white shadow-[0_-2px_2px_#0000001e,0_2px_4px_#0000001e] ${className}`}
  >
    {children}
    <button type="button" aria-label={product.name} onClick={onTap} className="absolute inset-0 rounded-8" />
  </article>
)
