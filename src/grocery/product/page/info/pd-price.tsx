/*
 * Sets the price to pay beside the listed price, the discount and the order count. It keeps no
 * state: a changed quantity arrives as a new detail and the figures are worked out again.
 */
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { finalPriceToDisplay, promotionPercentToDisplay } from '@/grocery/base/goods/product-display'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { formatCurrencyD } from '@/platform/format/money'

/** What a unit costs at the quantity in the cart, and what it would cost without the offer. */
export function PDPrice({ detail }: { detail: ProductDetail }) {
  // Compared with detail.price to decide on the rest. At 40.000 against 50.000 the old price is
  // struck through beside the new one, and if both are 50.000 neither the struck price nor the
  // percent appears.
  const price = finalPriceToDisplay(detail)
  // Shown only beside a struck price and above zero, so a small discount can't read as -0%.
  const percent = promotionPercentToDisplay(detail)
  // Stands outside that comparison, so the label may appear even where the price is unchanged.
  const promotionLabel = detail.promotionInfo?.promotionLabel
  return (
    <div className="px-16">
      <p className="flex flex-wrap items-baseline gap-x-8">
        <ins
          data-testid="product_price_label"
          className="text-28 leading-34 font-bold text-[#1c8717] no-underline"
        >
          {formatCurrencyD(price)}
        </ins>
        {price !== detail.price && (
          <>
            <del className="text-14 text-faint">{formatCurrencyD(detail.price)}</del>
            {percent > 0 && (
              <span className="self-center rounded-10 bg-linear-135 from-brand-line to-[#d52220] px-6 text-12 leading-20 font-bold text-white">
                -{percent}%
              </span>
            )}
          </>
        )}
        {promotionLabel && <span className="text-12 text-muted">{promotionLabel}</span>}
      </p>
      {detail.labelOrderCount && (
        <LiteHtml html={detail.labelOrderCount} className="mt-4 truncate text-12 text-body" />
      )}
    </div>
  )
}
