import type { ReactNode } from 'react'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { formatCurrencyD } from '@/platform/format/money'

interface CartProductPricesProps {
  item: CartProduct
  /** The units cost differently, and their prices stand below the row. */
  isMultiPrice?: boolean
  /** Stands at the end of the first line; rewards, which have it, cost the same each. */
  trailing?: ReactNode
}

/** What a unit costs now and before. */
export function CartProductPrices({ item, isMultiPrice = false, trailing }: CartProductPricesProps) {
  const { price, finalPrice, promotionInfo, itemType } = item
  const promotionLabel = promotionInfo?.promotionLabel && (
    <span data-testid="product_promotion_label" className="ml-4 text-11 text-faint">
      {promotionInfo.promotionLabel}
    </span>
  )
  const hasFullPrice = price > 0 && price !== finalPrice
  return (
    <>
      {!isMultiPrice && (
        <p className="flex min-h-22 flex-wrap items-baseline">
          <ins data-testid="product_final_price_label" className="text-16 font-bold no-underline">
            {formatCurrencyD(finalPrice)}
          </ins>
          {itemType === 'promotion' && (
            <span data-testid="product_promotion_label" className="ml-4 text-11 text-muted">
              [Ưu đãi]
            </span>
          )}
          {promotionLabel}
          {trailing && <span className="ml-auto pl-8">{trailing}</span>}
        </p>
      )}
      {(hasFullPrice || isMultiPrice) && (
        <p className="leading-16">
          {hasFullPrice && (
            <del data-testid="product_price_label" className="text-11 text-faint">
              {formatCurrencyD(price)}
            </del>
          )}
          {isMultiPrice && promotionLabel}
        </p>
      )}
    </>
  )
}
